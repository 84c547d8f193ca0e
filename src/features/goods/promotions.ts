import { Id } from '@/lib/id'
import { hold, maybe } from '@/lib/shape'
import { promoted, type Goods, type Promotion } from './goods'

export const PROMOTION = { coupon: 6, gift: 12, points: 17, package: 18, freeShipping: 21 } as const

/** The goods of a package, or the gifts. */
export const goodsOf = ({ type, data }: Promotion) => type === PROMOTION.package || type === PROMOTION.gift ? hold(promoted, data) : []

/** The coupon that the merchant hands out with the goods. */
export const handedCoupon = ({ salePromotions }: Goods) =>
  hold({ couponSendId: maybe(Id), ucId: maybe(Id) }, salePromotions.find(({ type }) => type === PROMOTION.coupon)?.data)
