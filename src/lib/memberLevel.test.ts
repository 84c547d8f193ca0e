/*
 * Checks that B outranks A and AA, that case doesn't matter, and that a missing level fails.
 */
import { expect, test } from 'vitest'
import { checkMerchantLevel } from './memberLevel'

test.each([
  ['B', 'AA', true],
  ['AA', 'B', false],
  ['A', 'B', false],
  ['b', 'A', true],
  ['C3', 'c3', true],
  [undefined, 'A', false],
])('level %s against %s: %s', (own, required, meets) => {
  expect(checkMerchantLevel(own, required)).toBe(meets)
})
