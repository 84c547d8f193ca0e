/*
 * Carries the shopper's after-sale requests to the gateway: reading them, applying, changing,
 * withdrawing, and arranging the goods' way back. Reads pass a shape in holds and mostly unwrap
 * the one field the caller needs. Most steps that change something are deeds with a name and a
 * message; where a repeat isn't declared harmless, a look reads the order or request again to find
 * out whether the step has already taken effect.
 */
import { fetchOrder } from '@/features/orders'
import { MEMBERS, request } from '@/gateway'
import type { Id } from '@/lib/id'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'
import { has } from '@/tenant/template'
import { negotiation, returnPlaces, service, serviceRow } from './records'
import { isPickedUp } from './service'

interface Reason { text: string, value: string }

export async function fetchReasons(dictKey: string): Promise<Reason[]> {
  // Spreading false adds nothing, so dictType is left out entirely where the template lacks
  // dictionaryTypes.
  const { dictList } = await request('POST /inviteRegister/app/getSysDictList', {
    holds: { dictList: [{ dictName: '', dictDesc: '' }] }, body: 'envelope', data: { dictKey, ...has('dictionaryTypes') && { dictType: 2 } },
  })
  return dictList.map(({ dictName, dictDesc }) => ({ text: dictName, value: dictDesc }))
}

export const fetchServices = (page: number, pageSize: number) =>
  request('GET /api/shop/orderServiceList/{page}/{pageSize}', { ...MEMBERS, holds: pageOf(serviceRow), params: { page, pageSize } })

/**
 * For the calls that send form fields; those that spread MEMBERS alone leave the body at the
 * gateway's default.
 */
const FORM = { ...MEMBERS, body: 'form' } as const

/** A request for money back, by its own id or by that of the order's line. */
export const fetchService = ({ orderServiceId, id = '' }: { orderServiceId?: string, id?: string | number }) => orderServiceId
  ? request('POST /api/shop/serviceDetail', { ...FORM, holds: service, data: { orderServiceId } })
  : request('POST /api/shop/serviceDetailByProdId', { ...FORM, holds: service, data: { orderProductId: id } })

export interface ServiceApplication {
  buyerRemark: string
  reason: string
  /** In cents. */
  serviceAmt: string
  orderProductIds: Id[]
  /** The order's id for a new request, the request's own for a change. */
  orderServiceId: string
  /** "1" the money back, "2" the goods too. */
  serviceType: '1' | '2'
  expressText: string
  userName?: string
  pic1?: string
  pic2?: string
  pic3?: string
  auditType?: string
}

interface NewService {
  application: ServiceApplication
  /** None of its lines had a request when the shopper began: if they have one now, it is this one. */
  isFirst: boolean
}

export const applyForService = deed(
  ({ application }: NewService) => `service for ${application.orderProductIds}`,
  ({ application: data }) => request('POST /api/shop/addOrderService', { ...MEMBERS, data }),
  {
    done: '售后申请已提交',
    // Where it can't tell, the gateway still takes no second request for a line.
    async look({ application: { orderServiceId, orderProductIds }, isFirst }) {
      // For a new request orderServiceId holds the order's id, which is why it can be passed to
      // fetchOrder.
      const { goods } = await fetchOrder(orderServiceId)
      // Each line must show a request: for 3 and 4, a status on 3 alone gives undefined. Ids are
      // compared strictly, so both sides need the same type. Without isFirst the status may stem
      // from an earlier request and proves nothing.
      return isFirst && orderProductIds.every(own => goods.some(({ id, serviceStatus }) => id === own && serviceStatus)) ? {} : undefined
    },
  },
)

export const changeService = (data: ServiceApplication) => request('POST /api/shop/updOrderService', { ...MEMBERS, data })

interface Ending { orderServiceId: string, userName?: string }
/**
 * Shared by withdrawing, cancelling a pick-up, saving a waybill and booking, so all four go by one
 * name for the same request.
 */
const nameOf = ({ orderServiceId }: Ending) => `service ${orderServiceId}`

export const withdrawService = deed(nameOf, data => request('POST /api/shop/cancelService', { ...FORM, data }), { done: '撤销成功', again: 'harmless' })
export const cancelPickUp = deed(nameOf, data => request('POST /api/shop/cancelSendProd', { ...FORM, data }), { done: '取消成功', again: 'harmless' })

interface ReturnParcel extends Ending {
  expressNo: string
  expressName: string
  mobile: string
  remark?: string
  deliveryPrice: string
  pic1?: string
  pic2?: string
  pic3?: string
}

export const saveWaybill = deed(nameOf, (data: ReturnParcel) => request('POST /api/shop/userSaveDelivery', { ...FORM, data }), {
  done: '物流信息已提交',
  // Only the very number being sent counts as proof; an earlier, different waybill on the request
  // gives undefined.
  look: async ({ orderServiceId, expressNo }) => (await fetchService({ orderServiceId })).deliveryInfo.expressNo === expressNo ? {} : undefined,
})

interface PickUp extends Ending {
  orderProductId?: Id
  sendStartTime: string
  senderAddress: string
  senderName: string
  senderTel: string
}

export const bookPickUp = deed(nameOf, (data: PickUp) => request('POST /api/shop/sumbitPickUp', { ...MEMBERS, data }), {
  done: '预约取件成功',
  // The request is read afresh, and its state alone decides; the booked time and address aren't
  // compared.
  look: async ({ orderServiceId }) => isPickedUp(await fetchService({ orderServiceId })) ? {} : undefined,
})

export const fetchReturnPlaces = async (orderServiceId: string) => (await request('GET /api/shop/returnProdInfo/{orderServiceId}', {
  ...MEMBERS, holds: { orderProductInfo: returnPlaces }, params: { orderServiceId },
})).orderProductInfo

export const fetchNegotiation = async (orderServiceId: string) =>
  (await request('POST /api/shop/orderServiceLogList', { ...FORM, holds: { list: [negotiation] }, data: { orderServiceId } })).list
