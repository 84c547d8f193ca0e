/*
 * Stands in for layout by reckoning each column's height from the cards dealt to it.
 */
import { expect, test, vi } from 'vitest'
import { useWaterfall } from './waterfall'

test('each card goes to the column that is shorter by then', async () => {
  const heights = [400, 200, 400, 200, 400, 200]
  vi.spyOn(document.documentElement, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 0, 375, 2000))
  const columns = [0, 1].map(column => Object.assign(document.createElement('div'), {
    getBoundingClientRect: () => new DOMRect(0, 0, 180, lanes.value[column]!.reduce((sum, card) => sum + heights[card]!, 0)),
  }))
  const { lanes, deal } = useWaterfall(() => heights.length, 2, () => columns)
  expect(await deal()).toBe(true)
  // Cards 0 to 3 bring both columns to 600; the tie sends card 4 to the first, so card 5 goes to
  // the second.
  expect(lanes.value).toEqual([[0, 3, 4], [1, 2, 5]])
  expect(await deal()).toBe(false)
})
