import { expect, test } from 'vitest'
import type { Wish } from './api'
import { answered } from './wishes'

const wish = (skuId: number, actId: number): Wish => ({ productId: 1, skuId, num: 1, actList: [{ actId, actType: 11 }] })

test('each line keeps the activities that it was put into the cart under, and a gift its own', () => {
  const wishes = [wish(1, 31), wish(2, 32), wish(1, 33)]
  const lines = [{ skuId: '1', isGive: 1 }, { skuId: '1' }, { skuId: '2', isGive: 0 }, { skuId: '1' }, { skuId: '9' }]
  const found = answered(lines, wishes)
  expect(lines.map(line => found.get(line)?.actList[0]!.actId)).toEqual([undefined, 31, 32, 33, undefined])
})
