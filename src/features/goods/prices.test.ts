/*
 * Checks which activity goods are sold under and what they then cost. The first tests cover the
 * choice, which newer templates leave to the gateway and older ones make from the list and what
 * the shopper came for. The last covers prices, with activity prices of two kinds mixed in one
 * list.
 */
import { afterEach, expect, it } from 'vitest'
import { tenant } from '@/tenant/profile'
import { readGoods } from './goods'
import { currentActivity, priceUnder, skusUnder } from './prices'

// The template version is shared state, so a test that lowers it would change the rules for those
// after it.
afterEach(() => { tenant.profile.SOURCE_VERSION = '1.4.4' })

/**
 * Ids are the type plus 100, so an `actId` of 118 asks for the activity of type 18.
 */
const list = (...types: number[]) => readGoods({ actList: types.map(actType => ({ id: actType + 100, actType })) }).actList

it('takes the activity that the gateway puts first', () => {
  expect(currentActivity({ actList: list(12, 2) })?.actType).toBe(12)
  expect(currentActivity({ actList: [] })).toBeUndefined()
})

// Without a sale or a group the last fitting activity wins, so 11 and 12 give 12. Points count by
// themselves only when they stand alone. Asking for 120 still gives 11, because type 20 also needs
// `isCanJoin`, which the list doesn't set.
it.each([
  [[11, 12], {}, 12],
  [[11, 2, 12], {}, 2],
  [[17], {}, 17],
  [[17, 11], {}, 11],
  [[13], {}, undefined],
  [[11, 18], { actId: 118 }, 18],
  [[11, 20], { actId: 120 }, 11],
  [[2, 17], { byPoints: true }, 17],
  [[2], { byPoints: true }, 2],
])('picks of %j for %j by itself in older templates', (types, entry, expected) => {
  tenant.profile.SOURCE_VERSION = '1.2.8'
  expect(currentActivity({ actList: list(...types) }, entry)?.actType).toBe(expected)
})

it('prices goods under their activity, though they may be cheaper under another, and as usual where it has no prices', () => {
  const sku = (sellPrice: number, actType?: number) => ({ id: sellPrice, sellPrice, actType })
  const own = { skuList: [sku(10000), sku(12000)], minPriceSku: sku(10000) }
  const toPoints = { ...sku(990, 17), integral: 1200 }
  const goods = readGoods({ ...own, actSkuList: [toPoints, sku(9000, 2), sku(8000, 2)], actMinPriceSku: toPoints })
  const [sale, points, reduction] = list(2, 17, 11)
  expect(priceUnder(goods)).toMatchObject({ sellPrice: 10000, isFrom: true })
  // The gateway's cheapest choice belongs to points, so the sale takes the lower of its own 9000
  // and 8000, and no points slip in.
  expect(priceUnder(goods, sale)).toMatchObject({ sellPrice: 8000, integral: undefined, isFrom: true })
  expect(priceUnder(goods, points)).toMatchObject({ sellPrice: 990, integral: 1200, isFrom: false })
  expect(priceUnder(goods, reduction)).toMatchObject({ sellPrice: 10000, isFrom: true })
  expect([sale, reduction].map(activity => skusUnder(goods, activity).map(({ sellPrice }) => sellPrice))).toEqual([[9000, 8000], [10000, 12000]])
  // A price without `actType` stands under any activity, so 7000 applies to the sale.
  expect(priceUnder(readGoods({ ...own, actSkuList: [sku(7000)], actMinPriceSku: sku(7000) }), sale).sellPrice).toBe(7000)
})
