import { computed, watch } from 'vue'
import { holdRecord, isLoggedIn, logIn, request, session, type Failure } from '@/gateway'
import { Link } from '@/lib/link'
import { readAs, type Held } from '@/lib/shape'
import { shared } from '@/lib/shared'
import { currentPageRouter, jumpTo, relaunch } from '@/navigation'
import { storage } from '@/platform/storage'
import { hideLoading, showLoading, toast } from '@/platform/toast'
import { has } from '@/tenant/template'
import { useOemConfig } from './oemConfig'
import { insist, ofMember, sharedAnswer } from './sharedAnswer'

/** What the gateway tells of the shopper, with their login or as their own record. */
export const userRecord = {
  token: String,
  merchantId: String,
  userId: String,
  merchantMobile: String,
  userNickName: String,
  merchantLogo: String,
  userName: String,
  merchantName: String,
  merchantIdcard: String,
  /** 3 once the real name is verified. */
  merchantPersonPassStatus: Number,
  /** The phone number of the shop's customer service. */
  kefuTel: String,
  merchantLevel: String,
  merchantLevelName: String,
  /** 1 follows the tenant's levels, anything else the growth value. */
  userLeveType: Number,
  userCardno: String,
  /** -1 until the shopper has chosen to buy as a person or as a business, 0 a business. */
  isBusinessUser: Number,
  /** Above 0 an agent, 2 an exclusive guide. */
  distributionUserType: 0,
  exclusiveUserId: '',
  isCommunityAuthor: 0,
  merchantRecommendName: String,
  superiorUser: String,
  businessQualificationsUrl: Link,
  /** The shopper may buy what their company offers its people. */
  insideBuyStatus: Number,
}
export interface UserInfo extends Partial<Held<typeof userRecord>> {}

/** The shopper has yet to choose whether they buy as a person or as a business. */
export const lacksRole = ({ isBusinessUser }: UserInfo) => isBusinessUser === -1

const LOGIN = '/pages/login/login'
const KEY = 'KX_userInfo'

/** The shopper's record of last time, so that their name is there from the first frame. */
function remembered(): UserInfo | undefined {
  const record = readAs(userRecord, storage.get(KEY))
  return isLoggedIn() && record?.merchantId === session.merchantId ? record : undefined
}

const useRecord = sharedAnswer(ofMember(async (): Promise<UserInfo | undefined> => {
  const record = await request('GET /userCenter/api/userLoginInf', { holds: userRecord, quiet: true })
  // The login may have run out meanwhile.
  return isLoggedIn() ? record : undefined
}))

export const useUser = shared(() => {
  const answer = useRecord()
  answer.data ??= remembered()
  insist(answer)

  watch(() => answer.data, record => {
    if (!record) return
    const { token: _, merchantIdcard: __, ...harmless } = record
    storage.set(KEY, harmless)
    holdRecord(record)
    // Wherever the shopper is by now.
    if (lacksRole(record) && currentPageRouter().pageUrl !== LOGIN) jumpTo(`${LOGIN}?isHasBind=1`)
  })
  // The tenant may set up its shop by what the shopper is, and the gateway knew that before the app did.
  for (const field of ['isBusinessUser', 'merchantLevel'] as const) {
    watch(() => answer.data?.[field], (_, before) => { if (before !== undefined) void useOemConfig().load() })
  }

  /** In older templates a member is nobody until they have chosen. */
  const known = computed(() => answer.data && lacksRole(answer.data) && !has('membersWithoutRole') ? undefined : answer.data)
  const storeUserInfo = computed((): UserInfo => known.value ?? {})

  return {
    storeUserInfo,
    storeExclusiveUserId: computed(() => storeUserInfo.value.exclusiveUserId ?? ''),
    isAgent: computed(() => (storeUserInfo.value.distributionUserType ?? 0) > 0),
    isGuide: computed(() => storeUserInfo.value.distributionUserType === 2),
    /** The shopper's real name is verified. */
    isCertified: computed(() => storeUserInfo.value.merchantPersonPassStatus === 3),
    /** Levels are the tenant's own, not those of the growth value. */
    hasOemLevels: computed(() => storeUserInfo.value.userLeveType === 1),
    /** The record as it stands with the gateway, for pages that are nothing without it. */
    record: answer,
    /** Comes before an answer that depends on who the shopper is. Without their record there is none. */
    async settled() {
      if (!answer.data) await answer.load()
      if (answer.data) return
      toast('会员信息没有加载成功，请稍后重试')
      throw { ok: false, message: '' } satisfies Failure
    },
    /** Takes in the answer to a login. What it doesn't say, the record tells a moment later. */
    enter(login: UserInfo) {
      void logIn(login)
      answer.change(() => login)
    },
  }
})

/** Opens the shop anew for a shopper whose role has changed. */
export async function switchIdentity() {
  const { record } = useUser()
  showLoading('认证成功，切换身份中')
  await record.load()
  hideLoading()
  if (record.problem) return toast(record.problem)
  // Whatever page they are on by now, it was drawn for the former role.
  // eslint-disable-next-line house/left-alone
  relaunch('/pages/index/index')
}
