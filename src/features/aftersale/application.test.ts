/*
 * Checks the rules behind the application form without mounting it: which dictionary of reasons
 * fits, how much may be asked for, and which goods can be chosen together.
 */
import { expect, test } from 'vitest'
import type { DetailGoods } from '@/features/orders'
import type { ReturnGoods } from '@/store/returnGoods'
import { asksForState, most, reasonKey, withinMost } from './application'
import { choose } from './choice'

const line = (fields: Partial<ReturnGoods>): ReturnGoods => ({ logo: '', name: '', skuName: '', actualAmt: 1250, ...fields })

// The columns are goods, applyType, stated arrival, whether to ask for it, and the dictionary. One
// unsent line is enough to make the whole choice count as unsent.
test.each<[Partial<ReturnGoods>[], number, string, boolean, string]>([
  [[{ status: 1 }], 1, '', false, 'ORDER_SERVICE_REASON_1'],
  [[{ status: 2 }], 1, '', true, 'ORDER_SERVICE_REASON_4'],
  [[{ status: 3 }, { status: 2 }], 1, '已收到货', true, 'ORDER_SERVICE_REASON_3'],
  [[{ status: 2 }], 2, '已收到货', false, 'ORDER_SERVICE_REASON_2'],
  [[{ status: 2 }, { status: 1 }], 1, '', false, 'ORDER_SERVICE_REASON_1'],
  // A row of the after-sale list: its own status says nothing about the goods.
  [[{ status: 4, prodStatus: 1 }], 1, '', false, 'ORDER_SERVICE_REASON_1'],
])('reasons fit what has become of the goods (%#)', (goods, applyType, state, asks, key) => {
  const lines = goods.map(line)
  expect([asksForState(lines, applyType), reasonKey(lines, applyType, state)]).toEqual([asks, key])
})

test('nobody asks for more than was paid', () => {
  expect(most([line({})], 500)).toBe(1750)
  const typed = (text: string) => withinMost(text, 1750)
  // Too much becomes the maximum, a third decimal is cut, and "1." stays so that typing can go on.
  // A lone "." fails the comparison with the limit and also becomes 17.5.
  expect(['20', '12', '17.5', '1.239', '', '1.', '.'].map(typed)).toEqual(['17.5', '12', '17.5', '1.23', '', '1.', '17.5'])
})

test('sent and unsent goods can\'t share a request', () => {
  // Ids 1 and 2 get the statuses 2 and 3, which are sent; ids 3 and 4 get 1, unsent.
  const goods = [1, 2, 3, 4].map(id => ({ id, status: id > 2 ? 1 : id + 1 }) as DetailGoods)
  expect(choose(goods, [], [1, 2])).toEqual({ chosen: [1, 2], isMixed: false })
  expect(choose(goods, [3], [3, 1])).toEqual({ chosen: [3], isMixed: true })
  expect(choose(goods, [1], [1, 3, 4])).toEqual({ chosen: [1], isMixed: true })
  expect(choose(goods, [1], [])).toEqual({ chosen: [], isMixed: false })
})
