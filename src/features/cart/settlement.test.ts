/*
 * Checks which goods may share an order, first by the bare rule and then by what remains of a
 * mixed selection. `settleable` gives up rows from the front, while `settle` builds on the first
 * row that can be ordered.
 */
import { expect, test } from 'vitest'
import type { CartRow } from './api'
import { settle } from './older/choice'
import { settleable, settlementProblem } from './settlement'

/**
 * More than one number means that the goods can be had in any of these ways.
 */
const by = (...deliveryType: number[]) => ({ deliveryType, addActType: 0 })
const PICK_UP = by(1)
const COURIER = by(2)
const EXPRESS = by(3)
const EITHER = by(3, 1)
const COMPANY = { ...EXPRESS, addActType: 13 }

test.each([
  ['the same way', [EXPRESS, EXPRESS, by(4)], undefined],
  ['fetched and brought within the city', [PICK_UP, COURIER], undefined],
  ['sent and fetched', [EXPRESS, PICK_UP], '上门自提'],
  ['a way that both have', [EITHER, PICK_UP], undefined],
  ['no way that all have', [EITHER, PICK_UP, EXPRESS], '上门自提'],
  ['companies among themselves', [COMPANY, COMPANY], undefined],
  ['a company with others', [COMPANY, EXPRESS], '企业购'],
])('%s', (_, goods, problem) => {
  const found = settlementProblem(goods)
  if (problem) expect(found).toContain(problem)
  else expect(found).toBeUndefined()
})

test('of a selection that no longer goes together the later rows stay, without what is sold out', () => {
  const row = (id: number, fields: Partial<CartRow>) => ({ id, ...fields }) as CartRow
  // Row 3 is sold out and goes first. Rows 1, 2 and 4 still clash, so row 1 gives way, and 2 and 4
  // are both fetched or brought.
  const kept = settleable([row(1, EXPRESS), row(2, PICK_UP), row(3, { ...PICK_UP, prodStatus: 3 }), row(4, COURIER)])
  expect(kept.map(({ id }) => id)).toEqual([2, 4])
})

test('before 1.4 what goes with the first row stays, and nothing of which there is too little', () => {
  const row = (id: number, fields: Partial<CartRow>) => ({ id, ...fields }) as CartRow
  // Row 1 lacks stock and is gone before rows are compared, so row 2 sets the way: 3 is refused
  // and 4 joins.
  const { kept, problem } = settle([row(1, { ...PICK_UP, prodName: '茶', num: 5, stock: 3 }), row(2, EXPRESS), row(3, PICK_UP), row(4, EXPRESS)])
  expect(kept.map(({ id }) => id)).toEqual([2, 4])
  expect(problem).toBe('[茶]商品库存不足')
})
