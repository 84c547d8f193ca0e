import { EVERYBODY, request } from '@/gateway'
import { Link } from '@/lib/link'
import { os } from '@/platform/device'
import { deed } from '@/store/deed'
import { tenant } from '@/tenant/profile'
import { checkMobile } from './login'

const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile

/** The form says beside its fields what the gateway refuses. */
const FORM = { ...EVERYBODY, quiet: true, body: 'form' } as const

/** The looks of an inviting campaign. */
export const fetchCampaign = (invite?: string) => request('POST /inviteRegister/api/getRegisterConfig', {
  ...EVERYBODY, body: 'form', data: { invite }, holds: { RegClass: '', BgPic: '' },
})

/** Where this phone gets the app, and whom to call when no code comes. */
export const fetchDownload = () => request('POST /api/login/h5RegistConfig', {
  ...EVERYBODY, body: 'form', data: { oemId, appCode, appPlatform: os === 'ios' ? 2 : 1 }, holds: { appFileUrl: '', kefuTel: '' },
})

export const fetchAdvert = async () => (await request('GET /api/content/advertiseList/0/0/10007/2', {
  ...EVERYBODY, holds: { list: [{ url: Link, advertisePic: '' }] },
})).list[0]

/** The code "200000" means that the number has an account already. */
export const sendInvitedSms = (mobileNo: string) => request('POST /api/login/h5SendRegistSms', { ...FORM, data: { oemId, appCode, mobileNo } })

interface Invited { tId?: string, mobileNo: string, smsCode: string, passWord: string, registSource?: string }

export const registerInvited = deed('registration', (data: Invited) =>
  request('POST /api/login/h5RegisterUser', { ...FORM, data: { oemId, appCode, ...data } }), {
  done: '注册成功',
  // Codes go to numbers without an account only.
  look: async ({ mobileNo }) => (await checkMobile(mobileNo)).isreg ? {} : undefined,
})
