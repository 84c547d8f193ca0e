import { ref } from 'vue'
import { oldRequest } from '@/gateway'
import { formatDate } from '@/lib/date'
import { onShopperChanged } from '@/lib/shopper'
import { onPullDownRefresh, onShow } from '@/navigation'
import { authorizeWeixin } from '@/platform/login'
import { useUser } from '@/store/user'

/** The shopper's own data as the personal centre shows and changes them. */
interface Profile {
  userId: string
  userMobile: string
  userNickname: string
  merchantHead: string
  /** Set when a WeChat account opens this one. */
  thirdId: string
  /** "1" male, "0" female; anything else is not known. */
  userSex: string
  userBirthday: string
  /** The birthday can't be changed any more. */
  userBirthdayFixed: number | string
  merchantAddress: string
}

const fetchProfile = (): Promise<Profile> => oldRequest('POST /api/login/getUserDetail')

export const updateUserDetail = (changes: Pick<Partial<Profile>, 'userNickname' | 'userSex' | 'userBirthday'>) =>
  oldRequest('POST /login/app/updateUserDetail', { body: 'envelope', data: changes, mustLogin: true })

/** Lets the shopper's WeChat account open this one, too. */
async function saveWeixin() {
  const grant = await authorizeWeixin()
  if (!grant) return
  const { code, ...user } = grant
  const { userSessionCode }: { userSessionCode: string } = await oldRequest('POST /api/wechat/smallAppLogin', { body: 'form', data: { code } })
  await oldRequest('POST /api/wechat/saveUserThirdLogin', { body: 'form', data: { userSessionCode, ...user } })
}

/** The shopper's data on a page that lets them be changed. */
export function useProfile() {
  const user = useUser()
  const { merchantLogo, merchantMobile, userNickName } = user.storeUserInfo
  const profile = ref<Partial<Profile>>({ merchantHead: merchantLogo, userMobile: merchantMobile, userNickname: userNickName })

  const load = () => fetchProfile().then(found => { profile.value = found }, () => {})
  onShow(load)
  onShopperChanged(load)
  onPullDownRefresh(load)

  /** Shows the new fields at once, and then what became of the change. Of a failure the shopper has been told. */
  async function change(saved: Promise<unknown>, fields: Partial<Profile> = {}) {
    Object.assign(profile.value, fields)
    await saved.then(() => user.record.load()).catch(() => {})
    await load()
  }

  return {
    profile,
    change,

    bindWeixin: () => change(saveWeixin()),

    changeHead: (merchantHead: string) =>
      change(oldRequest('POST /merchant/app/merchantHeadUpdate', { body: 'form', data: { headUrl: merchantHead }, mustLogin: true }), { merchantHead }),

    changeSex: (userSex: string) => change(updateUserDetail({ userSex }), { userSex }),

    changeBirthday(date: Date) {
      const userBirthday = formatDate(date, 'YYYY-MM-DD')
      // What isn't known yet stays out, or it would be erased.
      const { userSex, userNickname } = profile.value
      return change(updateUserDetail({ userSex, userNickname, userBirthday }), { userBirthday })
    },

    async changeAddress(regions: { name: string }[]) {
      const merchantAddress = regions.slice(0, 4).map(region => region.name).join('')
      if (merchantAddress === profile.value.merchantAddress) return
      await change(oldRequest('POST /merchant/app/editMerchantAddress', { body: 'envelope', data: { merchantAddress }, mustLogin: true }), { merchantAddress })
    },
  }
}
