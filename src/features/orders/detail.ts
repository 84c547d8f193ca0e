import type { CountDown } from '@/lib/countDown'
import type { Id } from '@/lib/id'
import type { OrderGoods, Parcel } from './api'
import { DELIVERY_STATUS, ORDER_TYPE, PRODUCT_TYPE, STORE_ORDER_STATUS } from './codes'
import { hasNoService, mayAskForService, refundable } from './moneyBack'
import { hasInquiry, lacksInformation, possible, prescriptionText, type Deed } from './order'

const { close, toPay, toSend, toGet, completed, inSpelling, groupSuccess, groupFail } = STORE_ORDER_STATUS

export interface DetailGoods extends OrderGoods {
  prodId?: number
  skuId?: number
  /** What was paid for the line. */
  actualAmt: number
  /** 1 when the merchant has given the money back by hand. */
  isDirect?: number
  serviceStatus?: number
  isComment?: number | boolean
}

/** An order on its own page. Amounts are in cents. */
export interface OrderDetail {
  order: {
    orderId: Id
    status: number
    deliveryStatus: number
    newStatus?: number
    orderType: number
    prodType: number
    actualAmt?: number
    deliveryAmt: number
    customsAmt?: number
    customsPreferentialAmt?: number
    payId?: string
    payType?: Id
    createTime: string
    payTime?: string
    sendTime?: string
    receiveTime?: string
    isComment?: number
    /** 1 while a person still looks at the payment. */
    expressStatus?: number
    /** 1 when the postage is never given back. */
    isPostage?: number
  }
  goods: DetailGoods[]
  address?: {
    receiveName: string
    receiveMobile: string
    receiveAddress: string
    deliveryType: number
    receiveAppointedTime?: string
  }
  helpActList?: { actLabel: string, actName: string, discountAmt: number }[]
  invoices?: { name: string, url: string }[]
}
type Order = OrderDetail['order']

const STATUS_TEXTS: Record<number, string> = {
  [toPay]: '等待买家付款', [toSend]: '等待卖家发货', [completed]: '交易成功', [close]: '订单已关闭',
  [groupSuccess]: '拼团成功', [groupFail]: '拼团失败', [inSpelling]: '拼团中',
}

export function detailStatus(order: Order): string {
  const prescription = prescriptionText(order)
  if (prescription) return prescription
  if (order.status !== toGet) return STATUS_TEXTS[order.status] ?? '未知订单状态'
  if (order.receiveTime || order.prodType === PRODUCT_TYPE.virtual) return '交易成功'
  return order.deliveryStatus === DELIVERY_STATUS.toGet ? '卖家已发货' : '未知订单状态'
}

/** What happens by itself when the shopper does nothing. */
export function deadlineText({ status, receiveTime }: Order, { isDone, day, hou, min, sec }: CountDown): string {
  if (isDone) return ''
  const left = `还剩${day}天${hou}时${min}分`
  if (status === toPay) return `${left}${Number(hou) < 1 ? `${sec}秒` : ''}自动取消订单`
  return status === toGet && !receiveTime ? `${left}自动确认收货` : ''
}

const isWaitingForReceipt = ({ status, deliveryStatus, receiveTime }: Order) =>
  status === toGet && deliveryStatus === DELIVERY_STATUS.toGet && !receiveTime
const isReceived = (order: Order) => order.status === completed || order.status === toGet && !isWaitingForReceipt(order)

/** Who doesn't know the parcels may still ask for them. */
export function detailDeeds({ order, goods, invoices }: OrderDetail, parcels?: Parcel[]): Deed[] {
  const { status, orderType, prodType } = order
  const isGiftCard = orderType === ORDER_TYPE.giftCard
  const isWaiting = isWaitingForReceipt(order)
  const isSent = isReceived(order) || isWaiting && (prodType !== PRODUCT_TYPE.virtual || isGiftCard)
  const offersService = mayAskForService(order) && status !== completed && refundable(goods).filter(hasNoService).length > 1
  return possible({
    openInvoices: !!invoices?.length,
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
