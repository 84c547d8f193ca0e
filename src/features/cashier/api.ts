import { MEMBERS, request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'

export const PAID = '01'

const payState = {
  /** "01" when it is paid, "02" when that failed; anything else is still open. */
  orderStatus: '',
  /** The order of goods behind the payment. */
  orderId: '',
  orderTypes: [0],
  /** What medicine was bought, if any; in older templates whether it was. */
  prodType: 0,
  isExtraInf: 0,
}

/** How an order's payment stands, by the number that the cashier was opened with or by the pay order's id. */
export const fetchPayState = (orderId: string, quiet = false) =>
  request('POST /api/unifiedOrder/getOrderPayInf', { data: { orderId }, body: 'form', quiet, holds: payState })

const wireAccount = {
  TELEGRAPHIC_TRANSFER_PAY_RECEIVE_NAME: '',
  TELEGRAPHIC_TRANSFER_PAY_RECEIVE_ACCOUNT: '',
  TELEGRAPHIC_TRANSFER_PAY_ADDRESS: '',
  TELEGRAPHIC_TRANSFER_PAY_BANK: '',
}
export const fetchWireAccount = () => request('GET /api/unifiedOrder/getTelegraphicTransferPayAccount', { holds: wireAccount })

/** Hands in the slip of a wire transfer. */
export const sendVoucher = deed(({ unifiedOrderId }) => `voucher ${unifiedOrderId}`, (data: { payImgUrl: string, unifiedOrderId: string }) =>
  request('POST /api/unifiedOrder/telegraphicTransferPay', { data }), { done: '凭证已提交', again: 'harmless' })

/** What an order can be paid with, by the gateway's codes. */
export const CASHIER_PAY_TYPE = {
  balance: '1',
  integral: '2',
  virtual: '3',
  unionPay: '4',
  aliPay: '5',
  wxPay: '6',
  activationCode: '8',
  openAccountCode: '9',
  cloudPay: '11',
  groupPay: '20',
  wireTransfer: '44',
} as const

const payWay = {
  payType: '',
  payTypeName: '',
  logo: '',
  availableBalance: 0,
  bankList: [{ bankId: '', bankName: '', cardNo: '' }],
}
export interface PayWay extends Held<typeof payWay> {}

const payOrder = {
  orderId: '',
  /** Amounts are in cents. An order may have a price in yuan, in the shop's own currency, or in both. */
  orderAmt: 0,
  virtualAmt: 0,
  virtualMoneyName: '',
  integralAmt: 0,
  productTypeName: '',
  payTypeList: [payWay],
}
export interface PayOrder extends Held<typeof payOrder> {}

interface PayOrderQuestion { payTypes?: string, scene?: number }
export const fetchPayOrder = (orderNo: string, data: PayOrderQuestion = {}) =>
  request('POST /api/unifiedOrder/getUnifiedPayOrder/{orderNo}', { ...MEMBERS, params: { orderNo }, data, body: 'form', holds: payOrder })

/** Texts a code for a payment from the shopper's account. */
export const sendPaySms = () => request('GET /api/unifiedOrder/sendUserAccountPaySms', MEMBERS)
