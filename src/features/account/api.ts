import type { Advert } from '@/features/catalogue'
import { envelope, oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'
import { has } from '@/tenant/template'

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

export const getQrcodeImageAction = action<{ authorizerAppid?: string, scene: string, pageUrl: string }, { merchantQrCode: string }>(
  'POST /userCenter/app/getQRCodeImage',
  { body: 'envelope', fill: data => ({ data: { ...!has('plainQrCode') && { codeType: 0 }, ...data } }) },
)

/** The advert of the invitation pages. */
export const advertisingImageAction = action<object, { list: Advert[] }>(
  'GET /api/content/advertiseList/0/0/10007/2',
  { entry: 'advertising', guest: true },
)

export interface Protocols { userServicesAgreement: string, privacyStatement: string }

export const registerProtocolAction = action<object, { agreement: Protocols }>(
  'GET /api/content/agreement',
  { needs: 'agreement', guest: true },
)
export const sendInvitationAuthSmsAction = action<Record<'merchantId' | 'accessId' | 'appCode' | 'userId' | 'oemId' | 'userMobile', string>>(
  'POST /merchant/app/sendInvitationAuthSms',
  // The endpoint takes these fields alone, and knows them by this version.
  { body: 'form', fill: data => ({ data: envelope({ ...data, appVersion: '1.0.3' }) }) },
)

/** How the tenant is reached, and whether a new member names who recommended the shop: "0" may, "1" must, "2" isn't asked. */
export const usercenterContactusAction = action<object, { INPUT_KEFU_TEL: string, requiredFields: '0' | '1' | '2' }>(
  'POST /userCenter/app/contactus',
  { body: 'envelope', guest: true },
)

/** The shopper buys for themselves (0) or for a company (1). */
export const bindUserType = (userType: number) => oldRequest('POST /api/login/bindUserType', { body: 'form', data: { userType } })

/** Tells the platform when the shopper saw the disclaimer, and when they accepted it. */
export const saveAgreementTime = (data: { showTime: number, confirmTime: number }) => oldRequest('POST /thirdapi/cvr/agreementTime', { body: 'form', data })

export const removeUser = () => oldRequest('POST /userCenter/api/removeUser')

/** Parts the shopper from the agent who brought them. */
export const unbindSuperior = () => oldRequest('POST /api/distributionUser/dissolution')
