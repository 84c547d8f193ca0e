/*
 * Checks how distances read, above all at the bounds: 100 is still `<100m`, 1000 already
 * kilometres.
 */
import { expect, test } from 'vitest'
import { distanceText } from './stores'

test.each([
  [undefined, ''], [0, '<100m'], [100, '<100m'], [100.5, '100.50m'], [523.4, '523.40m'], [1000, '1.00km'], [1500, '1.50km'],
])('%s metres away reads "%s"', (metres, text) => {
  expect(distanceText(metres)).toBe(text)
})
