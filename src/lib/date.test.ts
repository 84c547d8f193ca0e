/*
 * Checks how times are read, written and counted down, with local times on both sides so that the
 * phone's time zone doesn't matter.
 */
import { expect, test } from 'vitest'
import { countDown } from './countDown'
import { addDays, changeTime, formatDate, toDate } from './date'

test.each([
  ['2021-03-05 09:07:03', undefined, '2021-03-05 09:07:03'],
  ['2021-03-05 09:07:03', 'MM月DD日 hh:mm', '03月05日 09:07'],
  ['2021-03-05', 'YYYY.MM.DD hh', '2021.03.05 00'],
  [new Date(2021, 11, 31, 23, 59), 'MM-DD hh:mm', '12-31 23:59'],
  [String(new Date(2021, 2, 5).getTime()), 'YYYY-MM-DD', '2021-03-05'],
  [undefined, undefined, ''],
  ['无', undefined, ''],
])('formatDate of %s as %s', (value, pattern, text) => {
  expect(formatDate(value, pattern)).toBe(text)
})

test('addDays crosses months and leaves its date alone', () => {
  const date = toDate('2021-01-31 10:00:00')
  // Day 71 of January, less 31 days and the 28 of February, is March 12.
  expect(formatDate(addDays(date, 40))).toBe('2021-03-12 10:00:00')
  expect(formatDate(date)).toBe('2021-01-31 10:00:00')
})

// Seen from 12:00:40, 12:03:00 lies ahead and counts as 0 seconds, 11:55:10 is 330 seconds back
// and is cut to 5 minutes, and 26 hours make one day.
test.each([
  ['2021-03-05 12:00:00', '刚刚'],
  ['2021-03-05 12:03:00', '刚刚'],
  ['2021-03-05 11:55:10', '5分钟前'],
  ['2021-03-05 09:30:00', '2小时前'],
  ['2021-03-04 10:00:00', '昨天'],
])('changeTime of %s', (time, text) => {
  expect(changeTime(time, '2021-03-05 12:00:40')).toBe(text)
})

const span = ((24 + 1) * 3600 + 61) * 1000
// Half a second shows as zeros but isn't done, because `isDone` goes by the milliseconds; -1 and
// NaN both end up as 0.
test.each([
  [span, false, { isDone: false, day: '01', hou: '25', min: '01', sec: '01' }],
  [span, true, { isDone: false, day: '01', hou: '01', min: '01', sec: '01' }],
  [500, false, { isDone: false, day: '00', hou: '00', min: '00', sec: '00' }],
  [-1, false, { isDone: true, day: '00', hou: '00', min: '00', sec: '00' }],
  [NaN, false, { isDone: true, day: '00', hou: '00', min: '00', sec: '00' }],
])('countDown with %i ms left, in days: %s', (left, dayMode, expected) => {
  expect(countDown(1000 + left, 1000, dayMode)).toEqual(expected)
})
