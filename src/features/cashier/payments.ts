import { MEMBERS, request } from '@/gateway'
import type { Here } from '@/kit/here'
import { lookAgain, makeQuery, topPage } from '@/navigation'
import { hasUnionPay, pay, payByUnion } from '@/platform/pay'
import { toast } from '@/platform/toast'
import { awayPayment } from '@/store/cashier'
import { deed } from '@/store/deed'
import { doubt } from '@/store/doubt'
import { tenant } from '@/tenant/profile'

/**
 * Something that pays an order, or with `isPreparation` only makes that ready. The pay order's id names the deed, so that
 * no order is paid by two ways at once, whichever pages they began on.
 */
export const payment = <Input extends { orderId: string }, Answer>(call: (input: Input) => Promise<Answer>, isPreparation?: (input: Input) => boolean) =>
  deed(({ orderId }: Input) => `payment ${orderId}`, call, {
    done: '支付成功',
    again: ['刚才的付款可能已经成功。\n请先到订单中查看，以免重复付款。', '仍要付款'],
    isPreparation,
  })

interface AccountPayment { orderId: string, busOrderId: string, payType?: string, smsCode?: string, activeCode?: string, bankId?: string }

/** Pays from what the shopper has at the shop. */
export const payFromAccount = payment(({ orderId: _, ...data }: AccountPayment) =>
  request('POST /api/unifiedOrder/configPay', { data }))

interface OutsidePayment { orderId: string, payType: string, paySuccessUrl: string, orderSubject?: string, orderDesc?: string }

/** Gives the web page of a provider on which the shopper pays. It returns to `paySuccessUrl`. */
export const payOutside = payment((data: OutsidePayment) =>
  request('POST /api/unifiedOrder/createOrder', { ...MEMBERS, body: 'form', data, holds: { redirectUrl: '' } }), () => true)

const ENDPOINTS = {
  wxpay: 'POST /api/payment/createWechatAppOrder',
  alipay: 'POST /api/payment/createZfbAppOrder',
  unionpay: 'POST /api/payment/createUnionpayAppOrder',
} as const
export type PayApp = keyof typeof ENDPOINTS

/** A part of the payment may come from the shopper's account. */
export interface Merge { mergePay?: 1, balanceAmt?: number }
interface AppPayment extends Merge { orderId: string, app: PayApp }

/** What the gateway makes ready. With `unionpay` "1" UnionPay carries the payment, whichever way the shopper chose. */
const ready = { unionpay: '', paramStr: '', appid: '', noncestr: '', partnerid: '', prepayid: '', timestamp: '', sign: '' }

/** The account's part of a merged payment is taken at once. */
const prepare = payment(({ app, orderId, ...merge }: AppPayment) => request(ENDPOINTS[app], {
  ...MEMBERS, body: 'form', holds: ready,
  data: { orderId, ...app === 'wxpay' && { wxAppId: tenant.profile.WX_KEY, mergePay: 0 }, ...merge },
}), ({ mergePay }) => !mergePay)

/** Whether another app was asked to pay an order, and hasn't refused. */
export const handedOver = (orderId: string) => doubt(`handed over ${orderId}`)

/** Asks another app for the money; false when it says that the shopper hasn't paid. */
function askApp(app: PayApp, { unionpay, paramStr, ...order }: typeof ready): Promise<boolean> {
  if (unionpay === '1') return payByUnion(app, paramStr)
  const { appid, noncestr, partnerid, prepayid, timestamp, sign } = order
  return app === 'wxpay'
    ? pay(app, JSON.stringify({ appid, noncestr, package: 'Sign=WXPay', partnerid, prepayid, timestamp, sign }))
    : pay('alipay', paramStr)
}

/** Pays with another app. It resolves when the shopper is back, or when nothing could be started; some apps never say so. */
export async function payByApp(here: Here, { jumpType, ...payment }: AppPayment & { jumpType: string }) {
  const { app, orderId, mergePay } = payment
  // No call gives back what an account gave to a merged payment.
  const tellUnpaid = (reason = '支付未完成') => toast(mergePay ? '支付未完成。若余额已扣除，请继续支付或联系客服' : reason)
  // By that the order isn't paid yet: who leaves meanwhile isn't told so, nor asked for money.
  const order = await prepare({ confirm: here.confirm, isHere: () => true }, payment)
  if (!here.isHere()) return mergePay && tellUnpaid()
  const isUnion = order.unionpay === '1'
  if (isUnion && !hasUnionPay) return tellUnpaid('当前App不支持云闪付，请选择其他支付方式')
  if (!isUnion && app === 'unionpay') return tellUnpaid('云闪付暂时不可用，请选择其他支付方式')
  if (isUnion && app === 'alipay') {
    // On Android the shopper may come back by a link, which finds the order here.
    awayPayment.jumpType.give(jumpType)
    awayPayment.orderId.give(orderId)
  }
  const isAway = handedOver(orderId)
  isAway.raise()
  const isPaid = await askApp(app, order)
  if (!isPaid) isAway.settle()
  if (!isPaid && !isUnion) return tellUnpaid()
  // The result page asks the gateway whether the order is paid, whatever the phone says.
  if (here.isHere()) return here.redirect('/pages/cashier/CashierResult' + makeQuery({ ...!isPaid && { error: '支付取消' }, jumpType, orderNo: orderId }))
  if (isPaid && !topPage.value?.path.startsWith('/pages/cashier/')) toast('付款已提交，请在订单中查看结果')
  lookAgain()
}
