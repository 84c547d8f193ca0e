// @vitest-environment node
import { expect, test } from 'vitest'
import { card, detail, goods, POINTS } from './goods'
import { offers, withOffer } from './offers'
import { packageRecord } from './packages'
import { lineOf, pointsFor } from './pricing'
import { special } from './seed/goods/special'

interface Shown { id: number, inList: number, actList: { id: number, actType: number, status?: number }[], minPriceSku: Priced, actMinPriceSku?: Priced }
const GROUP = 3
interface Priced { id: number, sellPrice: number, integral?: number }

test('whatever is bought costs what its page and the list before it say', () => {
  // Each of the goods is taken once without an offer and once with every offer's id; withOffer
  // adds nothing where the id doesn't apply, which leaves the plain page.
  const pages = [...goods, ...special].flatMap(item => [undefined, ...Object.values(offers).map(make => make().id)].map(actId => ({
    ...detail(item), ...withOffer(item, actId), inList: { ...card(item), ...withOffer(item, actId) }.sellPrice,
  }))) as Shown[]
  for (const { inList, actList: [offer], minPriceSku, actMinPriceSku } of pages) {
    // Only status 0 closes an offer; a missing offer or status counts as open.
    const isOpen = offer?.status !== 0
    const shown = (isOpen && actMinPriceSku) || minPriceSku
    // A closed offer is left out of the purchase, just as its price is passed over above.
    const lines = lineOf({ skuId: shown.id, num: 1, actList: offer && isOpen ? [{ actId: offer.id, actType: offer.actType }] : [] })
    expect({ id: shown.id, price: lines[0]!.price, points: pointsFor(lines) }).toEqual({ id: shown.id, price: shown.sellPrice, points: shown.integral ?? 0 })
    // Lists name the price for one shopper, and that in money.
    if (offer?.actType !== GROUP && offer?.actType !== POINTS) expect({ id: shown.id, price: inList }).toEqual({ id: shown.id, price: shown.sellPrice })
  }
  // Goods 6001 are in package 601 too, at 0.88 instead of 0.9, so this also proves that actId
  // picks the right package.
  for (const { prodId, actId, skuList } of packageRecord(602)!.actProdList) {
    const [{ id, sellPrice, actType }] = skuList as [typeof skuList[number]]
    expect({ prodId, price: lineOf({ skuId: id, num: 1, actList: [{ actId, actType }] })[0]!.price }).toEqual({ prodId, price: sellPrice })
  }
})
