import type { Id } from '@/lib/id'
import { action } from '@/store/action'

/** What the phones of a shop and of its customer tell each other while a code is paid. */
interface Channel { orderId: Id, type: 'payCode' | 'payStatus' | 'store' }

export const underCashierSendMsgAction = action<Channel & { msg?: string }>('POST /api/payment/msgNotify', { body: 'form' })

/** Waits for a message. The code "100000" means that none came yet: ask again. */
export const underCashierWaitMsgAction = action<Channel, { msg: string }>('POST /api/payment/waitMsgNotify', {
  body: 'form', quiet: true, fill: () => ({ timeout: 40_000 }),
})

export interface PayCode { qrcodeId: Id, payAmt: number, payType: string, remark?: string, orderId?: Id, updateTime?: string }

/** 2 comes from the shop's phone, 0 from the customer's. */
type Source = 0 | 2

interface Asked { source: Source, payAmt?: string, remark?: string }

export const saveOfflinePayCodeAction = action<Asked & { payType?: string }, { qrcode: PayCode }>(
  'POST /api/offlinePay/saveOfflinePayQrcode',
  { needs: 'qrcode' },
)
export const saveOfflinePayOrderAction = action<Asked & { qrcodeId: Id }, { orderId: Id, payType: string }>(
  'POST /api/offlinePay/saveOfflinePayOrder',
  { quiet: true },
)
export const getQrcodeAction = action<{ qrcodeId: Id }, { qrcode: PayCode }>('GET /api/offlinePay/getQrcode/{qrcodeId}', { needs: 'qrcode' })

export const saveUnifiedPayOrderAction = action<{ qrcodeId: Id }, { payOrderId: Id }>(
  'POST /api/offlinePay/saveUnifiedPayOrder',
  { fill: query => ({ query, data: undefined }) },
)

export const sendPayCodeAction = action<{ userId: Id, appCode: string }>('POST /api/payment/sendUserPaySms', { body: 'form' })

/** Leaves for the page of the payment provider, which returns to `paySuccessUrl`. */
export const createPayOrderAction = action<{ orderId: Id, payType: string, paySuccessUrl: string }, { redirectUrl: string }>(
  'POST /api/payment/createPayOrder',
  { body: 'form', after: ({ redirectUrl }) => /^https?:/.test(redirectUrl) && location.assign(redirectUrl) },
)

/** `param` is the texted code. */
export const confirmPayAction = action<{ userId: Id, orderId: Id, payType: string, appCode: string, param: string }>(
  'POST /api/payment/confirmPay',
  { body: 'form' },
)

/** A shop's clerk shows a code (1), scans the customer's (2), or takes in an exchange coupon (3). */
export interface Receiving { paymentType: '1' | '2' | '3', openStatus: string, modePayment: string }
export const offlinePaymentAction = action<object, { receivingList: Receiving[] }>(
  'GET /offlinePayment/getOfflinePaymentConfiguration',
  { entry: 'offlinePayment', guest: true },
)

/** With `code` "000000" it is done, else `msg` says why not. */
interface WriteOff { code: string, type: Id, exchangeCode: string, exchangeTime: string, msg?: string }

/** Writes off a shopper's code in the shop. */
export const cancelExchangeCodeAction = action<{ code: string }, WriteOff>('POST /api/market/coupon/cancelExchangeCode/{code}')
