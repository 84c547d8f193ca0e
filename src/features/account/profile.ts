import { computed, watch } from 'vue'
import { request } from '@/gateway'
import { formatDate } from '@/lib/date'
import { useLoaded } from '@/lib/loaded'
import type { Held } from '@/lib/shape'
import { keepFresh } from '@/navigation'
import { authorizeWeixin } from '@/platform/login'
import { useUser } from '@/store/user'

const profile = {
  userId: String,
  userMobile: String,
  userNickname: String,
  merchantHead: String,
  /** Set when a WeChat account opens this one. */
  thirdId: String,
  /** "1" male, "0" female; anything else is not known. */
  userSex: String,
  userBirthday: String,
  /** The birthday can't be changed any more. */
  userBirthdayFixed: false,
  merchantAddress: String,
}
/** The shopper's own data as the personal centre shows and changes them. */
interface Profile extends Partial<Held<typeof profile>> {}

const fetchProfile = (): Promise<Profile> => request('POST /api/login/getUserDetail', { holds: profile })

export const updateUserDetail = (data: Pick<Profile, 'userNickname' | 'userSex' | 'userBirthday'>) =>
  request('POST /login/app/updateUserDetail', { mustLogin: true, body: 'envelope', data })

const saveHead = (headUrl: string) => request('POST /merchant/app/merchantHeadUpdate', { mustLogin: true, body: 'form', data: { headUrl } })
const saveAddress = (merchantAddress: string) =>
  request('POST /merchant/app/editMerchantAddress', { mustLogin: true, body: 'envelope', data: { merchantAddress } })

/** Lets the shopper's WeChat account open this one, too. */
async function saveWeixin() {
  const grant = await authorizeWeixin()
  if (!grant) return
  const { code, ...user } = grant
  const { userSessionCode } = await request('POST /api/wechat/smallAppLogin', { body: 'form', data: { code }, holds: { userSessionCode: '' } })
  await request('POST /api/wechat/saveUserThirdLogin', { body: 'form', data: { userSessionCode, ...user } })
}

/** The shopper's data on a page that lets them be changed. */
export function useProfile() {
  const user = useUser()
  const answer = useLoaded(fetchProfile)
  keepFresh(answer.load)
  // The name is changed on a page of its own.
  watch(() => user.storeUserInfo.userNickName, userNickname => answer.change(data => data && { ...data, userNickname }))

  /** Until the gateway tells, there is what the shopper's record says. */
  const known = computed((): Profile => {
    const { merchantLogo, merchantMobile, userNickName } = user.storeUserInfo
    return answer.data ?? { merchantHead: merchantLogo, userMobile: merchantMobile, userNickname: userNickName }
  })

  /** Shows the new fields at once, and then what became of the change. Of a failure the shopper has been told. */
  async function change(saved: Promise<unknown>, fields: Profile = {}) {
    answer.change(data => ({ ...data ?? known.value, ...fields }))
    await saved.then(() => user.record.load()).catch(() => {})
    await answer.load()
  }

  return {
    profile: known,
    isComing: computed(() => !answer.data && !answer.problem),
    change,
    bindWeixin: () => change(saveWeixin()),
    changeHead: (merchantHead: string) => change(saveHead(merchantHead), { merchantHead }),
    changeSex: (userSex: string) => change(updateUserDetail({ userSex }), { userSex }),

    changeBirthday(date: Date) {
      const userBirthday = formatDate(date, 'YYYY-MM-DD')
      // What isn't known yet stays out, or it would be erased.
      const { userSex, userNickname } = known.value
      return change(updateUserDetail({ userSex, userNickname, userBirthday }), { userBirthday })
    },

    async changeAddress(regions: { name: string }[]) {
      const merchantAddress = regions.slice(0, 4).map(region => region.name).join('')
      if (merchantAddress !== known.value.merchantAddress) await change(saveAddress(merchantAddress), { merchantAddress })
    },
  }
}
