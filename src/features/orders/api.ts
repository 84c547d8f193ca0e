/*
 * Holds the gateway calls for orders: reading them, changing their state, and following their
 * parcels, comments, inquiries and group purchases. `holds` gives the shape of what a call reads,
 * and some calls unwrap its single field for their callers. State changes and comments go through
 * `deed`, keyed by the order they concern.
 */
import { MEMBERS, request } from '@/gateway'
import type { Id } from '@/lib/id'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'
import { groupInfo, groupOrder, orderRecord, orderDetail, parcel } from './records'

export const fetchOrder = (id: string) =>
  request('GET /api/shop/orderDetail/{id}', { holds: orderDetail, needs: 'order', params: { id }, mustLogin: true })

/** -1 stands for any. */
export interface OrderFilter { status: number, isComment: number, deliveryStatus: number }

/**
 * `filter` is spread into the path's parameters, so its three fields must be given even where any
 * value will do.
 */
export const fetchOrders = (filter: OrderFilter, page: number, pageSize: number) =>
  request('GET /api/shop/orderList/{status}/{isComment}/{deliveryStatus}/{page}/{pageSize}', {
    ...MEMBERS, holds: pageOf(orderRecord), params: { ...filter, page, pageSize },
  })

/**
 * Fixes `type` for one kind of change and leaves the id to the caller: receiving order 5 puts to
 * `/orderStatus/1/5`. The three kinds share the key `order 5`.
 */
const change = (type: 1 | 2 | 3, done: string) => deed(
  (id: string) => `order ${id}`,
  id => request('PUT /api/shop/orderStatus/{type}/{id}', { ...MEMBERS, params: { type, id } }),
  { done, again: 'harmless' },
)
export const receiveOrder = change(1, '已确认收货')
export const cancelOrder = change(2, '订单已取消')
export const deleteOrder = change(3, '订单已删除')

/** Makes one payment of orders; `orderNo` opens the cashier. */
export const joinOrders = (ids: string[]) => request('POST /api/shop/orderPay', { ...MEMBERS, holds: { orderNo: '' }, needs: 'orderNo', data: { ids: ids.join() } })

export const fetchParcels = async (orderId: string) =>
  (await request('GET /api/shop/orderExpress/{orderId}', { ...MEMBERS, holds: { express: [parcel] }, params: { orderId } })).express

/**
 * Goes out as it stands, so the field names have to remain those of the request.
 */
export interface Comment {
  orderProductId: Id
  commentGrade: number
  sizeLevel?: number
  commentContent: string
  /** Addresses of pictures, joined by ",". */
  imgsStr: string
  videoPageUrl?: string
}

/**
 * `orderId` isn't sent; it makes the key and lets `look` find the order.
 */
export const saveComments = deed(
  ({ orderId }: { orderId: string, comments: Comment[] }) => `comments ${orderId}`,
  ({ comments }) => request('POST /api/shop/saveProductCommment', { data: comments }),
  {
    done: '感谢您的评价',
    async look({ orderId, comments }) {
      const { goods } = await fetchOrder(orderId)
      // Gives `{}` only if each comment has its product among the goods, marked as commented; one
      // of two marked gives undefined. Ids are compared with `===`, so `orderProductId` must keep
      // the type of `id`.
      return comments.every(({ orderProductId }) => goods.some(({ id, isComment }) => id === orderProductId && isComment)) ? {} : undefined
    },
  },
)

/** What a doctor was asked for an order of medicine. */
export const inquiry = { jump: 0, chatRoom: String, orgAppId: String, patientId: '', id: '', success: '' }
export const fetchInquiry = async (id: string) =>
  (await request('GET /api/medicine/findInquiryInfoByOrderId/{id}', { holds: { data: inquiry }, needs: 'data', params: { id }, mustLogin: true })).data

export const fetchGroup = (orderId: string) => request('GET /api/groupShop/groupOrderInfo/{orderId}', {
  ...MEMBERS, needsSeller: true, holds: groupInfo, needs: 'shopGroupInf', params: { orderId },
})

export const fetchGroupOrders = (page: number, pageSize: number) =>
  request('GET /api/groupShop/groupShopOrderList/{page}/{pageSize}', { ...MEMBERS, holds: pageOf(groupOrder), params: { page, pageSize } })
