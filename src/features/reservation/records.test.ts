/*
 * Fills a few fields into a full booking record with `hold`, then checks the status text and the
 * right to cancel together, so each row fixes both answers for one mix of form type, check type
 * and status.
 */
import { expect, it } from 'vitest'
import { hold } from '@/lib/shape'
import { bookingRecord, bookingStatus, canCancelBooking } from './records'

it.each([
  [{ formType: 2, orderStatus: 5, canCancel: 1 }, '待开奖', true],
  [{ formType: 2, orderStatus: 0, canCancel: 1 }, '已预约', false],
  [{ formType: 1, checkType: 1, orderStatus: 3, canCancel: 1 }, '预约成功', false],
  [{ formType: 1, orderStatus: 3, canCancel: 1 }, '预约成功', true],
  [{ formType: 1, orderStatus: 3 }, '预约成功', false],
  [{ orderStatus: 4, canCancel: 1 }, '未中签', false],
])('%j', (fields, status, cancellable) => {
  const record = hold(bookingRecord, fields)
  expect([bookingStatus(record), canCancelBooking(record)]).toEqual([status, cancellable])
})
