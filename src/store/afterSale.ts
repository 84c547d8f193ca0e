import { shallowRef } from 'vue'
import { appEvents } from '@/lib/events'
import { readJson } from '@/lib/json'
import { appKey, storage } from '@/platform/storage'
import { action, type Id } from './action'
import { PAGED, type Page, type Paging } from './pages'

interface ServiceRow {
  orderServiceId: number
  logo: string
  name: string
  skuName: string
  serviceType: Id
  serviceAmt: number
  status: Id
  logOpType: Id
  refundStatus: Id
  autoTime: string
}

export const listOrderServiceAction = action<Paging, Page<ServiceRow>>('GET /api/shop/orderServiceList/{page}/{pageSize}', {
  entry: 'orderServiceList', defaults: PAGED,
})

export interface ServiceRecord {
  serInfo: { orderServiceId: number, expressText: string, reason: string, buyerRemark: string, [field: string]: unknown }
  refundInfo: { refundAmt: number, refundStatus: Id, createTime: string, modifyTime: string }[]
  /** `payType` tells where the money goes. */
  payInfo: { payType: Id, [field: string]: unknown }
  logList?: object[]
  deliveryInfo?: object
  orderInf?: object
  cfg?: object
}

/** The after-sale request of one of an order's goods. */
export const serviceDetailAction = action<{ orderProductId: Id }, ServiceRecord>('POST /api/shop/serviceDetailByProdId', {
  entry: 'serviceDetail', key: ['orderProductId'], body: 'form',
})
export { serviceDetailAction as serviceDetailByProdIdAction }

export const afterSaleServiceDetailAction = action<{ orderServiceId: Id }, ServiceRecord>('POST /api/shop/serviceDetail', {
  entry: 'afterSaleServiceDetail', key: ['orderServiceId'], body: 'form',
})

export interface ServiceApplication {
  buyerRemark: string
  reason: string
  /** In cents. */
  serviceAmt: number
  orderProductIds: Id[]
  /** The order's id for a new request, the request's own for a change. */
  orderServiceId: Id
  /** "1" the money back, "2" the goods too. */
  serviceType: '1' | '2'
  expressText: string
  userName?: string
  pic1?: string
  pic2?: string
  pic3?: string
  auditType?: Id
}

export const applyOrderServiceAction = action<ServiceApplication>('POST /api/shop/addOrderService', { entry: 'applyReturn' })
export const updateOrderServiceAction = action<ServiceApplication>(
  'POST /api/shop/updOrderService',
  { entry: 'updateOrderService' },
)
export const cancelServiceAction = action<{ orderServiceId: Id, userName?: string }>(
  'POST /api/shop/cancelService',
  { entry: 'cancelService', body: 'form' },
)

interface ReturnParcel {
  orderServiceId: Id
  expressNo: string
  expressName: string
  userName?: string
  mobile: string
  remark?: string
  deliveryPrice: number
  pic1?: string
  pic2?: string
  pic3?: string
}

export const userSaveDeliveryAction = action<ReturnParcel>(
  'POST /api/shop/userSaveDelivery',
  { entry: 'userSaveDelivery', body: 'form' },
)

interface PickUp {
  orderProductId: Id
  orderServiceId: Id
  sendStartTime: string
  senderAddress: string
  senderName: string
  senderTel: string
  userName?: string
}

export const submitPickUpAction = action<PickUp>('POST /api/shop/sumbitPickUp', { entry: 'submitPickUp' })
export const cancelSendProdAction = action<{ orderServiceId: Id, userName?: string }>(
  'POST /api/shop/cancelSendProd',
  { entry: 'cancelSendProd', body: 'form' },
)

export const returnProdInfoAction = action<{ orderServiceId: Id }, { orderProductInfo: { [field: string]: unknown } }>(
  'GET /api/shop/returnProdInfo/{orderServiceId}',
  { entry: 'returnProdInfo', key: ['orderServiceId'] },
)

interface Negotiation { opType: Id, opTime: string, opUserName: string, opParam: { [field: string]: unknown } }

const readStep = (step: Negotiation & { opParam: string }): Negotiation => ({ ...step, opParam: readJson(step.opParam, {}) })

export const orderNegotiationHistoryAction = action<{ orderServiceId: Id }, { list: Negotiation[] }>(
  'POST /api/shop/orderServiceLogList',
  {
    entry: 'orderNegotiationHistory', key: ['orderServiceId'], body: 'form',
    read: ({ list }) => ({ list: (list ?? []).map(readStep) }),
  },
)

/** Goods of an order, or a row of the after-sale list: as the page that hands them on has them. */
export interface ReturnGoods {
  /** Of the order's line. */
  id?: number
  logo: string
  name: string
  skuName: string
  num?: number
  /** How far the line is, by the codes of orders; rows of the list tell it in `prodStatus`. */
  status?: Id
  prodStatus?: number
  /** What was paid, in cents. */
  actualAmt?: number
}

const DRAFT = appKey('KX_store_return')

/** The goods that the shopper has chosen for an after-sale request; they outlive a reload of its pages. */
export const returnProductCatch = shallowRef(readJson<ReturnGoods[]>(storage.get(DRAFT), []))

export function returnProductUpdateAction(goods: ReturnGoods[]) {
  returnProductCatch.value = goods
  storage.set(DRAFT, JSON.stringify(goods))
}
appEvents.on('loginOut', () => { returnProductCatch.value = [] })
