/*
 * Checks which numbers the wheels offer between two bounds, and where a turned wheel lands when
 * the day or the whole date no longer fits.
 */
import { expect, test } from 'vitest'
import { formatDate, toDate } from '@/lib/date'
import { clampDate, dateWheels, turnDate } from './dateWheels'

const MIN = toDate('2019-01-10')
const MAX = toDate('2029-12-31 23:59:59')
const ends = (date: string, min = MIN, max = MAX) =>
  dateWheels('datetime', toDate(date), min, max).map(({ numbers }) => [numbers[0], numbers.at(-1)])

test('the wheels offer what lies within the bounds and the month', () => {
  // Year and month equal the lower bound's, so days start at 10; day 20 isn't its day, so hours
  // start at 0.
  expect(ends('2019-01-20')).toEqual([[2019, 2029], [1, 12], [10, 31], [0, 23], [0, 59]])
  expect(ends('2019-02-20')[2]).toEqual([1, 28])
  expect(ends('2024-05-06 07:30', MIN, toDate('2024-05-06 07:45')).slice(1)).toEqual([[1, 5], [1, 6], [0, 7], [0, 45]])
})

// Day 31 is cut to 29 for February 2024; 2019-01-05 then lies below MIN and rises to the 10th.
test.each([
  ['2024-03-31', 1, 2, '2024-02-29'],
  ['2024-02-29', 0, 2023, '2023-02-28'],
  ['2020-01-05', 0, 2019, '2019-01-10'],
  ['2024-05-06', 2, 17, '2024-05-17'],
])('%s with wheel %i at %i becomes %s', (from, level, number, to) => {
  expect(formatDate(turnDate(toDate(from), level, number, MIN, MAX), 'YYYY-MM-DD')).toBe(to)
})

test('a value outside the bounds, or none, starts at a bound', () => {
  expect(clampDate(toDate('1990-01-01'), MIN, MAX)).toEqual(MIN)
  expect(clampDate(toDate('明天'), MIN, MAX)).toEqual(MIN)
  expect(clampDate(toDate('2050-01-01'), MIN, MAX)).toEqual(MAX)
})
