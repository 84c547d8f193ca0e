import type { CountDown } from '@/lib/countDown'
import type { Id } from '@/store/action'
import { CASHIER_PAY_TYPE as PAY } from '@/store/cashier'
import type { OrderGoods, Parcel } from '@/store/orders'
import { has } from '@/tenant/template'
import { DELIVERY_STATUS, ORDER_DETAIL_PRODUCT_STATUS, ORDER_PRODUCT_SERVICE_STATUS, ORDER_TYPE, PRODUCT_TYPE, STORE_ORDER_STATUS } from './codes'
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

const isBought = ({ isGive }: OrderGoods) => isGive !== 1
const hasNoService = ({ serviceStatus }: DetailGoods) => !serviceStatus

/** The lines that can go into one request for money back. */
export const refundable = (goods: DetailGoods[]) => goods.filter(line => line.isGive === 0 && line.isDirect === 0)

export function detailDeeds({ order, goods, invoices }: OrderDetail, parcels: Parcel[]): Deed[] {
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
    track: isSent && parcels.length > 0,
    receive: isWaiting && isSent && !isGiftCard,
    comment: isReceived(order) && !order.isComment,
    seeGiftCards: isGiftCard && (isWaiting || isReceived(order)),
    supplement: lacksInformation(order),
    inquire: hasInquiry(order),
  })
}

/** Whether the lines of an order offer money back at all: they were paid, and can be given back. */
export const mayAskForService = ({ status, prodType, orderType }: Order) =>
  ([toSend, toGet, completed, groupSuccess] as number[]).includes(status)
  && prodType !== PRODUCT_TYPE.virtual && prodType !== PRODUCT_TYPE.haitao && orderType !== ORDER_TYPE.noService

/** What the button of a line for money back says. */
export function serviceText({ serviceStatus, status }: DetailGoods): string {
  if (!serviceStatus) return status <= ORDER_DETAIL_PRODUCT_STATUS.send ? '申请退款' : '申请售后'
  return serviceStatus === ORDER_PRODUCT_SERVICE_STATUS.completed ? '退款成功' : '退款中'
}

/** The postage comes back with the last line of an order of which nothing has been sent. */
export function postageBack({ order, goods }: OrderDetail): number {
  const isLast = goods.filter(line => (isBought(line) || has('giftsHoldPostage')) && hasNoService(line)).length === 1
  const isUnsent = order.status === toSend && goods.every(({ status }) => status === ORDER_DETAIL_PRODUCT_STATUS.awaitSend)
  const isKept = has('keptPostage') && order.isPostage === 1
  return isLast && isUnsent && !isKept ? order.deliveryAmt : 0
}

/** Where a tap on a line's button for money back leads, or why it leads nowhere. */
export function serviceWay(detail: OrderDetail, line: DetailGoods, id: Id): { path: string } | { refusal: string } {
  const { order } = detail
  const isNew = hasNoService(line)
  if (line.isDirect === 1) return { refusal: '已发起过人工退款，无法申请，请联系客服' }
  if (order.status === completed && isNew) return { refusal: '该订单已超过可申请售后时间，无法申请退款，您可联系商家协商处理' }
  if (!isNew) return { path: `/pages/after-sale/refund-detail?id=${line.id}` }
  if (order.expressStatus === 1) return { refusal: '支付待审核!' }
  const [page, applyType] = line.status === ORDER_DETAIL_PRODUCT_STATUS.awaitSend ? ['order-return', 1] : ['return-type', 2]
  return { path: `/pages/after-sale/${page}?id=${id}&deliveryAmt=${postageBack(detail)}&applyType=${applyType}` }
}

const PAY_TYPES: Record<string, string> = {
  [PAY.balance]: '余额支付', [PAY.integral]: '积分支付', [PAY.virtual]: '储值支付', [PAY.unionPay]: '银联支付', [PAY.aliPay]: '支付宝', [PAY.wxPay]: '微信支付',
  [PAY.activationCode]: '激活码', [PAY.openAccountCode]: '开户码', [PAY.cloudPay]: '云闪付', [PAY.groupPay]: '集团支付', [PAY.wireTransfer]: '电汇转账',
}
export const payTypeText = ({ payType }: Order) => PAY_TYPES[String(payType)] ?? ''
