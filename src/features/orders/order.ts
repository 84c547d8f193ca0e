/*
 * Turns an order's status codes, goods and amounts into what a shopper reads and may do: buttons,
 * status line, prices. The functions keep no state; apart from their arguments they depend only on
 * the tenant's features through `has`. The prescription code feeds both the buttons and the status
 * line, where its text goes before the order's own status.
 */
import { centToYuan } from '@/lib/money'
import { sum } from '@/lib/sum'
import { DELIVERY_TYPE } from '@/store/delivery'
import { has } from '@/tenant/template'
import { DELIVERY_STATUS, ORDER_DETAIL_PRODUCT_STATUS, STORE_ORDER_STATUS } from './codes'
import type { OrderRecord, OrderGoods } from './records'

const { close, toPay, toSend, toGet, completed, inSpelling, groupSuccess, groupFail } = STORE_ORDER_STATUS

/** What a shopper can do with an order. */
export type Action =
  | 'cancel' | 'pay' | 'delete' | 'supplement' | 'inquire' | 'track' | 'receive' | 'evaluate' | 'comment'
  | 'applyInvoice' | 'seeInvoice' | 'openInvoices' | 'refund' | 'seeGiftCards' | 'buyAgain'

/**
 * The Record type makes a new Action fail to compile until it has its text here.
 */
export const ACTIONS: Record<Action, { text: string, isMain?: boolean }> = {
  openInvoices: { text: '电子发票' },
  cancel: { text: '取消订单' },
  pay: { text: '去支付', isMain: true },
  delete: { text: '删除订单' },
  supplement: { text: '补充信息' },
  inquire: { text: '问诊记录' },
  refund: { text: '批量退款' },
  track: { text: '查看物流' },
  buyAgain: { text: '再次购买' },
  receive: { text: '确认收货', isMain: true },
  evaluate: { text: '去评价' },
  comment: { text: '评价', isMain: true },
  applyInvoice: { text: '申请发票' },
  seeInvoice: { text: '查看发票' },
  seeGiftCards: { text: '查看礼品卡', isMain: true },
}

/** The actions whose condition holds, in their order. */
export const possible = (actions: Partial<Record<Action, boolean>>) => (Object.keys(actions) as Action[]).filter(action => actions[action])

/** An order of medicine: how far its prescription is, by codes that differ with the kind of medicine. */
interface Medicine { newStatus?: number }

/**
 * An order without `newStatus` gives false, as the lists never hold undefined; the `!` only quiets
 * the compiler. The look of `inquire` relies on this too, to tell whether the answers have
 * arrived.
 */
export const lacksInformation = ({ newStatus }: Medicine) => (has('drugTypes') ? [1, 10, 11] : [1]).includes(newStatus!)
export const hasInquiry = ({ newStatus }: Medicine) => [2, 3, 4].includes(newStatus!)

/**
 * Undefined means that the prescription has nothing to say, and `cardStatus` then goes on to the
 * order's own status. With neither feature on, only codes 1 and 2 have a text: spreading false
 * adds nothing.
 */
export function prescriptionText({ newStatus }: Medicine): string | undefined {
  const texts: Partial<Record<number, string>> = {
    1: '等待补充信息',
    2: '等待审核',
    ...has('drugTypes') && { 11: '等待补充信息' },
    ...has('drugSteps') && { 10: '等待补充信息', 13: '等待审核' },
  }
  return texts[newStatus!]
}

export function cardActions(order: OrderRecord): Action[] {
  const { status, deliveryStatus } = order
  // The delivery can be completed while the order itself still stands at `toGet`. Such an order
  // may be evaluated and invoiced, but isn't offered for deletion, which goes by `status` alone.
  const isReceived = status === toGet && deliveryStatus === DELIVERY_STATUS.completed
  const isOver = isReceived || status === completed
  // The order of these keys is the order of the buttons, since `possible` keeps it; the order in
  // ACTIONS has no say. `isComment === false` is strict so that an order which doesn't tell it
  // gets no evaluate button.
  return possible({
    cancel: status === toPay,
    pay: status === toPay,
    delete: status === completed || status === close,
    supplement: lacksInformation(order),
    inquire: hasInquiry(order),
    track: status === toGet && order.deliveryType === DELIVERY_TYPE.express,
    receive: status === toGet && deliveryStatus === DELIVERY_STATUS.toGet,
    evaluate: isReceived && order.isComment === false,
    applyInvoice: isOver && !order.isInvoice,
    seeInvoice: isOver && order.isInvoice,
  })
}

const STATUS_TEXTS: Record<number, string> = {
  [toPay]: '待付款', [toSend]: '等待卖家发货', [toGet]: '卖家已发货', [completed]: '交易成功', [close]: '订单已关闭',
  [groupSuccess]: '等待卖家发货', [groupFail]: '拼团失败', [inSpelling]: '拼团中',
}

export function cardStatus(order: OrderRecord): string {
  const { status, deliveryStatus } = order
  // Wider than in `cardActions`: with `toGet`, each delivery status but `toGet` reads as completed
  // here.
  const isReceived = status === toGet && deliveryStatus !== DELIVERY_STATUS.toGet
  return prescriptionText(order) ?? STATUS_TEXTS[isReceived ? completed : status] ?? '未知订单状态'
}

/** Lines of an order that is sent in parts tell which of them are on their way. */
export const isSentAhead = (line: OrderGoods, orderStatus: number) =>
  orderStatus !== toGet && line.status === ORDER_DETAIL_PRODUCT_STATUS.send && line.isGive !== 1

/** The price of one piece: money, points or both. */
export function linePrice({ isGive, productAmt, integralAmt, num }: OrderGoods): string {
  // Gifts leave first, whatever amounts their line bears.
  if (isGive === 1) return '¥0.00'
  // `integralAmt` covers all pieces while `productAmt` is for one, so only the points are divided:
  // 300 points for 3 pieces show as 100积分. Without a money price the points stand alone.
  const points = `${integralAmt / num}积分`
  return productAmt ? `¥${centToYuan(productAmt)}${integralAmt ? `+${points}` : ''}` : points
}

/**
 * Not multiplied by `num`, as the points already cover all pieces of a line.
 */
const pointsOf = (goods: OrderGoods[]) => sum(goods, ({ integralAmt }) => integralAmt)
export const countOf = (goods: OrderGoods[]) => sum(goods, ({ num }) => num)

/** What was paid for the whole order. */
export function paidText(cents: number | undefined, goods: OrderGoods[], free = '¥0'): string {
  const points = pointsOf(goods)
  // Zero or missing money and zero points are falsy and drop out, so no stray `+` is left; when
  // both are gone, `free` is shown.
  return [cents && `¥${centToYuan(cents)}`, points && `${points}积分`].filter(Boolean).join('+') || free
}
