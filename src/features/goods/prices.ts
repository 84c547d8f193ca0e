import { ACTIVITY_TYPE } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import { has } from '@/tenant/template'
import type { Goods, GoodsActivity, Sku } from './goods'

const { TIME_LIMITED, MAKE_GROUP, POINTS, INTERNAL, BUYOUT_PRICE, NEW_USER } = ACTIVITY_TYPE

/** Kinds that only count when the shopper comes for them; 19 and 21 have no name. */
const ASKED_FOR: number[] = [INTERNAL, BUYOUT_PRICE, 19, NEW_USER, 21]

interface CameFor { actId?: Id, byPoints?: boolean }

/** The activity that the goods are shown and sold under. The gateway puts it first; before 1.4 the phone picks it, by what the shopper came for. */
export function currentActivity({ actList }: Pick<Goods, 'actList'>, { actId, byPoints }: CameFor = {}): GoodsActivity | undefined {
  if (has('gatewayActivity')) return actList[0]
  const asked = byPoints
    ? actList.findLast(({ actType }) => actType === POINTS)
    : actId && actList.findLast(({ id, actType, isCanJoin }) => id === actId && (actType !== NEW_USER || isCanJoin))
  return asked
    || actList.find(({ actType }) => actType === TIME_LIMITED || actType === MAKE_GROUP)
    || actList.findLast(({ actType }) => !ASKED_FOR.includes(actType) && (actType !== POINTS || actList.length === 1))
}

/** Whether a price is the activity's own. One that names no activity stands under any. */
const isOf = ({ actType: own }: GoodsActivity, { actType = own }: Sku) => actType === own

/** The choices at the activity's prices, or at the goods' own where it has none. */
export function skusUnder({ skuList, actSkuList }: Goods, activity?: GoodsActivity): Sku[] {
  const skus = activity ? actSkuList.filter(sku => isOf(activity, sku)) : []
  return skus.length ? skus : skuList
}

/** What a shopper reads first: the cheapest choice, and whether others cost more. */
export interface Price extends Pick<Sku, 'sellPrice' | 'markingPrice' | 'sellPriceOld' | 'integralPrice' | 'integral'> {
  isFrom: boolean
}

/** The cheapest choice. The one that the gateway names for all activities may belong to another than this. */
function cheapest(goods: Goods, activity?: GoodsActivity): Sku | undefined {
  const { skuList, minPriceSku, actMinPriceSku } = goods
  if (activity && actMinPriceSku && isOf(activity, actMinPriceSku)) return actMinPriceSku
  const skus = skusUnder(goods, activity)
  return skus === skuList ? minPriceSku : skus.reduce((least, sku) => sku.sellPrice < least.sellPrice ? sku : least)
}

export function priceUnder(goods: Goods, activity?: GoodsActivity): Price {
  const { sellPrice = 0, markingPrice, sellPriceOld, integralPrice, integral } = cheapest(goods, activity) ?? {}
  const isFrom = has('startingPrices') && skusUnder(goods, activity).some(sku => sku.sellPrice > sellPrice)
  return { sellPrice, markingPrice, sellPriceOld, integralPrice, integral, isFrom }
}

/** What goods for points cost: 500积分, or 10+500积分 with ten yuan besides. */
export const pointsText = ({ integralPrice, integral = 0 }: Pick<Sku, 'integralPrice' | 'integral'>) =>
  `${integralPrice ? `${centToYuan(integralPrice)}+` : ''}${integral}积分`

/** Whether the goods can be bought now; a group needs enough for all its members. */
export const isInStock = ({ stock }: Pick<Goods, 'stock'>, activity?: GoodsActivity) =>
  stock >= (activity?.actType === MAKE_GROUP ? activity.act3Vo.groupNum || 1 : 1)
