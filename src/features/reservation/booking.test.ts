import { expect, it } from 'vitest'
import type { BookingTimes } from './api'
import { bookingDays, placesFor } from './booking'

it.each([
  ['2026-05-15', '2026-05-18', true, ['2026-05-15', '2026-05-18']],
  ['2026-05-01', '2026-05-04', true, ['2026-05-04']],
  ['2026-05-01', '2026-05-01', false, ['2026-05-01']],
  ['2026-05-02', '2026-05-01', false, []],
  ['2026-05-02', '', false, ['2026-05-02']],
])('from %s to %s, workdays only: %s', (startDate, endDate, workdaysOnly, days) =>
  expect(bookingDays({ startDate, endDate }, workdaysOnly)).toEqual(days))

it('knows the places left for a full choice', () => {
  const times: BookingTimes = {
    startDate: '', endDate: '',
    itemList: [{ fieldName: '时段', fieldType: 1, configValList: [] }, { fieldName: '商品', fieldType: 3, configValList: [] }],
    numList: [{ pathCn: '10:00~11:00>7', joinNum: 0 }],
  }
  const slot = { id: 1, startTime: '10:00', endTime: '11:00' }
  expect(placesFor(times, [slot, { id: 2, prodId: 7, prodName: '茶' }])?.joinNum).toBe(0)
  expect(placesFor(times, [slot])).toBeUndefined()
})
