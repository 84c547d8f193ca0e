import { handleDiscount } from '@/features/promotions'
import { addDays, formatDate, toDate } from '@/lib/date'
import { centToYuan } from '@/lib/money'
import { COUPON_TYPE, type Coupon } from './api'

/** What it is worth, with the signs around the number. */
export function faceValue({ type, amt, ratio }: Coupon): { before?: string, value: string, after?: string } {
  switch (type) {
    case COUPON_TYPE.reduction: return { before: '¥', value: centToYuan(amt) }
    case COUPON_TYPE.discount: return { value: handleDiscount(ratio), after: '折' }
    case COUPON_TYPE.postage: return { value: '包邮券' }
    default: return { value: '商品券' }
  }
}

/** The whole coupon in a few signs: 满99减20, 8.5折, 包邮券. */
export function inShort(coupon: Coupon) {
  const { value, after = '' } = faceValue(coupon)
  const least = coupon.require ? `满${centToYuan(coupon.require, { digits: 0 })}` : ''
  if (coupon.type === COUPON_TYPE.reduction) return `${least}减${value}`
  return coupon.type === COUPON_TYPE.discount ? `${least}${least && '打'}${value}${after}` : value
}

/** What it takes to use it, a line each. */
export const threshold = ({ require, limitSource }: Coupon) =>
  (require ? `满${centToYuan(require, { digits: 0 })}可用` : '无金额门槛') + (limitSource ? '\n仅App可用' : '')

/** It makes goods cheaper. */
export const takesOff = ({ type }: Pick<Coupon, 'type'>) => type <= COUPON_TYPE.discount

export function scope({ type, target, ratioMaxAmt, prodName }: Coupon) {
  if (!takesOff({ type })) return type === COUPON_TYPE.goods ? prodName : ''
  return `${target === 1 ? '全部' : '部分'}商品可用;${ratioMaxAmt ? `最多可优惠${centToYuan(ratioMaxAmt)}元;` : ''}`
}

const day = (time: Date | string) => formatDate(time, 'YYYY.MM.DD')

/** When it can be used, for who hasn't taken it yet. */
export function validity({ validityType, validityDay, startTime, endTime, beginTime }: Coupon, today = new Date()) {
  switch (validityType) {
    case 1: return `${day(addDays(today, 1))} ~ ${day(addDays(today, validityDay + 1))}`
    case 2: return `${day(startTime)} ~ ${day(endTime)}`
    case 3: return `${day(addDays(today, validityDay))}前`
    default: return `${beginTime} ~ ${endTime}`
  }
}

/** When a coupon that somebody holds can be used. */
export const ownValidity = ({ startTime, endTime }: Coupon) => `${day(startTime)}-${day(endTime)}`

export const isEarly = ({ startTime }: Pick<Coupon, 'startTime'>, now = Date.now()) => toDate(startTime).getTime() > now
