// @vitest-environment node
import { expect, test } from 'vitest'
import { detail, goods } from './goods'
import { withReserved } from './offers'
import { packageRecord } from './packages'
import { lineOf, pointsFor } from './pricing'
import { campaigns } from './seed/campaigns'
import { special } from './seed/goods/special'

interface Shown { id: number, actList: { id: number, actType: number, status?: number }[], minPriceSku: Priced, actMinPriceSku?: Priced }
interface Priced { id: number, sellPrice: number, integral?: number }

test('whatever is bought costs what its page says', () => {
  const pages = [...goods, ...special].flatMap(item => [
    detail(item), ...Object.values(campaigns).map(make => ({ ...detail(item), ...withReserved(item, make().id) })),
  ]) as Shown[]
  for (const { actList: [offer], minPriceSku, actMinPriceSku } of pages) {
    const isOpen = offer?.status !== 0
    const shown = (isOpen && actMinPriceSku) || minPriceSku
    const lines = lineOf({ skuId: shown.id, num: 1, actList: offer && isOpen ? [{ actId: offer.id, actType: offer.actType }] : [] })
    expect({ id: shown.id, price: lines[0]!.price, points: pointsFor(lines) }).toEqual({ id: shown.id, price: shown.sellPrice, points: shown.integral ?? 0 })
  }
  for (const { prodId, actId, skuList } of packageRecord(602)!.actProdList) {
    const [{ id, sellPrice, actType }] = skuList as [typeof skuList[number]]
    expect({ prodId, price: lineOf({ skuId: id, num: 1, actList: [{ actId, actType }] })[0]!.price }).toEqual({ prodId, price: sellPrice })
  }
})
