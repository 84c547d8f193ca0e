/*
 * Checks which state an activity is in at a fixed time and which moment its clock runs to. The
 * cases cover a single window, one that repeats daily, one that crosses midnight and windows that
 * can't be read.
 */
import { expect, test } from 'vitest'
import { activityAt, STATUS } from './activityWindow'

const at = (text: string) => new Date(text).getTime()
const sale = ['2026-05-01 10:00:00', '2026-05-03 20:00:00']

// A start or an end belongs to the state that it opens. In the last row year, month and day must
// be set together: 31 May given only a new month would overflow to 1 July.
test.each([
  ['before it starts', '2026-05-01T09:00', {}, STATUS.coming, '2026-05-01T10:00'],
  ['from its start on', '2026-05-01T10:00', {}, STATUS.running, '2026-05-03T20:00'],
  ['from its end on', '2026-05-03T20:00', {}, STATUS.over, '2026-05-03T20:00'],
  // Every day only the times of day count, also from a day that the month doesn't have.
  ['on another day, when it repeats', '2026-06-30T12:00', { activeTime: ['2026-05-31 10:00:00', '2026-05-31 20:00:00'], isRepeat: true }, STATUS.running, '2026-06-30T20:00'],
])('an activity %s', (_, now, settings, status, target) => {
  expect(activityAt({ activeTime: sale, isRepeat: false, ...settings }, at(now))).toEqual({ status, target: at(target) })
})

// At 01:00 the end, 02:00, is still ahead, so the start moves back to 22:00 of the day before. At
// 02:00 the end moves on a day instead, and the sale waits for 22:00.
test.each([
  ['2026-06-30T21:00', STATUS.coming, '2026-06-30T22:00'],
  ['2026-06-30T23:00', STATUS.running, '2026-07-01T02:00'],
  ['2026-07-01T01:00', STATUS.running, '2026-07-01T02:00'],
  ['2026-07-01T02:00', STATUS.coming, '2026-07-01T22:00'],
])('a sale by every night at %s', (now, status, target) => {
  expect(activityAt({ activeTime: ['2026-05-31 22:00:00', '2026-05-31 02:00:00'], isRepeat: true }, at(now))).toEqual({ status, target: at(target) })
})

// A missing text leaves NaN by default, an unreadable one by its date, and one NaN spoils the sum
// that is tested.
test.each([[[]], [['2026-05-01 10:00:00']], [['soon', 'later']]])('the clock of %o stands still', activeTime => {
  expect(activityAt({ activeTime, isRepeat: false }, 0)).toEqual({ status: STATUS.coming, target: undefined })
})
