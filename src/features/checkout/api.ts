import { oldRequest, sellerId } from '@/gateway'
import type { DateInput } from '@/lib/date'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'

interface BriefActivity { actId?: Id, actType: number }

/** What the shopper wants to order. */
export interface Wish {
  productId: Id
  skuId: Id
  num: number
  roomId?: Id
  actList: BriefActivity[]
}

/** Amounts are in cents, here and in all that follows. */
export interface PreviewGoods {
  prodId: Id
  skuId: Id
  num: number
  sellPrice: number
  userIntegral?: number
  url: string
  prodName: string
  skuName?: string
  actType?: number
  amt?: number
  haitaoHelpAmt?: number
  actList?: BriefActivity[]
  isGive?: number
  otherPayPrice?: number
}

export interface Slot { id: Id, day: string, startTime: string, endTime: string, manNum: number, num: number }

/** One shipment. */
export interface Shipment {
  goods: PreviewGoods[]
  /** The hours in which goods can be fetched or brought. */
  list?: Slot[]
  /** The city that couriers serve, as an address names it in `areaCode2`, or in `areaName2` before 1.4. */
  intraCityName?: Id
  intraCityCode?: { name?: string }
  intraProvinceCode?: { name?: string }
  type?: Id
  sign?: string
  supplierCode?: string
  importPlace?: string
  isSelfPick?: number
}

export interface OrderCoupon {
  ucId: number
  name: string
  /** What it takes off this order. */
  disAmt?: number
  type: number | string
  require?: number
  endTime?: string
}

export interface OrderPreview {
  orders: Shipment[]
  /** Codes of the ways to deliver, the usual one first. */
  deliveryType: number[]
  couponList?: OrderCoupon[]
  /** The coupon that the gateway would use. */
  ucId?: number
  /** Before 1.4, coupons that stand for goods, and the one of them that is used. */
  prodCouponList?: OrderCoupon[]
  prodCouponId?: number
  couponReceiveRemark?: string
  giftList?: { prodName: string, img?: string, skuName?: string, num?: number }[]
  markets?: { actLabel: string, actReduceAmt: number }[]
  remark?: string
  /** Goes back to the gateway as it came. */
  bInf?: unknown
}

export interface PickUpStore { storeId: Id, storeName: string, storeAddress: string, storeContact?: string }

interface PricedGoods { skuId?: Id, isGive?: Id, customsAmt?: number, customsPreferentialAmt?: number, actList?: BriefActivity[], [field: string]: unknown }

export interface Freight {
  orders: { goods: PricedGoods[], fee?: number, [field: string]: unknown }[]
  /** Before 1.4 each shipment has its own `fee`. */
  sumFee?: number
  postageCouponList?: OrderCoupon[]
}

export const getOrderPreview = (data: { goods: Wish[], helpChooseAct: 0 | 1, couponSendId: number, ucId: number }) =>
  oldRequest<OrderPreview>('POST /api/shop/getOrder4', { data })

export async function getShopStoreList() {
  const { list } = await oldRequest<{ list?: PickUpStore[] }>('GET /api/shopStore/list/{seller}', { params: { seller: await sellerId() } })
  return list ?? []
}

export async function getFreightList(data: { addressId: Id, deliveryType: number, orders: object[], bInf: unknown }) {
  const { inf } = await oldRequest<{ inf: Freight }>('POST /api/shop/calcFee3', { data })
  return inf
}

export const creatShopOrder = (data: object) => oldRequest<{ orderNo: string }>('POST /api/shop/creatShopOrder3', { data })

export const applyInvoiceVerifyAction = action<{ orderId: Id }, { invoiceMoney: number }>('GET /api/invoice/applyOrderInvoiceVerify/{orderId}')

interface InvoiceForm {
  orderId: Id
  titleType: Id
  invoiceTitle: string
  taxNo?: string
  bankAccount?: string
  address?: string
  invoiceContent?: string
  phone?: string
  email?: string
}

export const applyOrderInvoiceAction = action<InvoiceForm>('POST /api/invoice/applyOrderInvoice', { body: 'form' })

export interface Invoice {
  /** 1 once it is issued. */
  invoiceStatus: Id
  invoiceTitle: string
  invoiceMoney: number
  phone: string
  email: string
  applyTime: DateInput
  invoiceTime?: DateInput
}

export const getInvoiceDetailAction = action<{ orderId: Id }, { shopOrderInvoice: Invoice }>('GET /api/invoice/getOrderInvoice/{orderId}')
