import { EVERYBODY, MEMBERS, request } from '@/gateway'
import { userRecord } from '@/store/user'
import { tenant } from '@/tenant/profile'
import { channel, enter, tId } from './login'

// Ways into an account that the gateway knows beside those of the app's own forms.

const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile
const details = appCode
const body = 'form' as const
const GUEST = { ...EVERYBODY, body, holds: userRecord } as const

interface Member { oemId: string, appCode: string, userMobile: string }

/** Tells whose number and password these are; nobody is logged in by it. */
export const checkPassword = (data: Member & { userPwd: string }) => request('POST /api/login/login', { ...GUEST, data })
export const setPassword = (data: Member & { userPwd: string, smsCode: string }) => request('POST /api/login/loginSetPwd', { ...GUEST, data })

export const sendRegisterSms = (data: Member) => request('POST /api/login/sendRegistSms', { ...GUEST, data })
export const sendPasswordSms = (data: Member) => request('POST /api/login/sendResetPwdSms', { ...GUEST, data })

/** For who is logged in, unlike the page for a forgotten password. */
export const resetPassword = (data: Member & { smsCode: string, userPwd: string }) => request('POST /api/login/resetPwd', { ...MEMBERS, body, data })

interface Registration {
  userMobile: string
  /** "3" WeChat, "4" QQ, "6" Weibo. */
  registWay: string
  /** Who recommended the shop, if anybody. */
  recommendUserMobile: string
  userPwd: string
  secretCode?: string
}

export const register = (form: Registration) =>
  enter(request('POST /api/login/trueRegist', { ...GUEST, data: { oemId, ...form, channelCode: channel(), details } }))

// A secret code stands for an account of WeChat that a mini program has seen.

/** What WeChat tells a mini program of a person, sealed for the gateway. */
interface Sealed { encryptedData: string, iv: string, userSessionCode: string }

/** The secret code; its `status` is "2" where it has an account. */
export const fetchSecretCode = async (data: Sealed) => (await request('POST /api/wechat/smallAppGetUserInfo', {
  ...EVERYBODY, body, data, holds: { userLoginInf: { secretCode: '', status: '', bindmobile: '' } },
})).userLoginInf

export const fetchWeixinMobile = async (data: Sealed) =>
  (await request('POST /api/wechat/smallAppDecryptData', { ...EVERYBODY, body, data, holds: { userLoginInf: { phoneNumber: '' } } })).userLoginInf.phoneNumber

export const logInBySecretCode = (secretCode: string) =>
  enter(request('POST /api/login/getUserInfBySecretCode', { ...GUEST, data: { secretCode, oemId, appCode, details } }))

/** Makes an account without a mobile number. */
export const registerWithoutMobile = (secretCode: string) =>
  enter(request('POST /api/login/trueRegist4ThirdId', { ...GUEST, data: { secretCode, details, channelCode: channel(), tId: tId() } }))

export const registerBySecretCode = (form: { secretCode: string, userMobile: string, smsCode: string }) =>
  enter(request('POST /api/login/bindUserMobile4SecretCode', { ...GUEST, quiet: true, data: { oemId, ...form, channelCode: channel(), tId: tId(), details } }))

/** Makes an account for a guest. */
export const makeGuestAccount = () => request('POST /api/login/anonymousLogin', { ...EVERYBODY, holds: { merchantId: '', token: '' } })

/** Parts the account from WeChat. */
export const leaveWeixin = () => request('POST /api/login/deleteUserThirdLogin', { ...MEMBERS, body, data: { type: 1, details } })
