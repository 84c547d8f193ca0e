import type { Coupon } from '@/features/coupons'
import type { ActivityGift } from '@/features/promotions'
import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { getStatisticsDate } from '@/statistics'
import { has } from '@/tenant/template'

/** An offer that goods can be bought under. Amounts are in cents, here and in all that follows. */
export interface Promotion {
  actId: Id
  actType: number
  name: string
  /** Whether coupons go with it, as the price calculation wants to hear it. */
  isCoupon?: string
  choose?: boolean
  sellPrice?: number
}

export interface CartRow {
  /** The SKU, by which calls name the row. */
  id: Id
  /** By this one reductions name it. */
  skuId?: Id
  prodId: Id
  prodName: string
  url: string
  skuName?: string
  sellPrice: number
  /** The price when the goods came into the cart. */
  addCartPrice?: number
  num: number
  stock: number
  /** The most pieces that the activity allows, where the phone has to see to it. */
  limit?: number
  /** Codes of the ways in which the goods can reach the shopper. */
  deliveryType?: number[]
  /** The activity under which they came into the cart. */
  addActType?: number
  addActId?: Id
  /** 1 nearly gone, 2 off the shelf, 3 sold out. */
  prodStatus?: number
  customsAmt?: number
  saleList?: Promotion[]
  actTypeName?: string[]
  isVipRatio?: Id
}

export interface CartGroup {
  /** `isLive` is a sale in a live room, which has no page of its own. */
  tag?: { label?: string, title?: string, actId?: Id, isLive?: boolean }
  groupTip?: string
  goods: CartRow[]
}

/** A line of the sum, and what made it. */
export interface PriceItem {
  /** 2 is all that is taken off, 3 what remains to pay. */
  type: number
  actLabel: string
  actReduceAmt: number
  detail?: { actTitle: string, actReduceAmt: number, remark?: string, skuIds?: Id[] }
}

export interface CartPrices {
  /** Free postage: `pass` 0 while something is missing to it. */
  preferential?: { title?: string, pass?: number, tempId?: Id, detail?: string }
  couponSendId?: number
  ucId?: number
  /** What each row costs after all discounts. */
  goods?: { skuId: Id, amt: number, num: number, actIdSet?: Id[] }[]
  /** How far each activity's goods have come, and what they get for it before 1.4. */
  actList?: { actId: Id, groupTip?: string, gift?: ActivityGift }[]
  /** What buying for a company saves, or by how much it is beyond the quota, before 1.4. */
  companyTip?: string
  /** What the goods come to on the way to free postage, before 1.4. */
  towardsPostage?: number
  helpActList?: PriceItem[]
}

export const getCartList = () => oldRequest<{ skuList?: CartGroup[], couponNumber?: number }>('GET /api/shop/cartList4')

export const calcPrice = (calcList: object[]) => oldRequest<CartPrices>('POST /api/shop/calcPrice4', { data: { calcList } })

export const cartOperation = (id: Id, num: number) => oldRequest('PUT /api/shop/cartOperation/{num}/{id}', { params: { num, id } })

export const delCartOperation = (ids: Id[]) => oldRequest('DELETE /api/shop/cartOperation/{ids}', { params: { ids: ids.join() } })

interface Addition { num: number, skuId: Id, productId: Id, actId: Id, actType?: number, amt?: number }

/** `amt` is the price of one piece. */
export const addToCart = (goods: Addition) => oldRequest('POST /api/shop/addCartCheck', { data: { ...goods, ...getStatisticsDate() } })

/** Moves a row to another promotion; its quantity stays. */
export const changePromotion = ({ actType = 0, ...row }: Omit<Addition, 'num'>) =>
  addToCart({ num: 0, ...row, ...has('cartActType') && { actType } })

/** Goods of the cart, as a coupon sees them. */
export interface CouponGoods {
  id: Id
  skuId: Id
  imgUrl: string
  sellPrice: number
  num: number
  /** The coupon covers them now. */
  choose: boolean
  deliveryType?: number[]
  actType?: number
}

/** Goods that a coupon can't cover as they stand: an activity is in the way. */
export interface BarredGoods extends CouponGoods {
  prodId: Id
  remark: string
  /** 2 when nothing can be done about it. */
  unusableType?: number
  actName: string
  actPrice: number
  oriSellPrice: number
}

export interface CartCoupon {
  couponId: Id
  sendId?: Id
  ucId?: Id
  /** 0 while it can't be used. */
  usable: number
  /** 1 an amount off, 2 a share off. */
  type: number
  /** The amount or the share, as it is shown. */
  discount: string
  name: string
  require: string
  validTime: string
  remark?: string
  usableGoods?: CouponGoods[]
  unusableGoods?: BarredGoods[]
}

/** With `keepOrder` 1 the coupons stay in their places. */
export async function getCartCouponList(buySkuIds: Id[], keepOrder: 0 | 1) {
  const { coupons } = await oldRequest<{ coupons?: CartCoupon[] }>('POST /api/shop/cartCouponList4', { data: { buySkuIds, keepOrder } })
  return coupons ?? []
}

export async function getReceiveList() {
  const { list } = await oldRequest<{ list?: Coupon[] }>('POST /api/market/coupon/getReceiveListV3', { data: { couponTypes: [1, 2], pageSize: 60, page: 1 } })
  return list ?? []
}
