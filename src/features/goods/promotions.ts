import { ACTIVITY_TYPE } from '@/features/activities'
import type { CouponGroup, Goods, GoodsCoupon, PromotedGoods, Promotion } from './goods'

export const PROMOTION = { coupon: 6, gift: 12, points: 17, package: 18, freeShipping: 21 } as const

/** What the shopper gets besides the price. Before 1.4 the gateway told it in several places. */
export function promotionsOf({ salePromotions, actList = [], freeShipping }: Goods): Promotion[] {
  if (salePromotions) return salePromotions
  return [
    ...actList.filter(({ actType }) => actType === ACTIVITY_TYPE.BUYOUT_PRICE).map(({ id, name, prodsList }) =>
      ({ type: PROMOTION.package, tag: '打包一口价', title: name, actId: id, data: prodsList })),
    ...freeShipping ? [{ type: PROMOTION.freeShipping, tag: '包邮', title: freeShipping.title, actId: freeShipping.actId }] : [],
  ]
}

export const goodsOf = ({ type, data }: Promotion): PromotedGoods[] =>
  (type === PROMOTION.package || type === PROMOTION.gift) && Array.isArray(data) ? data : []

/** The coupon that the merchant hands out with the goods. */
export function handedCoupon(goods: Goods): { couponSendId?: number, ucId?: number } {
  const data = goods.salePromotions?.find(({ type }) => type === PROMOTION.coupon)?.data
  return data && !Array.isArray(data) ? data : {}
}

/** The coupons that the shopper can take for the goods, in the merchant's groups. */
export function couponGroups({ couponList = [] }: Goods): CouponGroup[] {
  const groups = couponList.filter(entry => 'coupons' in entry)
  const single = couponList.filter((entry): entry is GoodsCoupon => !('coupons' in entry))
  return [...groups, ...single.length ? [{ tag: '领券', coupons: single }] : []]
}
