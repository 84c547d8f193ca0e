import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'
import { PAGED, type Page, type Paging } from '@/store/pages'
import type { OrderDetail } from './detail'

export const fetchOrder = (id: Id): Promise<OrderDetail> =>
  oldRequest('GET /api/shop/orderDetail/{id}', { needs: 'order', holds: { goods: [] }, params: { id }, mustLogin: true })

export interface Comment {
  orderProductId: Id
  commentGrade: number
  sizeLevel?: number
  commentContent: string
  /** Addresses of pictures, joined by ",". */
  imgsStr: string
  videoPageUrl?: string
}

export const saveComments = (comments: Comment[]) => oldRequest('POST /api/shop/saveProductCommment', { data: comments })

interface Inquiry { jump?: Id, chatRoom?: string, orgAppId?: string, patientId?: Id, id?: Id, success?: Id }

/** What a doctor was asked for an order of medicine. */
export const getInquiry = (id: Id): Promise<{ data: Inquiry }> =>
  oldRequest('GET /api/medicine/findInquiryInfoByOrderId/{id}', { needs: 'data', params: { id }, mustLogin: true })

/** -1 stands for any. */
export interface OrderFilter { status: Id, isComment: Id, deliveryStatus: Id }

/** A line of an order. Amounts are in cents. */
export interface OrderGoods {
  id: number
  logo: string
  name: string
  skuName: string
  /** 1 not sent, 2 sent, 3 received, 4 completed. */
  status: number
  /** 1 marks a gift. */
  isGive?: number
  /** The price of one piece. */
  productAmt: number
  /** The points paid for all pieces together. */
  integralAmt?: number
  num: number
}

/** An order as lists show it. Its codes are those of the feature `orders`. */
export interface OrderRecord {
  orderId: Id
  status: number
  deliveryStatus: number
  deliveryType: number
  isComment: number
  isInvoice?: number | boolean
  orderType: number
  /** How far the prescription of an order of medicine is. */
  newStatus?: number
  amt: number
  /** When an unpaid order is cancelled, and when a sent one counts as received. */
  unpayCloseTime?: number
  getTime?: number
  goods: OrderGoods[]
}

export const listStoreOrderAction = action<Paging & OrderFilter, Page<OrderRecord>>(
  'GET /api/shop/orderList/{status}/{isComment}/{deliveryStatus}/{page}/{pageSize}',
  { holds: { list: [{ goods: [] }] }, defaults: PAGED },
)

/** "1" confirms receipt, "2" cancels, "3" deletes. */
export const updateOrderStatusAction = action<{ id: Id, type: '1' | '2' | '3' }>('PUT /api/shop/orderStatus/{type}/{id}')

/** Makes one payment of orders, their ids joined by ","; `orderNo` opens the cashier. */
export const applyOrderPayAction = action<{ ids: string }, { orderNo: string }>('POST /api/shop/orderPay')

export interface Parcel {
  expressIndex: number
  expressName: string
  expressNo: string
  /** As orders are delivered: 3 by express, the only way with news. */
  expressType: number
  goodInfo?: { goodsImg: string, goodsName: string, goodsNum: number }
  /** The latest news first. */
  expressResult?: { deliverystatus: string, list?: { status: string, time: string }[], updateTime?: string }
}

export const orderExpressDetailAction = action<{ orderId: Id }, { express: Parcel[] }>('GET /api/shop/orderExpress/{orderId}', {
  entry: 'orderExpressDetail', key: ['orderId'],
})

/** A group of people who buy together. */
export interface GroupInfo {
  goods: (OrderGoods & { prodId: number })[]
  shopGroupInf: { groupId: number, groupStatus: string, needNum: number, payNum: number, endTime: string, actId: number }
  /** Pictures of those who have joined. */
  list: string[]
  isScrabble?: number
  isLeader?: number
  marketShareConfig?: { shareTitle?: string, shareSubTitle?: string, actEndTime?: string }
}

export const groupOrderInfoAction = action<{ orderId: Id }, GroupInfo>('GET /api/groupShop/groupOrderInfo/{orderId}', {
  needs: 'shopGroupInf',
  holds: { goods: [], list: [] },
  needsSeller: true,
})

/** `groupStatus` is "0" for an open group, "1" for a complete one, "2" for one that failed. */
export interface GroupOrder { orderId: Id, needNum: number, groupStatus: string, goods: OrderGoods[] }

export const groupOrderListAction = action<Paging, Page<GroupOrder>>(
  'GET /api/groupShop/groupShopOrderList/{page}/{pageSize}',
  { defaults: PAGED },
)
