import { action, type Id } from './action'

/** The forms for passwords and registration say beside their fields what the gateway refuses. */
const FORM = { guest: true, quiet: true } as const

export const resetLoginPasswordSmsAction = action<{ userMobile: string }>(
  'POST /login/app/sendResetPwdSms',
  { ...FORM, body: 'envelope' },
)
export const resetLoginPasswordAction = action<{ userMobile: string, userPwd: string, smsCode: string }>(
  'POST /login/app/resetPwd',
  { ...FORM, body: 'envelope' },
)
export const updateLoginPasswordAction = action<{ oldPwd: string, newPwd: string }>(
  'POST /login/app/updateLoginPassword',
  { quiet: true, body: 'envelope' },
)

interface Invited { tId?: Id, oemId: string, appCode: string, mobileNo: string, smsCode: string, passWord: string, registSource?: Id }
export const registerAction = action<Invited>('POST /api/login/h5RegisterUser', { ...FORM, body: 'form' })

/** The code "200000" means that the number has an account already. */
export const registerSmsAction = action<{ oemId: string, appCode: string, mobileNo: string }>(
  'POST /api/login/h5SendRegistSms',
  { ...FORM, body: 'form' },
)

/** `appPlatform` is 1 on Android, 2 on iOS. */
interface Build { oemId: string, appCode: string, appPlatform: 1 | 2 }
export const registerConfigAction = action<Build, { appFileUrl: string, kefuTel: string }>(
  'POST /api/login/h5RegistConfig',
  { entry: 'h5RegisterConfig', body: 'form', guest: true },
)
export const getRegisterConfigAction = action<{ invite?: Id }, { RegClass: string, BgPic: string }>(
  'POST /inviteRegister/api/getRegisterConfig',
  { entry: 'getRegisterConfig', body: 'form', guest: true },
)

/** Ties this phone's push messages to the shopper. */
export const bindPushClientIdAction = action<{ clientId: string }>(
  'POST /api/login/bindUserClientId',
  { quiet: true, body: 'form' },
)

export interface AppVersion { appFileUrl: string, appDesc: string, pushType: Id }

/** Newer versions of the app than the one that asks; `appVersion` asks as another. */
export const appUpdateVersionAction = action<{ appVersion?: string }, { appVersionList?: AppVersion[], appVersion: string }>(
  'POST /login/app/updataApp',
  { entry: 'appUpdateVersion', body: 'envelope', guest: true },
)

/** Of templates before 1.4. */
export const getQrcodeImageAction = action<{ authorizerAppid?: string, scene: string, pageUrl: string }, { merchantQrCode: string }>(
  'POST /userCenter/app/getQRCodeImage',
  { entry: 'qrcodeImage', body: 'envelope', fill: data => ({ data: { codeType: 0, ...data } }) },
)
