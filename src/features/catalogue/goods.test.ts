/*
 * Checks the rules by which lists show goods, and the address that opening them leads to.
 * Navigation is replaced, so an opened page is read from the arguments of `jumpTo`. The last test
 * sets the template version in `tenant.profile`; those before it run with the version already
 * there.
 */
import { expect, test, vi } from 'vitest'
import { jumpTo } from '@/navigation'
import { tenant } from '@/tenant/profile'
import { canGoToCart, isSoldOut, openGoods, showsMarketPrice, soldCount } from './goods'
import { goodsRecord, type GoodsRecord } from './record'

// `makeQuery` stays real, as the expected addresses hold the query it builds.
vi.mock('@/navigation', async original => ({ ...await original<object>(), jumpTo: vi.fn() }))
vi.mock('@/gateway/ahead', () => ({ sendAhead: vi.fn() }))

const goods = (fields: Partial<GoodsRecord>): GoodsRecord => ({ prodId: 1, name: '', img: '', sellPrice: 100, actTagList: [], ...fields })
const tags = (...types: number[]) => ({ actTagList: types.map(type => ({ id: type, type, name: '' })) })

// `prodType` 2 is refused under any template, activity types 3 and 20 only where `listedActivity`
// holds.
test.each([
  [{}, true],
  [{ prodType: 2 }, false],
  [{ actType: 3 }, false],
  [{ actType: 20 }, false],
  [{ actType: 2 }, true],
])('goods with %o can go to the cart from a list: %s', (fields, expected) => {
  expect(canGoToCart(goods(fields))).toBe(expected)
})

// Either sign is enough: stock 0 outweighs `isSellOut: false`, and `isSellOut: true` outweighs a
// stock of 3.
test.each([
  [{}, false],
  [{ stock: 3 }, false],
  [{ stock: 0, isSellOut: false }, true],
  [{ stock: 3, isSellOut: true }, true],
])('goods with %o are sold out: %s', (fields, expected) => {
  expect(isSoldOut(goods(fields))).toBe(expected)
})

// One tag besides 11 and 12 brings the market price back.
test.each([
  [{}, true],
  [tags(), true],
  [tags(11, 12), false],
  [tags(11, 2), true],
])('goods with %o show their market price: %s', (fields, expected) => {
  expect(showsMarketPrice(goods(fields))).toBe(expected)
})

// Cut, not rounded: 19,990 gives 19 thousands, so 1.9万 and not 2万.
test.each([[980, '980'], [10_000, '1万'], [19_990, '1.9万']])('%i sold reads %s', (count, text) => {
  expect(soldCount(count)).toBe(text)
})

// The whole list of calls is compared, so `openGoods({})` must add none.
test('goods open by the name that their list has for them; a place where the merchant chose none stays shut', () => {
  openGoods(goodsRecord({ id: '5' })!)
  openGoods({})
  expect(vi.mocked(jumpTo).mock.calls).toEqual([['/pages/goods/goods-detail?id=5&actId=']])
})

test.each([
  ['1.2.8', { actId: 7 }, 'id=6&actId=7'],
  ['1.3.5', { cardType: -1 }, 'id=6&actId=&isFromnItegral=true'],
  ['1.4.4', { cardType: -1 }, 'id=6&actId='],
] as const)('in template %s goods with %s open with %s', (version, goods, query) => {
  // `openGoods` asks `has` anew on each call, so this takes effect at once. It isn't set back:
  // tests added below would see the last version.
  tenant.profile.SOURCE_VERSION = version
  openGoods({ prodId: 6, ...goods })
  expect(vi.mocked(jumpTo)).toHaveBeenLastCalledWith(`/pages/goods/goods-detail?${query}`)
})
