import { MEMBERS, request, sellerId } from '@/gateway'
import { Id } from '@/lib/id'
import { unpack } from '@/lib/json'
import { asIs, readAs, type Held } from '@/lib/shape'
import { deed } from '@/store/deed'

/** What the shopper wants to order. */
export interface Wish {
  productId: Id
  skuId: Id
  num: number
  roomId?: string
  actList: { actId?: Id, actType: number }[]
}

/** Amounts are in cents, here and in all that follows. What isn't looked into goes back to the gateway as it came. */
const previewGoods = {
  prodId: Id,
  skuId: Id,
  num: 0,
  sellPrice: 0,
  userIntegral: 0,
  url: '',
  prodName: '',
  skuName: '',
  actType: 0,
  isGive: Number,
  amt: asIs,
  haitaoHelpAmt: asIs,
  otherPayPrice: asIs,
  actList: asIs,
}
export interface PreviewGoods extends Held<typeof previewGoods> {}

/** `num` of `manNum` places are taken; where nobody counts them there is room. */
const slot = { id: Id, day: '', startTime: '', endTime: '', manNum: Infinity, num: 0 }
export interface Slot extends Held<typeof slot> {}

/** One shipment. */
export const shipment = {
  goods: [previewGoods],
  /** The hours in which goods can be fetched or brought. */
  list: [slot],
  /** The city that couriers serve, as an address names it in `areaCode2`, or in `areaName2` before 1.4. */
  intraCityName: '',
  intraCityCode: { name: String },
  intraProvinceCode: { name: String },
  type: asIs,
  sign: asIs,
  supplierCode: asIs,
  importPlace: asIs,
  isSelfPick: asIs,
}
export interface Shipment extends Held<typeof shipment> {}

const coupon = {
  ucId: Id,
  name: '',
  /** What it takes off this order. */
  disAmt: 0,
  type: 0,
  endTime: '',
}
export interface OrderCoupon extends Held<typeof coupon> {}

export const orderPreview = {
  orders: [shipment],
  /** Codes of the ways to deliver, the usual one first. */
  deliveryType: [0],
  couponList: [coupon],
  /** The coupon that the gateway would use. */
  ucId: Id,
  /** Before 1.4, coupons that stand for goods, and the one of them that is used. */
  prodCouponList: [coupon],
  prodCouponId: Id,
  couponReceiveRemark: '',
  giftList: [{ prodName: '', img: '', skuName: '', num: 1 }],
  markets: [{ actLabel: '', actReduceAmt: 0 }],
  remark: '',
  /** Goes back to the gateway as it came. */
  bInf: asIs,
}
export interface OrderPreview extends Held<typeof orderPreview> {}

export const fetchPreview = (data: { goods: Wish[], helpChooseAct: 0 | 1, couponSendId: Id, ucId: Id }) =>
  request('POST /api/shop/getOrder4', { data, holds: orderPreview })

const store = { storeId: Id, storeName: '', storeAddress: '', storeContact: '' }
export interface PickUpStore extends Held<typeof store> {}

export const fetchStores = async () =>
  (await request('GET /api/shopStore/list/{seller}', { params: { seller: await sellerId() }, holds: { list: [store] } })).list

/** A record that goes back to the gateway as it came, beside what the app reads of it. */
const withSource = <Shape extends object>(shape: Shape) => (value: unknown) => {
  const read = readAs(shape, value)
  return read && { read, source: unpack(value) as object }
}

const pricedGoods = { skuId: Id, isGive: 0, customsAmt: 0, customsPreferentialAmt: 0 }

export const freight = {
  /** Before 1.4 each shipment has its own `fee`. */
  orders: [withSource({ goods: [withSource(pricedGoods)], fee: 0 })],
  sumFee: Number,
  postageCouponList: [coupon],
}
export interface Freight extends Held<typeof freight> {}

export const fetchFreight = async (data: { addressId: Id | string, deliveryType: number, orders: object[], bInf: unknown }) =>
  (await request('POST /api/shop/calcFee3', { data, holds: { inf: freight } })).inf

/** `goods` names what is ordered. */
export const createOrder = deed(({ goods }: { goods: string, data: object }) => `new order ${goods}`, ({ data }) =>
  request('POST /api/shop/creatShopOrder3', { data, holds: { orderNo: '' }, needs: 'orderNo' }), {
  done: '订单已提交，可在“我的订单”中查看',
  again: ['刚才的订单可能已经提交成功。\n请先到“我的订单”看看，以免重复下单。', '仍要提交'],
})

export const verifyInvoice = (orderId: string) =>
  request('GET /api/invoice/applyOrderInvoiceVerify/{orderId}', { ...MEMBERS, params: { orderId }, holds: { invoiceMoney: 0 } })

interface InvoiceForm {
  orderId: string
  titleType: string
  invoiceTitle: string
  taxNo?: string
  bankAccount?: string
  address?: string
  invoiceContent?: string
  phone?: string
  email?: string
}

const invoice = { invoiceStatus: 0, invoiceTitle: '', invoiceMoney: 0, phone: '', email: '', applyTime: '', invoiceTime: '' }

export const fetchInvoice = async (orderId: string) => (await request('GET /api/invoice/getOrderInvoice/{orderId}', {
  ...MEMBERS, params: { orderId }, holds: { shopOrderInvoice: invoice }, needs: 'shopOrderInvoice',
})).shopOrderInvoice

export const applyForInvoice = deed(({ orderId }: InvoiceForm) => `invoice ${orderId}`, data =>
  request('POST /api/invoice/applyOrderInvoice', { ...MEMBERS, body: 'form', data }), {
  done: '已申请开票',
  again: ['发票申请可能已经提交成功。\n请先到订单中查看，以免重复开票。', '仍要提交'],
})
