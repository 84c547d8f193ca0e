import { MEMBERS, request } from '@/gateway'
import { Id } from '@/lib/id'
import { asIs, type Held } from '@/lib/shape'
import { prices } from '../api'

const sku = {
  id: Id,
  prodId: Id,
  num: 0,
  stock: 0,
  sellPrice: 0,
  markingPrice: 0,
  addCartPrice: 0,
  addTime: 0,
  prodName: '',
  skuName: '',
  url: '',
  /** Both are 1 while the goods are on sale. */
  status: 0,
  prodStatus: 0,
  customsAmt: 0,
  deliverySet: 0,
  isIntraCityDelivery: 0,
  isSelfPick: 0,
  isVipRatio: 0,
  isLimitBuy: 0,
  /** The activity that the goods were put into; -1 for none. */
  addActId: Id,
  actList: [{ actId: Id, actType: 0, name: '', actPrice: 0 }],
}
export interface Sku extends Held<typeof sku> {}

const cart = { skuList: [sku], actList: [asIs] }

export const fetchContents = () => request('GET /api/shop/cartList3', { ...MEMBERS, needsSeller: true, holds: cart })

/** The same, page by page from 0 on. */
export const fetchContentsPage = (page = 0, pageSize = 10) =>
  request('GET /api/shop/cartList/{page}/{pageSize}', { ...MEMBERS, holds: cart, params: { page, pageSize } })

/** What the price calculation reads of a row. */
interface Line {
  prodId: Id
  id: Id
  num: number
  sellPrice: number
  isVipRatio: number
  activity?: { id: Id, type: { code: number, takesCoupons: boolean } }
}

const flag = (is: boolean) => is ? '1' : '0'

const question = ({ id, prodId, num, sellPrice, isVipRatio, activity }: Line) => ({
  isCoupon: flag(activity?.type.takesCoupons ?? true),
  isVipRatio: flag(!!isVipRatio),
  amt: num * sellPrice,
  num,
  price: sellPrice,
  productId: prodId,
  skuId: id,
  ...activity && { actList: [{ actId: activity.id, actType: activity.type.code }] },
})

const pricedGoods = {
  skuId: Id,
  num: 1,
  /** What all pieces cost, and what was taken off before. */
  amt: 0,
  discountAmt: 0,
  couponAmt: 0,
  insideAmt: 0,
  /** The usual price of all pieces, and all that is taken off it. */
  markingPrice: 0,
  disAllAmt: 0,
  actIdSet: [Id],
}
export interface PricedGoods extends Held<typeof pricedGoods> {}

const activityState = {
  actId: Id,
  isOk: false,
  /** 0 is beyond a company's quota. */
  isMeet: 1,
  meetAmt: 0,
  disAmt: 0,
  termValue: 0,
  levelId: Id,
  giftNum: 1,
}
/** How the goods do in an activity. */
export interface ActivityState extends Held<typeof activityState> {}

export const calcPrices = (lines: Line[]) => request('POST /api/shop/calcPrice', {
  ...MEMBERS,
  holds: { goods: [pricedGoods], actList: [activityState], insLimitAmt: 0, preferential: prices.preferential },
  data: { calcList: lines.map(question) },
})
