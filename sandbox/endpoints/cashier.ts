/*
 * Takes payments for bills, by two routes. `configPay` books the whole sum from an account and
 * settles at once. An app's payment is first stored by `prepare`, and settled when `/standIn/paid`
 * reports it; `createOrder` skips that wait. Whatever the route, `openBill` comes before money
 * moves or goods go out, so a paid or closed bill is refused.
 */
import { ACCOUNTS, billOf, openBill, payFromAccount, type Bill } from '../bills'
import { caller, type Call, type Endpoints } from '../call'
import { newCard } from '../giftCards'
import { checkSms, type Member } from '../members'
import { Refusal } from '../protocol'
import type { Shop } from '../shop'

const way = (payType: string, payTypeName: string, logo: string, availableBalance?: number) => ({ payType, payTypeName, logo: `/static/pay/${logo}.svg`, availableBalance })

/** What can pay an order: a recharge takes no stored value and no voucher. */
const waysOf = (member: Member, isGoods: boolean) => [
  way('6', '微信支付', 'wechat'), way('5', '支付宝', 'alipay'), way('11', '云闪付', 'unionpay'),
  ...isGoods ? [way('3', '储值余额', 'balance', member.balance), way('44', '电汇转账', 'wire')] : [],
]

/** Payments that were made ready for an app, and what of each comes from the member's account. */
let lastPayment = 0
function prepare(call: Call, payTypeName: string) {
  const member = caller(call)
  const { orderId, mergePay, balanceAmt } = call.data
  const { amount } = openBill(member, orderId)
  // The part from the stored value counts only when the app asks to combine both ways.
  const part = Number(mergePay) ? Number(balanceAmt) : 0
  // Limited by both figures: with a balance of 5000 and a bill of 3000, a part of 4000 is refused.
  // Nothing is booked until the payment is reported.
  if (part > Math.min(member.balance, amount)) throw new Refusal('900003', '余额不足')
  const key = `demo-payment-${++lastPayment}`
  // Stores the order's number and not the bill, because a bill's amount is fixed when it is made
  // and may be outdated by the time the payment is reported.
  call.shop.payments.set(key, { member, orderId, payTypeName, part })
  return key
}

function settle({ giftCards }: Shop, { userId }: Member, bill: Bill, payTypeName: string, fromAccount = 0) {
  bill.settle(payTypeName, fromAccount)
  // One card for each piece sold, the newest in front. The list grows with each one, so 3 existing
  // cards make the next numbers 103 and 104.
  for (const amt of bill.giftCards ?? []) giftCards.unshift(newCard(giftCards.length + 100, userId, amt))
}

export default {
  'POST /api/unifiedOrder/getUnifiedPayOrder/{orderNo}': call => {
    const member = caller(call)
    // A number that begins with R is taken for a recharge, which limits the ways to pay.
    const { orderNo } = call.params
    const { amount, name } = openBill(member, orderNo!)
    return {
      orderId: orderNo, orderAmt: amount, virtualAmt: amount, virtualMoneyName: '余额', integralAmt: 0, productTypeName: name,
      payTypeList: waysOf(member, !orderNo!.startsWith('R')),
    }
  },
  'GET /api/unifiedOrder/sendUserAccountPaySms': call => { caller(call) },
  'POST /api/unifiedOrder/configPay': call => {
    const member = caller(call)
    const { busOrderId, payType, smsCode } = call.data
    const bill = openBill(member, busOrderId)
    checkSms(smsCode)
    if (!ACCOUNTS[payType]) throw new Refusal('200407', '该订单不支持此支付方式')
    // Comes after all checks and before `settle`: if the booking throws, the bill stays open and
    // no goods go out.
    payFromAccount(member, payType, bill.amount, bill)
    // The whole amount is passed as the account's part, so that a later refund goes back there.
    settle(call.shop, member, bill, ACCOUNTS[payType].name, bill.amount)
  },
  'POST /api/unifiedOrder/getOrderPayInf': call => {
    // Pay codes are tried first and need no login; other orders are looked up for the calling
    // member.
    const code = call.shop.payCodes.byOrder(call.data.orderId)
    if (code) return { orderId: code.orderId, orderStatus: code.isPaid ? '01' : '00' }
    // `billOf` and not `openBill`, since paid and closed orders need an answer here too: 01 for
    // paid, 00 while something is due, 02 for neither.
    const { isPaid, amount, giftCards } = billOf(caller(call), call.data.orderId)
    return { orderId: call.data.orderId, orderStatus: isPaid ? '01' : amount ? '00' : '02', orderTypes: giftCards?.length ? [1, 5] : [1], prodType: 0 }
  },
  'GET /api/unifiedOrder/getTelegraphicTransferPayAccount': () => ({
    TELEGRAPHIC_TRANSFER_PAY_RECEIVE_NAME: '杭州山野集商贸有限公司', TELEGRAPHIC_TRANSFER_PAY_RECEIVE_ACCOUNT: '3301 0401 6000 0123 456',
    TELEGRAPHIC_TRANSFER_PAY_ADDRESS: '浙江省杭州市', TELEGRAPHIC_TRANSFER_PAY_BANK: '杭州银行文三路支行',
  }),
  // A person compares voucher and account later; until then the order waits.
  'POST /api/unifiedOrder/telegraphicTransferPay': call => {
    // Called for its refusals alone; the bill itself stays as it is.
    openBill(caller(call), call.data.unifiedOrderId)
    if (!call.data.payImgUrl) throw new Refusal('200408', '请上传电汇凭证')
  },

  /** The provider's page is never seen here: it is paid at once, and the shopper sent back. */
  'POST /api/unifiedOrder/createOrder': call => {
    const { orderId, paySuccessUrl } = call.data
    const member = caller(call)
    settle(call.shop, member, openBill(member, orderId), '微信支付')
    return { redirectUrl: paySuccessUrl }
  },
  'POST /api/payment/createWechatAppOrder': call => ({
    appid: call.data.wxAppId, noncestr: 'demo', partnerid: '1900000109', prepayid: prepare(call, '微信支付'), timestamp: String(Math.floor(Date.now() / 1000)), sign: 'demo',
  }),
  'POST /api/payment/createZfbAppOrder': call => ({ paramStr: `app_id=demo&out_trade_no=${prepare(call, '支付宝')}` }),
  'POST /api/payment/createUnionpayAppOrder': call => ({ unionpay: '1', paramStr: prepare(call, '云闪付') }),
  /** The word of a payment app, or of its stand-in, that a payment has been made. */
  'POST /standIn/paid': ({ data, shop }) => {
    // Searches within the text, because the Alipay string has the key behind other parameters.
    const key = /demo-payment-\d+/.exec(data.order)?.[0] ?? ''
    const payment = shop.payments.get(key)
    if (!payment) return
    // Removed before settling, so a second report of the same payment finds nothing and ends
    // quietly above.
    shop.payments.delete(key)
    const { member, orderId, payTypeName, part } = payment
    const bill = openBill(member, orderId)
    // Type 3 is the stored value, the same balance that `prepare` checked the part against.
    if (part) payFromAccount(member, '3', part, bill)
    settle(shop, member, bill, payTypeName, part)
  },
} satisfies Endpoints
