import { isGiftCard } from './goods'
import type { Line } from './offers'
import { totalOf } from './pricing'
import type { Coupon } from './seed/coupons'
import { DAY, dayOf, moment } from './time'

/** A coupon that a member holds; `status` 0 is unused, 1 used, 2 out of date. */
export interface OwnCoupon extends Coupon {
  ucId: number
  id: number
  status: number
  startTime: string
  endTime: string
  /** The member knows that they have it. */
  isKnown?: boolean
}

interface Holder { coupons: OwnCoupon[] }

export function takeCoupon({ coupons }: Holder, coupon: Coupon): OwnCoupon {
  const start = Date.now() + (coupon.validityType === 1 ? DAY : 0)
  const ucId = coupon.sendId * 1000 + coupons.length
  const own = {
    ...coupon, ucId, id: ucId, status: 0,
    startTime: coupon.startTime ?? `${dayOf(start)} 00:00:00`, endTime: coupon.endTime ?? `${dayOf(start + coupon.validityDay! * DAY)} 23:59:59`,
  }
  coupons.unshift(own)
  return own
}

/** The lines that a coupon is for, and those of them that a sale keeps from it. */
const meantBy = ({ category, clickValue }: OwnCoupon, lines: Line[]) => lines.filter(({ item, isPromised }) => !isPromised && !isGiftCard({ item })
  && (!category || Math.floor(item.category / 100) === category) && (!clickValue || item.id === clickValue))
export const barredFrom = (coupon: OwnCoupon, lines: Line[]) => meantBy(coupon, lines).filter(({ under }) => coupon.notOnSale && under === 'sale')
export const coveredBy = (coupon: OwnCoupon, lines: Line[]) => meantBy(coupon, lines).filter(({ under }) => !coupon.notOnSale || under !== 'sale')

/** What a coupon takes off, 0 when it can't be used. */
export function couponOff(coupon: OwnCoupon, lines: Line[]) {
  const covered = coveredBy(coupon, lines)
  const sum = totalOf(covered)
  const now = moment(Date.now())
  if (!sum || sum < coupon.require || coupon.type === 6 || now < coupon.startTime || now > coupon.endTime) return 0
  if (coupon.type === 5) return covered[0]!.price
  return coupon.type === 2 ? Math.min(Math.round(sum * coupon.ratio!), coupon.ratioMaxAmt ?? sum) : Math.min(coupon.amt!, sum)
}

/** The member's coupons that take something off, the best first, each with its amount. */
export const usableCoupons = ({ coupons }: Holder, lines: Line[]) => coupons
  .filter(({ status }) => !status)
  .map(coupon => ({ ...coupon, disAmt: couponOff(coupon, lines) }))
  .filter(({ disAmt }) => disAmt)
  .sort((a, b) => b.disAmt - a.disAmt)

export const postageCoupons = ({ coupons }: Holder) => coupons.filter(({ type, status }) => type === 6 && !status)
