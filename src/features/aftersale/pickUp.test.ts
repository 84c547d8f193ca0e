/*
 * Checks the bookable times at two fixed moments on the last day of a month.
 */
import { expect, test } from 'vitest'
import { pickUpTimes } from './pickUp'

test('couriers need an hour\'s notice, and come today, tomorrow or the day after', () => {
  // At 12:30 the notice ends at 13:30, so the slot from 13:00 is gone and 15:00 comes first.
  const [today, tomorrow, ...more] = pickUpTimes(new Date(2027, 0, 31, 12, 30).getTime())
  expect(today).toMatchObject({ day: '今天 01-31', slots: [{ start: '2027-01-31 15:00:00', text: '01-31 15:00-17:00' }, { hours: '17:00-19:00' }] })
  expect(tomorrow).toMatchObject({ day: '明天 02-01', slots: [{ hours: '09:00-11:00' }, {}, {}, {}, {}] })
  expect(more).toHaveLength(1)
  expect(pickUpTimes(new Date(2027, 0, 31, 17).getTime())[0]).toMatchObject({ day: '明天 02-01' })
})
