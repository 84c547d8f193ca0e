import { coupon } from '@/features/coupons'
import { request } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'

/** Goods of the cart, as a coupon sees them. */
const couponGoods = {
  id: Id,
  skuId: Id,
  imgUrl: '',
  sellPrice: 0,
  num: 1,
  /** The coupon covers them now. */
  choose: false,
  deliveryType: [0],
  actType: 0,
}
export interface CouponGoods extends Held<typeof couponGoods> {}

/** Goods that a coupon can't cover as they stand: an activity is in the way. */
const barredGoods = {
  ...couponGoods,
  prodId: Id,
  remark: '',
  /** 2 when nothing can be done about it. */
  unusableType: 0,
  actName: '',
  actPrice: 0,
  oriSellPrice: 0,
}
export interface BarredGoods extends Held<typeof barredGoods> {}

const cartCoupon = {
  couponId: Id,
  sendId: Id,
  ucId: Id,
  /** 0 while it can't be used. */
  usable: 0,
  /** 1 an amount off, 2 a share off. */
  type: 1,
  /** The amount or the share, as it is shown. */
  discount: '',
  name: '',
  require: '',
  validTime: '',
  remark: '',
  usableGoods: [couponGoods],
  unusableGoods: [barredGoods],
}
export interface CartCoupon extends Held<typeof cartCoupon> {}

/** With `keepOrder` 1 the coupons stay in their places. */
export const fetchCartCoupons = async (buySkuIds: Id[], keepOrder: 0 | 1) =>
  (await request('POST /api/shop/cartCouponList4', { holds: { coupons: [cartCoupon] }, data: { buySkuIds, keepOrder } })).coupons

export const fetchOfferedCoupons = async () => (await request('POST /api/market/coupon/getReceiveListV3', {
  holds: { list: [coupon] }, data: { couponTypes: [1, 2], pageSize: 60, page: 1 },
})).list
