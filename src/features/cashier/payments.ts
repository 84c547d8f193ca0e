import type { Id } from '@/lib/id'
import { push, redirect, topPage } from '@/navigation'
import { hasUnionPay, pay, payByUnion } from '@/platform/pay'
import { toast } from '@/platform/toast'
import { action } from '@/store/action'
import { awayPayment } from '@/store/cashier'

interface Payment {
  orderId: Id
  /** Where the result page leads. */
  jumpType?: Id
}

interface MergeablePayment extends Payment {
  /** 1 when a part, `balanceAmt`, comes from the shopper's account. */
  mergePay?: 0 | 1
  balanceAmt?: number
}

/** What the gateway made ready. With `unionpay` "1" UnionPay carries the payment, whichever way the shopper chose. */
interface Order { unionpay?: string, paramStr: string }
type WeChatOrder = Order & Record<'appid' | 'noncestr' | 'partnerid' | 'prepayid' | 'timestamp' | 'sign', string>

// The entries keep none of this: who holds an order's strings can pay it.
const row = { body: 'form', fill: ({ jumpType, ...data }: Payment) => ({ data }) } as const
const weChatOrder = action<MergeablePayment & { wxAppId: string }, WeChatOrder>(
  'POST /api/payment/createWechatAppOrder',
  { ...row, defaults: { mergePay: 0 } },
)
const alipayOrder = action<MergeablePayment, Order>('POST /api/payment/createZfbAppOrder', row)
const cloudPayOrder = action<Payment, Order>('POST /api/payment/createUnionpayAppOrder', row)

/** The result page asks the gateway whether the order is paid, whatever the phone says. */
function showResult({ orderId, jumpType = '' }: Payment, isPaid: boolean) {
  const result = `/pages/cashier/CashierResult?${isPaid ? '' : 'error=支付取消&'}jumpType=${jumpType}&orderNo=${orderId}`
  // Who has left the cashier meanwhile keeps the page they went to.
  if (topPage.value?.path.startsWith('/pages/cashier/')) redirect(result)
  else if (isPaid) push(result)
}

/** Who doesn't pay stays at the cashier. No call gives back what their account gave to a merged payment. */
async function payByApp(payment: MergeablePayment, ...order: Parameters<typeof pay>) {
  if (await pay(...order)) return showResult(payment, true)
  toast(payment.mergePay ? '支付未完成。若余额已扣除，请继续支付或联系客服' : '支付未完成')
}

/** Only UnionPay's plugin can pay such an order; without it the shopper chooses another way. */
async function payThroughUnion(payment: Payment, ...order: Parameters<typeof payByUnion>) {
  if (hasUnionPay) return showResult(payment, await payByUnion(...order))
  toast('当前App不支持云闪付，请选择其他支付方式')
}

/** Orders that are being paid at this moment, whichever way and page it was begun on. */
const underWay = new Set<string>()

/** Does what may pay an order while nothing else does; gives nothing where something else is at it. */
export async function payAlone<Answer>(orderId: Id, work: () => Promise<Answer>): Promise<Answer | undefined> {
  const order = String(orderId)
  if (underWay.has(order)) return void toast('付款正在处理，请稍候')
  underWay.add(order)
  try {
    return await work()
  } finally {
    underWay.delete(order)
  }
}

/** Lets the gateway make one payment of an order ready. Who has left the page meanwhile isn't asked for money. */
async function start<Asked extends Payment, Ready>(order: (payment: Asked) => Promise<Ready>, payment: Asked) {
  const page = topPage.value
  try {
    const ready = await payAlone(payment.orderId, () => order(payment))
    return topPage.value === page ? ready : undefined
  } catch (failure) {
    if (failure instanceof Error) throw failure
  }
}

/** Pays with WeChat Pay. Like its siblings it resolves when the shopper is back, or when nothing could be started. */
export async function createWxAppOrderAction(payment: MergeablePayment & { wxAppId: string }) {
  const order = await start(weChatOrder, payment)
  if (!order) return
  if (order.unionpay === '1') return payThroughUnion(payment, 'wxpay', order.paramStr)
  const { appid, noncestr, partnerid, prepayid, timestamp, sign } = order
  await payByApp(payment, 'wxpay', JSON.stringify({ appid, noncestr, package: 'Sign=WXPay', partnerid, prepayid, timestamp, sign }))
}

/** Pays with Alipay. */
export async function createZfbAppOrderAction(payment: MergeablePayment) {
  const order = await start(alipayOrder, payment)
  if (!order) return
  if (order.unionpay !== '1') return payByApp(payment, 'alipay', order.paramStr)
  // On Android the shopper may come back by a link, which finds the order here.
  awayPayment.jumpType.give(String(payment.jumpType ?? ''))
  awayPayment.orderId.give(String(payment.orderId))
  await payThroughUnion(payment, 'alipay', order.paramStr)
}

/** Pays with the app of a bank, which only UnionPay can open. */
export async function createCloudPayAction(payment: Payment) {
  const order = await start(cloudPayOrder, payment)
  if (order?.unionpay === '1') return payThroughUnion(payment, 'unionpay', order.paramStr)
  if (order) toast('云闪付暂时不可用，请选择其他支付方式')
}
