/*
 * Checks which range a shopper is told of when couriers can't bring an order, and how delivery
 * hours are worded and marked full.
 */
import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import type { Address } from './addresses'
import { shipment } from './api'
import { rangeProblem, slotChoices } from './delivery'

const HANGZHOU = hold(shipment, { intraCityName: '330100', intraCityCode: { name: '杭州市' } })
/**
 * `hold` turns the number into text, which the strict comparison with the address's city needs.
 */
const SUZHOU = hold(shipment, { intraCityName: 320500, intraProvinceCode: { name: '江苏省' } })

// The range named is the last one known up to the first shipment that fails: Hangzhou passes,
// Suzhou fails, so 江苏省 is told. Without an address the city is empty and matches neither.
test.each([
  ['the same city', [HANGZHOU], 330100, undefined],
  ['another city', [HANGZHOU], 320500, '同城配送范围仅支持杭州市'],
  ['one of two shipments', [HANGZHOU, SUZHOU], 330100, '同城配送范围仅支持江苏省'],
  ['no address yet', [HANGZHOU], undefined, '同城配送范围仅支持杭州市'],
  ['no range at all', [{ ...SUZHOU, intraProvinceCode: {} }], 330100, '没有可用的配送方式，请联系客服解决'],
])('couriers and %s', (_, orders, areaCode2, problem) => {
  expect(rangeProblem(orders, areaCode2 ? { areaCode2 } as Address : undefined)).toBe(problem)
})

test('hours read like dates, and those without room say so', () => {
  const slot = { day: '20270102', startTime: '09:00', endTime: '11:00', manNum: 10 }
  // A slot is full once `num` reaches `manNum`: 10 of 10 is, 9 of 10 isn't.
  expect(slotChoices([{ ...slot, id: 1, num: 10 }, { ...slot, id: 2, num: 9 }])).toEqual([
    { id: 1, text: '20270102-09:00~11:00', label: '1月2日 09:00~11:00', isFull: true },
    { id: 2, text: '20270102-09:00~11:00', label: '1月2日 09:00~11:00', isFull: false },
  ])
  // Nobody counts who comes.
  expect(slotChoices(hold(shipment, { list: [{ id: 3, day: 20270102 }] }).list)).toMatchObject([{ id: 3, isFull: false }])
})
