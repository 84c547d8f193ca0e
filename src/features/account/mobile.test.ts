/*
 * Spaces, dashes and "+86" go, a short '8613' stays, a twelfth digit is cut.
 */
import { expect, it } from 'vitest'
import { mobileDigits } from './mobile'

it.each([
  ['138 0013 8000', '13800138000'],
  ['+86 138-0013-8000', '13800138000'],
  ['8613', '8613'],
  ['138001380001', '13800138000'],
])('takes %s as %s', (text, digits) => {
  expect(mobileDigits(text)).toBe(digits)
})
