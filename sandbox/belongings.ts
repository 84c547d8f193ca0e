import { moment } from './seed/activities'
import { coupons, type Coupon } from './seed/coupons'

/** A coupon that a member holds; `status` 0 is unused, 1 used, 2 out of date. */
export interface OwnCoupon extends Coupon { ucId: number, id: number, status: number, startTime: string, endTime: string }

/** What a member has at the shop and made of it. Amounts in cents. */
export interface Belongings {
  cart: { skuId: number, num: number, actId?: number }[]
  coupons: OwnCoupon[]
  /** Ids of goods: those that the member keeps, and those whose arrival they want to hear of. */
  favourites: number[]
  reminders: number[]
  /** Stored value, earnings, and the growth that decides the member level. */
  balance: number
  earnings: number
  growth: number
  points: { changeDesc: string, changeTime: string, changeAmt: number }[]
  /** Days, as `2026-04-01`, on which the member signed in. */
  signed: string[]
  signRemind: boolean
  likedPosts: number[]
  followed: string[]
  /** News that the member has opened. */
  readNotices: Set<string>
}

export const nothing = (): Belongings => ({
  cart: [], coupons: [], favourites: [], reminders: [], balance: 0, earnings: 0, growth: 0, points: [], signed: [], signRemind: false,
  likedPosts: [], followed: [], readNotices: new Set(),
})

export function takeCoupon({ coupons }: Belongings, coupon: Coupon): OwnCoupon {
  const start = Date.now() + (coupon.validityType === 1 ? 86_400_000 : 0)
  const ucId = coupon.sendId * 1000 + coupons.length
  const own = {
    ...coupon, ucId, id: ucId, status: 0,
    startTime: coupon.startTime ?? moment(start), endTime: coupon.endTime ?? moment(start + coupon.validityDay! * 86_400_000),
  }
  coupons.unshift(own)
  return own
}

export function earnPoints({ points }: Belongings, changeAmt: number, changeDesc: string) {
  points.unshift({ changeAmt, changeDesc, changeTime: moment(Date.now()) })
}

export const pointsOf = ({ points }: Belongings) => points.reduce((sum, { changeAmt }) => sum + changeAmt, 0)

/** Somebody who has been a member for a while. */
export function grown(): Belongings {
  const own = { ...nothing(), balance: 26800, earnings: 5860, growth: 1280, likedPosts: [3], followed: ['70001', '70004'] }
  for (const coupon of [coupons[0]!, coupons[3]!]) takeCoupon(own, coupon)
  earnPoints(own, 500, '注册有礼')
  earnPoints(own, 1680, '购物返积分')
  earnPoints(own, -300, '兑换优惠券')
  return own
}
