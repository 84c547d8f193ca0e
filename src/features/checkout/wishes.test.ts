/*
 * Checks how order lines are matched with wishes by SKU, for repeated SKUs, gifts and split lines.
 */
import { expect, test } from 'vitest'
import { answered } from './wishes'

test('each line keeps the activities that it was put into the cart under, and a gift its own', () => {
  // Wishes for SKU 1 are used up in order: the gift is passed over, then 31 and 33 go to the next
  // two lines.
  const wishes = [{ skuId: 1, actId: 31 }, { skuId: 2, actId: 32 }, { skuId: 1, actId: 33 }]
  const lines = [{ skuId: 1, isGive: 1 }, { skuId: 1 }, { skuId: 2, isGive: 0 }, { skuId: 1 }, { skuId: 9 }]
  const found = answered(lines, wishes)
  expect(lines.map(line => found.get(line)?.actId)).toEqual([undefined, 31, 32, 33, undefined])
})

test('what is wanted once may come in two lines, at the sale\'s price and the usual one', () => {
  const wish = { skuId: 1 }
  const lines = [{ skuId: 1, num: 2 }, { skuId: 1, num: 1 }]
  expect([...answered(lines, [wish]).values()]).toEqual([wish, wish])
})
