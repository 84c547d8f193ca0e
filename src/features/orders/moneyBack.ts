import type { Id } from '@/lib/id'
import { sum } from '@/lib/sum'
import { PRODUCT_TYPE } from '@/store/productType'
import { has } from '@/tenant/template'
import { ORDER_DETAIL_PRODUCT_STATUS, ORDER_PRODUCT_SERVICE_STATUS, ORDER_TYPE, STORE_ORDER_STATUS } from './codes'
import type { DetailGoods, OrderDetail } from './records'

const { toSend, toGet, completed, groupSuccess } = STORE_ORDER_STATUS

const isBought = ({ isGive }: DetailGoods) => isGive !== 1
export const hasNoService = ({ serviceStatus }: DetailGoods) => !serviceStatus

/**
 * The lines that can go into one request for money back: gifts come back with what they were given for, and what was
 * refused may be asked for again.
 */
export const refundable = (goods: DetailGoods[]) => goods.filter(line =>
  line.isGive === 0 && line.isDirect === 0 && (hasNoService(line) || line.serviceStatus === ORDER_PRODUCT_SERVICE_STATUS.refuse))

/** Whether the lines of an order offer money back at all: they were paid, and can be given back. */
export const mayAskForService = ({ status, prodType, orderType }: OrderDetail['order']) =>
  ([toSend, toGet, completed, groupSuccess] as number[]).includes(status)
  && prodType !== PRODUCT_TYPE.virtual && prodType !== PRODUCT_TYPE.haitao && orderType !== ORDER_TYPE.noService

/** What the button of a line for money back says. */
export function serviceText({ serviceStatus, status }: DetailGoods): string {
  if (!serviceStatus) return status <= ORDER_DETAIL_PRODUCT_STATUS.send ? '申请退款' : '申请售后'
  return serviceStatus === ORDER_PRODUCT_SERVICE_STATUS.completed ? '退款成功' : '退款中'
}

/**
 * The part of the postage that a request for these lines may ask for. All of it comes back at once, with the request that
 * holds the last lines neither asked for nor given back by hand, while nothing of the order has been sent.
 */
export function postageBack({ order, goods }: OrderDetail, asked: { id?: Id }[]): number {
  const open = goods.filter(line => (isBought(line) || has('giftsHoldPostage')) && hasNoService(line) && line.isDirect !== 1)
  const isLast = open.length > 0 && open.every(line => asked.some(({ id }) => id === line.id))
  const isUnsent = order.status === toSend && goods.every(({ status }) => status === ORDER_DETAIL_PRODUCT_STATUS.awaitSend)
  const isKept = has('keptPostage') && order.isPostage === 1
  if (!isLast || !isUnsent || isKept) return 0
  // A coupon may have paid it.
  const paid = (order.actualAmt ?? Infinity) - sum(goods, ({ actualAmt }) => actualAmt)
  return Math.max(0, Math.min(order.deliveryAmt, paid))
}

/** Where a tap on a line's button for money back leads, or why it leads nowhere. */
export function serviceWay(detail: OrderDetail, line: DetailGoods, id: string): { path: string } | { refusal: string } {
  const { order } = detail
  const isNew = hasNoService(line)
  if (line.isDirect === 1) return { refusal: '已发起过人工退款，无法申请，请联系客服' }
  if (order.status === completed && isNew) return { refusal: '该订单已超过可申请售后时间，无法申请退款，您可联系商家协商处理' }
  if (!isNew) return { path: `/pages/after-sale/refund-detail?id=${line.id}` }
  if (order.expressStatus === 1) return { refusal: '支付待审核!' }
  const [page, applyType] = line.status === ORDER_DETAIL_PRODUCT_STATUS.awaitSend ? ['order-return', 1] : ['return-type', 2]
  return { path: `/pages/after-sale/${page}?id=${id}&deliveryAmt=${postageBack(detail, [line])}&applyType=${applyType}` }
}
