/*
 * Pins how cents are written as yuan and how yuan become cents again.
 */
import { expect, test } from 'vitest'
import { centToYuan, signedYuan, yuanToCent } from './money'

// Zero returns before `digits` is read, hence '0.00' even with 0 digits.
test.each([
  [1200, {}, '12'],
  [1250, {}, '12.5'],
  ['1234', {}, '12.34'],
  [5, {}, '0.05'],
  [-150, {}, '-1.5'],
  [undefined, {}, '0'],
  ['0', {}, '0'],
  [1299, { digits: 0 }, '13'],
  [1250, { digits: 0 }, '12.5'],
  [1200, { fixed: true }, '12.00'],
  [1250, { fixed: true, digits: 0 }, '13'],
  [1234, { fixed: true, digits: 1 }, '12.3'],
  [0, { fixed: true, digits: 0 }, '0.00'],
])('%s cents with %j are %s yuan', (cents, options, yuan) => {
  expect(centToYuan(cents, options)).toBe(yuan)
})

test('a minus stands before the currency', () => {
  expect([signedYuan(-550), signedYuan(0), signedYuan(100, '¥')]).toEqual(['-￥5.5', '￥0', '¥1'])
})

// In binary floating point 0.285 * 100 falls just short of 28.5, so it becomes 28.
test.each([
  ['12.34', '1234'],
  [19.99, '1999'],
  [0.285, '28'],
])('%s yuan are %s cents', (yuan, cents) => {
  expect(yuanToCent(yuan)).toBe(cents)
})
