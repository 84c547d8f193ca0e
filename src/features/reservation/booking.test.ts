/*
 * Checks which days can be booked and whether a day with chosen values makes a booking. The clock
 * stands still at an evening hour, so that today is still a bookable day while its morning slot is
 * over.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { hold } from '@/lib/shape'
import { bookingDays, bookingTimes, choiceOf } from './booking'

// Months count from 0, so this is 30 April 2026, a Thursday, at 20:00.
beforeEach(() => { vi.useFakeTimers({ now: new Date(2026, 3, 30, 20) }) })
afterEach(() => { vi.useRealTimers() })

// With workdays only, 1 May falls out as a holiday and 2 and 3 May as a weekend, which leaves
// Monday the 4th. A missing end means the first day alone, and a start in the past gives way to
// today.
it.each([
  ['2026-05-15', '2026-05-18', true, ['2026-05-15', '2026-05-18']],
  ['2026-05-01', '2026-05-04', true, ['2026-05-04']],
  ['2026-05-01', '2026-05-01', false, ['2026-05-01']],
  ['2026-05-02', '2026-05-01', false, []],
  ['2026-05-02', '', false, ['2026-05-02']],
  ['2025-10-01', '2026-05-01', false, ['2026-04-30', '2026-05-01']],
  ['2025-10-01', '2026-04-29', false, []],
  ['', '', false, []],
])('from %s to %s, workdays only: %s', (startDate, endDate, workdaysOnly, days) =>
  expect(bookingDays({ startDate, endDate }, workdaysOnly)).toEqual(days))

it('has an end where a merchant has none', () => expect(bookingDays({ startDate: '2026-01-01', endDate: '2099-12-31' }, false)).toHaveLength(90))

/**
 * Tea has two places, wine none, the cake no entry at all, and the cup an entry without a number.
 */
const times = hold(bookingTimes, {
  itemList: [
    { fieldName: '时段', fieldType: 1, configValList: [{ id: 1, startTime: '10:00', endTime: '11:00' }] },
    { fieldName: '商品', fieldType: '3', configValList: [{ id: 2, prodId: 7, prodName: '茶' }, { id: 3, prodId: 8, prodName: '酒' }, { id: 4, prodId: 9, prodName: '饼' }, { id: 5, prodId: 10, prodName: '杯' }] },
  ],
  numList: [{ pathCn: '10:00~11:00>7', joinNum: 2 }, { pathCn: '10:00~11:00>8', joinNum: '0' }, { pathCn: '10:00~11:00>10' }],
})
const [slot, tea, wine, cake, cup] = times.itemList.flatMap(({ configValList }) => configValList)

// The last two columns are `inShop` and whether a choice comes out. The cake's path has no entry,
// which refuses it in a shop but not elsewhere; the cup's entry lacks a number, which isn't 0 and
// so doesn't count as full.
it.each([
  ['a choice with places', times, [slot, tea], '2026-05-02', true, true],
  ['one that is full', times, [slot, wine], '2026-05-02', false, false],
  ['one of which nobody says how many places it has', times, [slot, cup], '2026-05-02', true, true],
  ['one that no shop counts', times, [slot, cake], '2026-05-02', true, false],
  ['one that nobody counts', times, [slot, cake], '2026-05-02', false, true],
  ['half a choice', times, [slot], '2026-05-02', true, false],
  ['a time that is over', times, [slot, tea], '2026-04-30', true, false],
  ['no day', times, [slot, tea], undefined, true, false],
  ['nothing', hold(bookingTimes, {}), [], '2026-05-02', false, false],
])('%s', (_, times, chosen, day, inShop, isThere) => expect(!!choiceOf(times, chosen, day, inShop)).toBe(isThere))

// The path holds the goods' id 7, the description their name.
it('is told to the gateway by ids, and to people by names', () => expect(choiceOf(times, [slot, tea], '2026-05-02', true)).toEqual({
  pathCn: '10:00~11:00>7', appointDate: '2026-05-02', startTime: '10:00', endTime: '11:00', itemDescription: '时段:10:00~11:00>商品:茶',
}))
