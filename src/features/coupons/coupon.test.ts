/*
 * Checks the texts that coupons are shown with: worth, condition and validity. Each case fills a
 * few fields and lets `hold` complete the rest from the gateway's shape, so that the functions get
 * a whole coupon.
 */
import { expect, it } from 'vitest'
import { hold } from '@/lib/shape'
import { coupon as shape } from './api'
import { faceValue, inShort, isEarly, ownValidity, threshold, validity } from './coupon'

/**
 * `fields` come last, so a case can replace type 1.
 */
const coupon = (fields: object) => hold(shape, { type: 1, ...fields })

// A ratio is the part taken off: 0.15 leaves 8.5 tenths of the price. Types given as strings must
// still match the numeric cases.
it.each([
  [{ type: 1, amt: 1050 }, '¥10.5', '减10.5'],
  [{ type: 1, amt: 2000, require: 9900 }, '¥20', '满99减20'],
  [{ type: '2', ratio: 0.15, require: 10000 }, '8.5折', '满100打8.5折'],
  [{ type: '6' }, '包邮券', '包邮券'],
  [{ type: 3 }, '商品券', '商品券'],
])('tells what %j is worth', (fields, text, short) => {
  const { before = '', value, after = '' } = faceValue(coupon(fields))
  expect([before + value + after, inShort(coupon(fields))]).toEqual([text, short])
})

// Counted from 31 January 2024: 7 days run from 1 to 8 February, and 30 days end on 1 March,
// because that February has 29 days.
it.each([
  [{ validityType: 1, validityDay: 7 }, '2024.02.01 ~ 2024.02.08'],
  [{ validityType: 2, startTime: '2024-02-03 00:00:00', endTime: String(new Date(2024, 2, 1).getTime()) }, '2024.02.03 ~ 2024.03.01'],
  [{ validityType: 3, validityDay: 30 }, '2024.03.01前'],
  [{ beginTime: '即日', endTime: '月底' }, '即日 ~ 月底'],
])('tells when %j is good', (fields, text) => {
  expect(validity(coupon(fields), new Date(2024, 0, 31))).toBe(text)
})

it('names the order that it needs', () => {
  expect([threshold(coupon({ require: 19900 })), threshold(coupon({ limitSource: 1 }))]).toEqual(['满199可用', '无金额门槛\n仅App可用'])
})

it('tells when a coupon in the purse is good', () => {
  const start = new Date(2024, 1, 1)
  // The stored start and end count here, although `validityType` is 1.
  const own = coupon({ validityType: 1, validityDay: 7, startTime: String(start.getTime()), endTime: '2024-02-08 23:59:59' })
  expect(ownValidity(own)).toBe('2024.02.01-2024.02.08')
  // At the very start a coupon is no longer early, and one without a start never is.
  expect([isEarly(own, start.getTime() - 1), isEarly(own, start.getTime()), isEarly(coupon({}))]).toEqual([true, false, false])
})
