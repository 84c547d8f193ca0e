/*
 * Counts paid orders in storage that outlives a call, so it is emptied before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { storage } from '@/platform/storage'
import { countPaidOrder, markScored, markShown } from './scorePrompt'

beforeEach(() => storage.clear())

test('a review is asked for at the first and every third paid order, four times at most', () => {
  const asked = Array.from({ length: 15 }, (_, index) => {
    const isDue = countPaidOrder()
    if (isDue) markShown()
    return isDue && index + 1
  }).filter(Boolean)
  // Orders 12 and 15 are multiples of three too, but four prompts are marked by then.
  expect(asked).toEqual([1, 3, 6, 9])
})

test('who has given one is left in peace', () => {
  expect(countPaidOrder()).toBe(true)
  markScored()
  // The third order proves it: it would be due without the mark, while the second never is.
  expect([countPaidOrder(), countPaidOrder()]).toEqual([false, false])
})
