/*
 * Works out what an order's own page shows: the status text, the sentence beside a countdown and
 * the deeds on offer. Sent and received orders share the status toGet, so isWaitingForReceipt
 * tells them apart for all three.
 */
import type { CountDown } from '@/lib/countDown'
import { PRODUCT_TYPE } from '@/store/productType'
import { DELIVERY_STATUS, ORDER_TYPE, STORE_ORDER_STATUS } from './codes'
import { hasNoService, mayAskForService, refundable } from './moneyBack'
import { hasInquiry, lacksInformation, possible, prescriptionText, type Action } from './order'
import type { OrderDetail, Parcel } from './records'

const { close, toPay, toSend, toGet, completed, inSpelling, groupSuccess, groupFail } = STORE_ORDER_STATUS

type Order = OrderDetail['order']

/**
 * toGet has no entry because detailStatus reads it from the delivery.
 */
const STATUS_TEXTS: Record<number, string> = {
  [toPay]: '等待买家付款', [toSend]: '等待卖家发货', [completed]: '交易成功', [close]: '订单已关闭',
  [groupSuccess]: '拼团成功', [groupFail]: '拼团失败', [inSpelling]: '拼团中',
}

/**
 * A receiveTime alone ends the wait, even while deliveryStatus still says toGet.
 */
export const isWaitingForReceipt = ({ status, deliveryStatus, receiveTime }: Order) =>
  status === toGet && deliveryStatus === DELIVERY_STATUS.toGet && !receiveTime

export function detailStatus(order: Order): string {
  // This goes before the order's status: status 2 with newStatus 11 reads 等待补充信息, not 等待卖家发货.
  const prescription = prescriptionText(order)
  if (prescription) return prescription
  if (order.status !== toGet) return STATUS_TEXTS[order.status] ?? '未知订单状态'
  return isWaitingForReceipt(order) && order.prodType !== PRODUCT_TYPE.virtual ? '卖家已发货' : '交易成功'
}

/** What happens by itself when the shopper does nothing. */
export function deadlineText(order: Order, { isDone, day, hou, min, sec }: CountDown): string {
  if (isDone) return ''
  const left = `还剩${day}天${hou}时${min}分`
  if (order.status === toPay) return `${left}${Number(hou) < 1 ? `${sec}秒` : ''}自动取消订单`
  return isWaitingForReceipt(order) ? `${left}自动确认收货` : ''
}

const isReceived = (order: Order) => order.status === completed || order.status === toGet && !isWaitingForReceipt(order)

/** Who doesn't know the parcels may still ask for them. */
export function detailActions({ order, goods, invoices }: OrderDetail, parcels?: Parcel[]): Action[] {
  const { status, orderType, prodType } = order
  const isGiftCard = orderType === ORDER_TYPE.giftCard
  const isWaiting = isWaitingForReceipt(order)
  // A virtual order still waiting for receipt has nothing to track, unless it is a gift card.
  const isSent = isReceived(order) || isWaiting && (prodType !== PRODUCT_TYPE.virtual || isGiftCard)
  // refundable lets refused lines through and hasNoService drops them again, so two lines of which
  // one was refused leave one, and no refund is offered.
  const offersService = mayAskForService(order) && status !== completed && refundable(goods).filter(hasNoService).length > 1
  // The tests expect the deeds in the order of these keys.
  return possible({
    openInvoices: invoices.length > 0,
    cancel: status === toPay,
    pay: status === toPay,
    refund: offersService && (status === toSend || isSent),
    delete: status === close,
    buyAgain: (status === close || isReceived(order)) && orderType === ORDER_TYPE.normal && goods.some(({ skuId }) => skuId),
    track: isSent && parcels?.length !== 0,
    receive: isWaiting && isSent && !isGiftCard,
    comment: isReceived(order) && !order.isComment,
    seeGiftCards: isGiftCard && (isWaiting || isReceived(order)),
    supplement: lacksInformation(order),
    inquire: hasInquiry(order),
  })
}
