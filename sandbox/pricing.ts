import type { Belongings, OwnCoupon } from './belongings'
import { withinPackage } from './packages'
import { activitiesOf, findSku, isGiftCard, ownOffer, POINTS, type Sku } from './goods'
import { chosenOffer, priceUnder, type OfferName } from './offers'
import type { Seed } from './seed/goods'
import { moment } from './time'

interface Under { actId?: number | string, actType?: number }

/** Something that is bought: a SKU, how often, and the activity it was chosen under. */
interface Want extends Under { skuId: number | string, num: number, actList?: Under[] }

/** A line of a purchase, with what one piece costs. Amounts in cents. */
export interface Line {
  item: Seed
  sku: Sku
  num: number
  price: number
  under?: OfferName
  /** Set for a price that the page of the goods or a package has promised; no coupon goes with it. */
  isPromised?: boolean
  /** Points that one piece costs besides. */
  points?: number
}

const GROUP = 3
/** Offers that count for those alone who name them: any few for one price, points, new shoppers. */
const ASKED_FOR = [18, POINTS, 20]
/** The shopper has given up every activity, for a coupon. */
const NONE = -1

/** What the goods cost in a package, or under an offer of their own that is meant. */
function promised(item: Seed, sku: Sku, actId: Under['actId']) {
  const own = ownOffer(item)
  const isMeant = own && (Number(actId) ? own.id === Number(actId) : !ASKED_FOR.includes(own.actType))
  const skus: { id: number, sellPrice: number, integral?: number }[] = withinPackage(item, actId).actSkuList ?? (isMeant ? own.skus : [])
  return skus.find(({ id }) => id === sku.id)
}

/** Goods are bought under one of their activities: the chosen one, else their own first one. */
export const lineOf = ({ skuId, num, actList, ...want }: Want): Line[] => {
  const found = findSku(skuId)
  if (!found) return []
  const { item, sku } = found
  const { actId, actType } = actList?.[0] ?? want
  const promise = promised(item, sku, actId)
  if (promise) return [{ item, sku, num: Number(num), price: promise.sellPrice, points: promise.integral, isPromised: true }]
  const [first] = activitiesOf(item).filter(name => name !== 'group')
  const chosen = Number(actId) === NONE ? undefined : chosenOffer(item, actId) ?? first
  const under = actType === GROUP ? 'group' : chosen
  return [{ item, sku, num: Number(num), under, price: priceUnder(item, sku, under) }]
}

/** What somebody asks for, as it stands in their cart. */
export const linesOf = ({ cart }: Belongings, wants: Want[]) =>
  wants.flatMap(want => lineOf({ ...cart.find(({ skuId }) => skuId === Number(want.skuId)), ...want }))

export const pointsFor = (lines: Line[]) => lines.reduce((sum, { points = 0, num }) => sum + points * num, 0)

export const totalOf = (lines: Line[]) => lines.reduce((sum, { price, num }) => sum + price * num, 0)

/** A line's share of what is taken off the price of several; the shares add up to the cent. */
export function shareIn(off: number, line: Line, lines: Line[]) {
  const offFirst = (count: number) => Math.round(off * totalOf(lines.slice(0, count)) / totalOf(lines))
  const place = lines.indexOf(line)
  return place < 0 ? 0 : offFirst(place + 1) - offFirst(place)
}

const FREE_POSTAGE = 9900

/** What points alone have paid for travels free. */
export const postage = (lines: Line[]) => totalOf(lines) >= FREE_POSTAGE || !totalOf(lines) ? 0 : 800

/** What is missing to free postage. */
export const toFreePostage = (lines: Line[]) => Math.max(0, FREE_POSTAGE - totalOf(lines))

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
export const usableCoupons = ({ coupons }: Belongings, lines: Line[]) => coupons
  .filter(({ status }) => !status)
  .map(coupon => ({ ...coupon, disAmt: couponOff(coupon, lines) }))
  .filter(({ disAmt }) => disAmt)
  .sort((a, b) => b.disAmt - a.disAmt)

export const postageCoupons = ({ coupons }: Belongings) => coupons.filter(({ type, status }) => type === 6 && !status)
