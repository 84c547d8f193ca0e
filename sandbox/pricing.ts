import type { Belongings, OwnCoupon } from './belongings'
import { activitiesOf, findSku, offered, type Sku } from './goods'
import { REDUCTION } from './seed/activities'
import type { Seed } from './seed/goods'

/** Something that is bought: a SKU, how often, and the activity it was chosen under. */
export interface Want { skuId: number | string, num: number, actType?: number }

/** A line of a purchase, with what one piece costs. Amounts in cents. */
export interface Line { item: Seed, sku: Sku, num: number, price: number }

const GROUP = 3

export const lineOf = ({ skuId, num, actType }: Want): Line[] => {
  const found = findSku(skuId)
  if (!found) return []
  const { item, sku } = found
  return [{ item, sku, num: Number(num), price: offered(item, sku, actType === GROUP ? item.group : item.sale) }]
}

export const totalOf = (lines: Line[]) => lines.reduce((sum, { price, num }) => sum + price * num, 0)

const FREE_POSTAGE = 9900

export const postage = (lines: Line[]) => totalOf(lines) >= FREE_POSTAGE ? 0 : 800

/** What is missing to free postage. */
export const toFreePostage = (lines: Line[]) => Math.max(0, FREE_POSTAGE - totalOf(lines))

/** The full reduction of the lines that take part in it, and what the next one still needs. */
export function reductionOf(lines: Line[]) {
  const sum = totalOf(lines.filter(({ item }) => activitiesOf(item).includes('reduction')))
  return { off: sum >= REDUCTION.term ? REDUCTION.dis : 0, missing: Math.max(0, REDUCTION.term - sum) }
}

/** The lines that a coupon is for. */
export const coveredBy = ({ category, clickValue }: OwnCoupon, lines: Line[]) => lines.filter(({ item }) =>
  (!category || Math.floor(item.category / 100) === category) && (!clickValue || item.id === clickValue))

/** What a coupon takes off, 0 when it can't be used. */
export function couponOff(coupon: OwnCoupon, lines: Line[]) {
  const covered = coveredBy(coupon, lines)
  const sum = totalOf(covered)
  if (!sum || sum < coupon.require || coupon.type === 6) return 0
  if (coupon.type === 5) return covered[0]!.price
  return coupon.type === 2 ? Math.min(Math.round(sum * coupon.ratio!), coupon.ratioMaxAmt ?? sum) : Math.min(coupon.amt!, sum)
}

/** The member's coupons that take something off, the best first, each with its amount. */
export const usableCoupons = ({ coupons }: Belongings, lines: Line[]) => coupons
  .filter(({ status }) => !status)
  .map(coupon => ({ ...coupon, disAmt: couponOff(coupon, lines) }))
  .filter(({ disAmt }) => disAmt)
  .sort((a, b) => b.disAmt - a.disAmt)

export const postageCoupons = ({ coupons }: Belongings) => coupons.filter(({ type, status }) => type === 6 && !status)
