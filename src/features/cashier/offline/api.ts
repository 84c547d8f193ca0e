import { EVERYBODY, MEMBERS, request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { payment } from '../payments'

/** What the phones of a shop and of its customer tell each other about a pay code. */
interface Channel { orderId: string, type: 'payCode' | 'payStatus' | 'store' }

export const sendLetter = (data: Channel & { msg?: string }) => request('POST /api/payment/msgNotify', { ...MEMBERS, body: 'form', data })

/** Waits for a letter. The code "100000" means that none came yet: ask again. */
export const awaitLetter = (data: Channel) =>
  request('POST /api/payment/waitMsgNotify', { ...MEMBERS, quiet: true, body: 'form', timeout: 40_000, data, holds: { msg: '' } })

const qrcode = { qrcodeId: '', payAmt: 0, payType: '', remark: '', orderId: '', updateTime: '' }
export interface PayCode extends Held<typeof qrcode> {}

const CODE = { ...MEMBERS, holds: { qrcode }, needs: 'qrcode' } as const

/** 2 comes from the shop's phone, 0 from the customer's. */
type Source = 0 | 2

interface Asked { source: Source, payAmt?: string, remark?: string }

export const createPayCode = async (data: Asked & { payType?: string }) => (await request('POST /api/offlinePay/saveOfflinePayQrcode', { ...CODE, data })).qrcode

export const fetchPayCode = async (qrcodeId: string) => (await request('GET /api/offlinePay/getQrcode/{qrcodeId}', { ...CODE, params: { qrcodeId } })).qrcode

/** Orders what a code asks for. */
export const orderByCode = (data: Asked & { qrcodeId: string }) =>
  request('POST /api/offlinePay/saveOfflinePayOrder', { ...MEMBERS, quiet: true, data, holds: { payType: '' } })

export const createPayOrder = (qrcodeId: string) =>
  request('POST /api/offlinePay/saveUnifiedPayOrder', { ...MEMBERS, query: { qrcodeId }, holds: { payOrderId: '' } })

export const sendTillSms = (data: { userId: string, appCode: string }) => request('POST /api/payment/sendUserPaySms', { ...MEMBERS, body: 'form', data })

/** Gives the page of the payment provider, which returns to `paySuccessUrl`. */
export const openProvider = payment((data: { orderId: string, payType: string, paySuccessUrl: string }) =>
  request('POST /api/payment/createPayOrder', { ...MEMBERS, body: 'form', data, holds: { redirectUrl: '' } }), () => true)

/** `param` is the texted code. */
export const payAtTill = payment((data: { userId: string, orderId: string, payType: string, appCode: string, param: string }) =>
  request('POST /api/payment/confirmPay', { ...MEMBERS, body: 'form', data }))

const receiving = { paymentType: '', openStatus: '', modePayment: '' }
/** A shop's clerk shows a code (1), scans the customer's (2), or takes in an exchange coupon (3). */
export interface Receiving extends Held<typeof receiving> {}

export const fetchReceiving = async () =>
  (await request('GET /offlinePayment/getOfflinePaymentConfiguration', { ...EVERYBODY, holds: { receivingList: [receiving] } })).receivingList

/** With `code` "000000" it is done, else `msg` says why not. */
const writtenOff = { code: '', type: '', exchangeCode: '', exchangeTime: '', msg: '' }

/** Writes off a customer's code in the shop. */
export const writeOff = deed((code: string) => `write-off ${code}`, code =>
  request('POST /api/market/coupon/cancelExchangeCode/{code}', { ...MEMBERS, params: { code }, holds: writtenOff }), {
  done: '兑换券已提交核销',
  again: ['该兑换券可能已经核销成功。\n请先核对核销记录，以免误认为无效。', '再次核销'],
})
