/*
 * Carries a payment in the shop between two devices that share a pay code. One side creates the
 * code, an order id is saved onto it, and the payment is made from a member's account or through
 * the provider route. Both ways end in settle, which marks the code paid and posts a message for
 * whoever reads the payment status. The devices also exchange other messages through the same
 * postbox by order id and type.
 */
import { ACCOUNTS, payFromAccount } from '../bills'
import { caller, type Call, type Endpoints } from '../call'
import { checkSms } from '../members'
import type { PayCode } from '../payCodes'
import { Refusal } from '../protocol'
import type { Shop } from '../shop'
import { moment } from '../time'

/**
 * The name of a message box. Posting and reading must build it alike, and settle writes to the box
 * whose id is the qrcodeId and whose type is payStatus.
 */
const place = ({ data }: Call) => `${data.orderId} ${data.type}`

function settle({ payCodes }: Shop, code: PayCode, payType: string) {
  // The code is updated before the message is posted, so a reader woken by it finds the code
  // already paid.
  Object.assign(code, { isPaid: true, payType, updateTime: moment(Date.now()) })
  payCodes.post(`${code.qrcodeId} payStatus`, payType)
}

/** Paying in the shop, phone to phone. */
export default {
  'GET /offlinePayment/getOfflinePaymentConfiguration': () => ({
    receivingList: [
      { paymentType: '1', openStatus: '1', modePayment: '1,3,5,6' },
      { paymentType: '2', openStatus: '1', modePayment: '1,3' },
      { paymentType: '3', openStatus: '1', modePayment: '' },
    ],
  }),
  'POST /api/payment/msgNotify': call => {
    // At the till this letter is as good as money.
    if (call.data.type === 'payStatus') throw new Refusal('100001', '付款结果只能由网关通知')
    call.shop.payCodes.post(place(call), call.data.msg)
  },
  'POST /api/payment/waitMsgNotify': async call => ({ msg: await call.shop.payCodes.read(place(call)) }),

  'POST /api/offlinePay/saveOfflinePayQrcode': call => {
    caller(call)
    return { qrcode: call.shop.payCodes.create(call.data) }
  },
  'POST /api/offlinePay/saveOfflinePayOrder': call => {
    const { qrcodeId, payAmt, remark } = call.data
    const code = call.shop.payCodes.find(qrcodeId)
    // The order id is derived from the code id, so saving again gives the same one. Without an
    // amount in the request the spread adds nothing, and the payAmt and remark already on the code
    // stay.
    Object.assign(code, { orderId: `F${qrcodeId}`, ...payAmt && { payAmt: Number(payAmt), remark } })
    return { orderId: code.orderId, payType: code.payType }
  },
  'POST /api/offlinePay/saveUnifiedPayOrder': ({ query, shop }) => ({ payOrderId: shop.payCodes.find(query.qrcodeId).orderId }),
  'GET /api/offlinePay/getQrcode/{qrcodeId}': ({ params, shop }) => ({ qrcode: shop.payCodes.find(params.qrcodeId) }),

  'POST /api/payment/sendUserPaySms': call => { caller(call) },
  'POST /api/payment/confirmPay': call => {
    const member = caller(call)
    const { orderId, payType, param } = call.data
    const code = call.shop.payCodes.byOrder(orderId)
    // ACCOUNTS limits this route to payment types that have an account; others get the same
    // refusal as an unknown order.
    if (!code || !ACCOUNTS[payType]) throw new Refusal('200404', '订单不存在')
    if (code.isPaid) throw new Refusal('200406', '订单已支付，请勿重复付款')
    checkSms(param)
    payFromAccount(member, payType, code.payAmt, { name: '门店消费' })
    // Comes last, so that if the code check or the account payment throws, the pay code stays
    // unpaid and can be tried again.
    settle(call.shop, code, payType)
  },
  /** The provider's page is never seen here: it is paid at once, and the customer sent back. */
  'POST /api/payment/createPayOrder': ({ data, shop }) => {
    const code = shop.payCodes.byOrder(data.orderId)
    // A code that is already paid is refused, so it is not settled and announced twice.
    if (!code || code.isPaid) throw new Refusal('200404', '订单不存在或已支付')
    settle(shop, code, data.payType)
    return { redirectUrl: data.paySuccessUrl }
  },

  'POST /api/market/coupon/cancelExchangeCode/{code}': ({ params }) => params.code!.startsWith('DH')
    ? { code: '000000', type: 3, exchangeCode: params.code, exchangeTime: moment(Date.now()) }
    : { code: '200441', type: 3, exchangeCode: params.code, exchangeTime: '', msg: '兑换码不存在或已核销' },
} satisfies Endpoints
