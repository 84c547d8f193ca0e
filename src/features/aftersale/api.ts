import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { readJson } from '@/lib/json'
import { action } from '@/store/action'
import { PAGED, type Page, type Paging } from '@/store/pages'
import type { ReturnGoods } from '@/store/returnGoods'
import { has } from '@/tenant/template'

export interface Reason { text: string, value: string }

export async function fetchReasons(dictKey: string): Promise<Reason[]> {
  const { dictList } = await oldRequest<{ dictList?: { dictName: string, dictDesc: string }[] }>('POST /inviteRegister/app/getSysDictList', {
    body: 'envelope', data: { dictKey, ...has('dictionaryTypes') && { dictType: 2 } },
  })
  return (dictList ?? []).map(({ dictName, dictDesc }) => ({ text: dictName, value: dictDesc }))
}

/** A request for money back in the list of requests. Its codes are those of the feature `aftersale`. */
export interface ServiceRow extends ReturnGoods {
  orderServiceId: Id
  serviceType: number
  serviceAmt: number
  status: number
  logOpType: number
  refundStatus?: number
  /** When the step that it waits for runs out, in milliseconds. */
  autoTime?: number
}

export const listOrderServiceAction = action<Paging, Page<ServiceRow>>('GET /api/shop/orderServiceList/{page}/{pageSize}', {
  defaults: PAGED,
})

/** A request for money back. Amounts are in cents. */
export interface ServiceRecord {
  serInfo?: {
    orderServiceId: Id
    status: number
    /** 1 the money back, 2 the goods too. */
    serviceType: number
    serviceAmt: number
    /** When the step that it waits for runs out, in milliseconds. */
    autoTime?: number
    modifyTime: string
    reason: string
    expressText?: string
    buyerRemark?: string
    /** Why the merchant refused. */
    failReason?: string
    sellerRemark?: string
    /** Set on the last line of its order, with which the postage comes back. */
    isLast?: number | boolean
  }
  refundInfo?: { refundAmt: number, refundStatus: number, refundPic?: string, createTime: string, modifyTime: string }[]
  /** Tells where the money goes. */
  payInfo?: { payType: Id }
  /** What happened, the newest first; `opParam` is JSON. */
  logList?: { opType: number, opParam: string }[]
  /** Where the goods go back to, and where a courier fetches them. */
  deliveryInfo?: Partial<Record<'linkman' | 'contact' | 'address' | 'remark' | 'expressNo' | 'senderName' | 'senderTel' | 'senderAddress', string>>
  orderInf?: { status: number, deliveryAmt: number }
  cfg?: { isPickUp?: number | boolean }
}

/** The after-sale request of one of an order's goods. */
export const serviceDetailAction = action<{ orderProductId: Id }, ServiceRecord>('POST /api/shop/serviceDetailByProdId', {
  entry: 'serviceDetail', key: ['orderProductId'], body: 'form',
})

export const afterSaleServiceDetailAction = action<{ orderServiceId: Id }, ServiceRecord>('POST /api/shop/serviceDetail', {
  entry: 'afterSaleServiceDetail', key: ['orderServiceId'], body: 'form',
})

interface ServiceQuestion { orderServiceId?: Id, id?: Id }

/** A request for money back, by its own id or by that of the order's line. */
export const fetchService = ({ orderServiceId, id = '' }: ServiceQuestion) =>
  orderServiceId ? afterSaleServiceDetailAction({ orderServiceId }) : serviceDetailAction({ orderProductId: id })

/** What is known of it already. */
export const knownService = ({ orderServiceId, id = '' }: ServiceQuestion) =>
  (orderServiceId ? afterSaleServiceDetailAction.entry({ orderServiceId }) : serviceDetailAction.entry({ orderProductId: id })).data

export interface ServiceApplication {
  buyerRemark: string
  reason: string
  /** In cents. */
  serviceAmt: string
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

export const applyOrderServiceAction = action<ServiceApplication>('POST /api/shop/addOrderService')
export const updateOrderServiceAction = action<ServiceApplication>('POST /api/shop/updOrderService')
export const cancelServiceAction = action<{ orderServiceId: Id, userName?: string }>(
  'POST /api/shop/cancelService',
  { body: 'form' },
)

interface ReturnParcel {
  orderServiceId: Id
  expressNo: string
  expressName: string
  userName?: string
  mobile: string
  remark?: string
  deliveryPrice: string
  pic1?: string
  pic2?: string
  pic3?: string
}

export const userSaveDeliveryAction = action<ReturnParcel>('POST /api/shop/userSaveDelivery', { body: 'form' })

interface PickUp {
  orderProductId?: Id
  orderServiceId: Id
  sendStartTime: string
  senderAddress: string
  senderName: string
  senderTel: string
  userName?: string
}

export const submitPickUpAction = action<PickUp>('POST /api/shop/sumbitPickUp')
export const cancelSendProdAction = action<{ orderServiceId: Id, userName?: string }>(
  'POST /api/shop/cancelSendProd',
  { body: 'form' },
)

/** Between whom goods travel back: the shopper, as the order had them, and the merchant. */
interface ReturnAddresses {
  orderProductId: Id
  receiveName: string
  receiveMobile: string
  receiveAddress: string
  sellerManName: string
  sellerManMobile: string
  sellerManAddress: string
}

export const returnProdInfoAction = action<{ orderServiceId: Id }, { orderProductInfo: ReturnAddresses }>('GET /api/shop/returnProdInfo/{orderServiceId}')

export interface Negotiation { opType: number, opTime: string, opUserName?: string, opParam: Partial<Record<string, string | number>> }

const readStep = (step: Negotiation & { opParam: string }): Negotiation => ({ ...step, opParam: readJson(step.opParam, {}) })

export const orderNegotiationHistoryAction = action<{ orderServiceId: Id }, { list: Negotiation[] }>(
  'POST /api/shop/orderServiceLogList',
  {
    body: 'form',
    read: ({ list }) => ({ list: (list ?? []).map(readStep) }),
  },
)
