import { afterEach, expect, it } from 'vitest'
import { tenant } from '@/tenant/profile'
import { readGoods } from './goods'
import { currentActivity, priceUnder, skusUnder } from './prices'

afterEach(() => { tenant.profile.SOURCE_VERSION = '1.4.4' })

const list = (...types: number[]) => readGoods({ actList: types.map(actType => ({ id: actType + 100, actType })) }).actList

it('takes the activity that the gateway puts first', () => {
  expect(currentActivity({ actList: list(12, 2) })?.actType).toBe(12)
  expect(currentActivity({ actList: [] })).toBeUndefined()
})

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

it('prices goods under their activity, and as usual where it has no prices', () => {
  const sku = (sellPrice: number, actType?: number) => ({ id: sellPrice, sellPrice, actType })
  const goods = readGoods({ skuList: [sku(1000), sku(1200)], minPriceSku: sku(1000), actSkuList: [sku(700, 2), sku(900, 20)], actMinPriceSku: sku(700, 2) })
  const [sale] = list(2)
  expect(priceUnder(goods)).toMatchObject({ sellPrice: 1000, isFrom: true })
  expect(priceUnder(goods, sale)).toMatchObject({ sellPrice: 700, isFrom: false })
  expect(skusUnder({ ...goods, actSkuList: [], actMinPriceSku: undefined }, sale)).toHaveLength(2)
})
