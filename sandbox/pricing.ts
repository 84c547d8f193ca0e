import { activitiesOf, findSku, ownOffer, POINTS } from './goods'
import { chosenOffer, priceUnder, progressOf, type Line } from './offers'
import { withinPackage } from './packages'
import type { Seed } from './seed/goods'
import type { Sku } from './skus'

interface Under { actId?: number | string, actType?: number }

/** Something that is bought: a SKU, how often, and the activity it was chosen under. */
interface Want extends Under { skuId: number | string, num: number, actList?: Under[] }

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
export const linesOf = ({ cart }: { cart: Want[] }, wants: Want[]) =>
  wants.flatMap(want => lineOf({ ...cart.find(({ skuId }) => skuId === Number(want.skuId)), ...want }))

export const pointsFor = (lines: Line[]) => lines.reduce((sum, { points = 0, num }) => sum + points * num, 0)

export const totalOf = (lines: Line[]) => lines.reduce((sum, { price, num }) => sum + price * num, 0)

/** A line's share of what is taken off the price of several; the shares add up to the cent. */
export function shareIn(off: number, line: Line, lines: Line[]) {
  const offFirst = (count: number) => Math.round(off * totalOf(lines.slice(0, count)) / totalOf(lines))
  const place = lines.indexOf(line)
  return place < 0 ? 0 : offFirst(place + 1) - offFirst(place)
}

/** What the offer that a line stands under takes off it. */
export function shareOf(line: Line, lines: Line[]) {
  const offer = progressOf(lines).find(({ lines }) => lines.includes(line))
  return offer ? shareIn(offer.off, line, offer.lines) : 0
}

const FREE_POSTAGE = 9900

/** What points alone have paid for travels free. */
export const postage = (lines: Line[]) => totalOf(lines) >= FREE_POSTAGE || !totalOf(lines) ? 0 : 800

/** What is missing to free postage. */
export const toFreePostage = (lines: Line[]) => Math.max(0, FREE_POSTAGE - totalOf(lines))
