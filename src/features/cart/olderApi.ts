import type { ActivityRecord } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'
import { PAGED, type Paging } from '@/store/pages'

export interface OldSku {
  id: string
  prodId: Id
  num: number
  stock?: number
  sellPrice: number
  markingPrice?: number
  addCartPrice?: number
  addTime?: number
  prodName?: string
  skuName?: string
  url?: string
  /** Both are 1 while the goods are on sale. */
  status?: Id
  prodStatus?: Id
  customsAmt?: Id
  deliverySet?: Id
  isIntraCityDelivery?: Id
  isSelfPick?: Id
  isVipRatio?: Id
  isLimitBuy?: Id
  /** The activity that the goods were put into; -1 for none. */
  addActId?: Id
  actList?: { actId: Id, actType: Id, name?: string, actPrice?: Id }[]
}

/** The cart of templates before 1.4. */
export interface OldCart {
  skuList: OldSku[]
  actList: ActivityRecord[]
  couponList?: object[]
}

const read = ({ skuList, actList, ...rest }: Partial<OldCart>): OldCart => ({
  ...rest,
  skuList: (skuList ?? []).map(sku => ({ ...sku, id: String(sku.id) })),
  actList: actList ?? [],
})

export const cartAction = action<object, OldCart>('GET /api/shop/cartList3', { needsSeller: true, read })
export const listCartAction = action<Paging, OldCart>(
  'GET /api/shop/cartList/{page}/{pageSize}',
  { defaults: { ...PAGED, page: 0 }, read },
)

/** What the price calculation reads of a cart's line. */
interface CartLine {
  productId?: Id
  prodId?: Id
  skuId?: Id
  id?: Id
  num: number
  sellPrice: number
  isVipPrice?: boolean
  activity?: { id: Id, type: { rawType: number, couponSupported: boolean } }
}

const flag = (is = false) => is ? '1' : '0'

const calculated = ({ activity, num, sellPrice, isVipPrice, ...line }: CartLine) => ({
  isCoupon: flag(activity?.type.couponSupported ?? true),
  isVipRatio: flag(isVipPrice),
  amt: num * sellPrice,
  num,
  price: sellPrice,
  productId: line.productId ?? line.prodId,
  skuId: line.skuId ?? line.id,
  ...(activity && { actList: [{ actId: activity.id, actType: activity.type.rawType }] }),
})

export interface PricedGoods {
  skuId: Id
  num: number
  /** What all pieces cost, and what was taken off before. */
  amt: number
  discountAmt?: number
  couponAmt?: number
  insideAmt?: number
  /** The usual price of all pieces, and all that is taken off it. */
  markingPrice?: number
  disAllAmt?: number
  actIdSet?: Id[]
}

/** How the goods do in an activity: `isMeet` 0 is beyond a company's quota. */
export interface ActivityState {
  actId: Id
  isOk?: boolean | number
  isMeet?: Id
  meetAmt?: number
  disAmt?: number
  termValue?: number
  levelId?: number
  giftNum?: number
}

interface Prices { goods?: PricedGoods[], actList?: ActivityState[], insLimitAmt?: number, preferential?: object }

export const cartActCalcPriceAction = action<{ skuList?: CartLine[] }, Prices>(
  'POST /api/shop/calcPrice',
  { fill: ({ skuList = [] }) => ({ data: { calcList: skuList.map(calculated) } }) },
)
