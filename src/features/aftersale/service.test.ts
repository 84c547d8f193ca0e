/*
 * Checks what a request says and allows, both as a full record and as a row of the list. Records
 * are built through `hold` from a few fields, so that whatever a case leaves out takes its
 * default.
 */
import { expect, test } from 'vitest'
import { countDown } from '@/lib/countDown'
import { hold } from '@/lib/shape'
import { service, serviceRow } from './records'
import { closeReason, evidence, postageOfChange, rowDeadline, rowStatus, serviceActions, statusText, timeText, withdrawQuestion } from './service'

/**
 * Without an `opType` the log is empty. `rest` is spread last, so a `logList` in it replaces the
 * one built here. The default type is a return, which is what lets an agreed request still wait
 * for the shopper.
 */
const record = (status: number, opType?: number, rest: object = {}, serviceType = 2) => hold(service, {
  serInfo: { status, serviceType, modifyTime: '2027-01-01 15:04:05' },
  logList: opType ? [{ opType, opParam: '{"remark":"线下已退"}' }] : [],
  ...rest,
})
const refunded = { refundInfo: [{ refundStatus: 3 }] }
/**
 * Counted from 0, so the result doesn't depend on the clock.
 */
const left = countDown(12 * 86_400_000 + 3 * 3_600_000, 0, true)
const LEFT = '还剩12天03时00分'
const CHANGED = '2027-01-01 15:04:05'

// Each row holds a record, its status text, its time text and its actions in order, joined by
// spaces. An agreed return with an empty log still shows the time left, as nothing says that the
// goods were sent or the money granted. The empty record shows nothing at all.
test.each([
  [record(1, 1), '申请已提交，等待商家处理', LEFT, 'withdraw change'],
  [record(1, 10), '申请已提交，等待商家处理', LEFT, 'withdraw change'],
  [record(3, 2, refunded, 1), '退款成功', CHANGED, ''],
  [record(3, 2, {}, 1), '商家已同意，退款处理中', CHANGED, ''],
  [record(3, 4), '商家已同意，请退货并填写物流信息', LEFT, 'withdraw enterWaybill'],
  [record(3, 5, { cfg: { isPickUp: 1 } }), '商家已同意，请退货并填写物流信息', LEFT, 'withdraw enterWaybill bookPickUp'],
  [record(3, 8, { deliveryInfo: { expressNo: 'SF1' } }), '买家已退货，等待卖家处理', CHANGED, ''],
  [record(3, 14, refunded), '退款成功', CHANGED, ''],
  [record(3, 15), '上门取件预约成功，请等待快递员上门取件', LEFT, 'withdraw cancelPickUp'],
  [record(4, 6), '商家拒绝退款，请您及时响应', LEFT, 'withdraw change'],
  [record(4, 7), '商家拒绝收货，请您及时响应', LEFT, 'withdraw change'],
  [record(5, 11), '退款关闭', CHANGED, ''],
  [record(5, 18), '退款关闭', CHANGED, ''],
  [record(3), '', LEFT, ''],
  [hold(service, {}), '', '', ''],
])('how a request stands and what can be done (%#)', (request, status, time, actions) => {
  expect([statusText(request), timeText(request, left), serviceActions(request).join(' ')]).toEqual([status, time, actions])
})

// The last case has details that can't be parsed; the remark then falls back to an empty text.
test('a closed request says why', () => {
  expect(closeReason(record(5, 11))).toBe('因您撤销本次退款申请，退款已关闭')
  expect(closeReason(record(5, 18))).toBe('线下已退')
  expect(closeReason(record(5, undefined, { logList: [{ opType: 18, opParam: 'no JSON' }] }))).toBe('')
})

test('withdrawing warns of what is lost', () => {
  expect(withdrawQuestion(record(4, 6))).toContain('无法再次发起')
  expect(withdrawQuestion(record(1, 1))).toContain('还可以再次发起')
  expect(withdrawQuestion(record(3, 15))).toContain('通知快递员')
})

// The torn entry in the middle adds no picture and doesn't stop the others from being read.
test('both sides\' pictures come out of the log', () => {
  const logList = [{ opType: 6, opParam: '{"pic":"s"}' }, { opType: 8, opParam: 'torn' }, { opType: 1, opParam: '{"pic1":"a","pic2":"","pic3":"c"}' }]
  expect(evidence(hold(service, { logList }))).toEqual({ buyer: ['a', 'c'], seller: ['s'] })
})

// Both conditions are needed: with the order's status alone the answer is 0, and `isLast` turns it
// into the full 800.
test('postage may be asked for again with the last line of an unsent order', () => {
  const request = record(1, 1, { orderInf: { status: 2, deliveryAmt: 800 } })
  expect(postageOfChange(request)).toBe(0)
  expect(postageOfChange({ ...request, serInfo: { ...request.serInfo, isLast: true } })).toBe(800)
})

/**
 * The default `autoTime` is 26 hours and 3.5 minutes, read as 1 day, 2 hours and 3 minutes with
 * the half minute dropped. A moment gone by shows zeros, while 0 means that there is no deadline.
 */
const MINUTE = 60_000
test.each([
  [{ status: 1, logOpType: 1 }, '待商家处理', '商家将在01天02时03分'],
  [{ status: 3, logOpType: 8 }, '已退货', '商家将在01天02时03分'],
  [{ status: 3, logOpType: 4 }, '商家已同意,请退货', '你需在01天02时03分'],
  [{ status: 4, logOpType: 6 }, '商家已拒绝,请处理', '你需在01天02时03分'],
  [{ status: 4, logOpType: 7, autoTime: -5 }, '商家拒绝收货,请处理', '你需在00天00时00分'],
  [{ status: 3, logOpType: 2, refundStatus: 3 }, '退款成功', undefined],
  [{ status: 3, logOpType: 2, refundStatus: 1 }, '退款处理中', undefined],
  [{ status: 5, logOpType: 1 }, '退款关闭', undefined],
  [{ status: 3, logOpType: 18 }, '', undefined],
  [{ status: 1, logOpType: 1, autoTime: 0 }, '待商家处理', undefined],
])('a row %o says %s', (fields, status, deadline) => {
  const row = hold(serviceRow, { autoTime: (26 * 60 + 3.5) * MINUTE, ...fields })
  const time = rowDeadline(row, 0)
  expect([rowStatus(row), time && time.who + time.left]).toEqual([status, deadline])
})
