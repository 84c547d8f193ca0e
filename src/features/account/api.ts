import { EVERYBODY, envelope, MEMBERS, request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { has } from '@/tenant/template'

const body = 'form' as const

/** Ties this phone's push messages to the shopper. */
export const bindPushClient = (clientId: string) =>
  request('POST /api/login/bindUserClientId', { ...MEMBERS, quiet: true, body, data: { clientId } })

/** The shopper has seen a notice of the message centre. */
export const noticeIsRead = (id: string) => request('GET /api/content/isRead', { query: { id } })

/** Draws a QR code for a page's address. */
export const drawCode = (pageUrl: string) => request('POST /userCenter/app/getQRCodeImage', {
  body: 'envelope', holds: { merchantQrCode: '' }, data: { ...!has('plainQrCode') && { codeType: 0 }, authorizerAppid: '', scene: '', pageUrl },
})

const agreements = { userServicesAgreement: '', privacyStatement: '' }
/** What the tenant's shoppers agree to, as markup. */
export interface Agreements extends Held<typeof agreements> {}

export const fetchAgreements = () => request('GET /api/content/agreement', {
  ...EVERYBODY, needs: 'agreement', holds: { agreement: agreements },
})

/** How the tenant is reached, and whether a new member names who recommended the shop: "0" may, "1" must, "2" isn't asked. */
export const fetchContact = () => request('POST /userCenter/app/contactus', {
  ...EVERYBODY, body: 'envelope', holds: { INPUT_KEFU_TEL: '', requiredFields: '' },
})

export const sendInvitationSms = (data: Record<'merchantId' | 'accessId' | 'appCode' | 'userId' | 'oemId' | 'userMobile', string>) =>
  // The endpoint takes these fields alone, and knows them by this version.
  request('POST /merchant/app/sendInvitationAuthSms', { ...MEMBERS, body, data: envelope({ ...data, appVersion: '1.0.3' }) })

/** The shopper buys for themselves (0) or for a company (1). */
export const bindUserType = (userType: number) => request('POST /api/login/bindUserType', { body, data: { userType } })

/** Tells the platform when the shopper saw the disclaimer, and when they accepted it. */
export const saveAgreementTime = (data: { showTime: number, confirmTime: number }) => request('POST /thirdapi/cvr/agreementTime', { body, data })

/** Parts the shopper from the agent who brought them. */
export const unbindSuperior = () => request('POST /api/distributionUser/dissolution')
