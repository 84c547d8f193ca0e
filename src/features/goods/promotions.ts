import type { Goods, PromotedGoods, Promotion } from './goods'

export const PROMOTION = { coupon: 6, gift: 12, points: 17, package: 18, freeShipping: 21 } as const

export const goodsOf = ({ type, data }: Promotion): PromotedGoods[] =>
  (type === PROMOTION.package || type === PROMOTION.gift) && Array.isArray(data) ? data : []

/** The coupon that the merchant hands out with the goods. */
export function handedCoupon(goods: Goods): { couponSendId?: number, ucId?: number } {
  const data = goods.salePromotions?.find(({ type }) => type === PROMOTION.coupon)?.data
  return data && !Array.isArray(data) ? data : {}
}
