import { computed, shallowRef } from 'vue'
import { isLoggedIn, logIn, request, session, type LoginRecord } from '@/gateway'
import { appEvents } from '@/lib/events'
import type { Id } from '@/lib/id'
import { useLoaded } from '@/lib/loaded'
import { shared } from '@/lib/shared'
import { currentPageRouter, jumpTo, relaunch } from '@/navigation'
import { storage } from '@/platform/storage'
import { hideLoading, showLoading } from '@/platform/toast'
import { has } from '@/tenant/template'
import { useOemConfig } from './oemConfig'
import { markUnpaid, orderStatusNumAction } from './orderCounts'

export interface UserInfo extends LoginRecord {
  merchantId?: string
  userName?: string
  merchantName?: string
  merchantIdcard?: string
  /** "3" once the real name is verified. */
  merchantPersonPassStatus?: string
  /** The phone number of the shop's customer service. */
  kefuTel?: string
  merchantLevel?: string
  merchantLevelName?: string
  /** "1" follows the tenant's levels, anything else the growth value. */
  userLeveType?: string
  userCardno?: string
  /** -1 until the shopper has chosen to buy as a person or as a business. */
  isBusinessUser?: number | string
  /** Above 0 an agent, 2 an exclusive guide. */
  distributionUserType?: number
  exclusiveUserId?: string
  isCommunityAuthor?: number
  merchantRecommendName?: string
  superiorUser?: string
  businessQualificationsUrl?: string
}

/** The shopper has yet to choose whether they buy as a person or as a business. */
export const lacksRole = ({ isBusinessUser }: UserInfo) => Number(isBusinessUser) === -1

const LOGIN = '/pages/login/login'

const text = (id?: Id) => id === undefined ? undefined : String(id)
const readRecord = (record: UserInfo): UserInfo => ({ ...record, userId: text(record.userId), merchantId: text(record.merchantId) })

/** The shopper's record of last time, so that their name is there from the first frame. */
function rememberedInfo(): UserInfo {
  const record = storage.get<UserInfo>('KX_userInfo')
  return isLoggedIn() && String(record?.merchantId) === session.merchantId ? readRecord(record!) : {}
}

export const useUser = shared(() => {
  const storeUserInfo = shallowRef(rememberedInfo())

  /**
   * Loads the shopper's record and announces it as a login, for everything that shows personal data.
   * Gives nothing when the shopper still has to choose a role and is led there.
   */
  async function getUserInfo({ isSendSuccEmit = true } = {}): Promise<UserInfo | undefined> {
    const record = readRecord(await request('GET /userCenter/api/userLoginInf'))
    // The login may have run out meanwhile.
    if (!isLoggedIn()) return
    const needsRole = lacksRole(record) && currentPageRouter().pageUrl !== LOGIN
    if (!needsRole || has('membersWithoutRole')) {
      const { token: _, merchantIdcard: __, ...harmless } = record
      storage.set('KX_userInfo', harmless)
      void logIn(record, { announce: isSendSuccEmit })
      storeUserInfo.value = record
      void orderStatusNumAction()
      // The tenant may set up its shop by what the shopper is.
      useOemConfig().getOemConfig().catch(() => {})
    }
    if (!needsRole) return record
    // Wherever the shopper is by now.
    // eslint-disable-next-line house/left-alone
    jumpTo(`${LOGIN}?isHasBind=1`)
  }

  function outLogin() {
    storeUserInfo.value = {}
    markUnpaid()
  }
  appEvents.on('loginOut', outLogin)
  appEvents.on('toLogin', outLogin)

  return {
    storeUserInfo,
    storeExclusiveUserId: computed(() => storeUserInfo.value.exclusiveUserId ?? ''),
    isAgent: computed(() => Number(storeUserInfo.value.distributionUserType) > 0),
    isGuide: computed(() => Number(storeUserInfo.value.distributionUserType) === 2),
    /** The shopper's real name is verified. */
    isCertified: computed(() => Number(storeUserInfo.value.merchantPersonPassStatus) === 3),
    /** Levels are the tenant's own, not those of the growth value. */
    hasOemLevels: computed(() => Number(storeUserInfo.value.userLeveType) === 1),
    getUserInfo,
  }
})

/** The shopper's record, for pages that are nothing without it. */
export function useShopper() {
  const user = useUser()
  return useLoaded(async () => user.storeUserInfo.merchantId ? user.storeUserInfo : user.getUserInfo())
}

/** Opens the shop anew for a shopper whose role has changed. */
export async function switchIdentity() {
  showLoading('认证成功，切换身份中')
  try {
    if (await useUser().getUserInfo({ isSendSuccEmit: false })) relaunch('/pages/index/index')
  } finally {
    hideLoading()
  }
}
