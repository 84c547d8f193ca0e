import { ACTIVITY_TYPE } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { DELIVERY_TYPE } from '@/store/delivery'
import type { PreviewOrder } from '@/store/previewOrder'
import { has } from '@/tenant/template'
import { actIdOf, isVirtual, type Goods, type GoodsActivity, type Sku } from './goods'

/** What comes with a purchase from where the shopper began it. */
export interface Origin {
  /** The group to join. */
  groupId?: Id
  /** A live room. */
  roomId?: string
  /** The coupon that the merchant hands out with the goods. */
  couponSendId?: Id
  ucId?: Id
  /** Who led the shopper to the goods. */
  shareUserId?: string
}

interface Wanted {
  goods: Goods
  sku: Sku
  num: number
  min: number
  max: number
  activity?: GoodsActivity
  alone?: boolean
}

/** The activity that the order names. Who buys alone is in no group, and before 1.4 the gateway finds sales by itself. */
function soldUnder({ activity, alone }: Wanted) {
  const isAlone = alone && activity?.actType === ACTIVITY_TYPE.MAKE_GROUP
  const isFound = !has('gatewayActivity') && activity?.actType === ACTIVITY_TYPE.TIME_LIMITED
  return activity && !isAlone && !isFound ? [{ ...activity, actId: actIdOf(activity) }] : []
}

/** What the shopper wants, as the confirmation of the order takes it. */
export function orderOf(wanted: Wanted, { roomId = '', ...origin }: Origin): PreviewOrder {
  const { goods, sku, num, min, max, activity } = wanted
  const { deliverySet, isIntraCityDelivery, isSelfPick } = goods.delivery
  return {
    goods: [{
      prodId: goods.id, skuId: sku.id, actList: soldUnder(wanted), num, stepMin: min, stepMax: max,
      activeType: activity?.actType ?? 0, deliverySet, isIntraCityDelivery, isSelfPick, roomId,
    }],
    isCart: 0,
    ...origin,
    ...isVirtual(goods) && { deliveryType: DELIVERY_TYPE.virtual },
  }
}
