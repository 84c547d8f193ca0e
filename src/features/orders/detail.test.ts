/*
 * Pins down what an order's own page says and offers: status and deeds, the countdown sentence,
 * the postage that comes back, and where a line's button for money back leads. The builders make
 * an order with one paid, unsent line, and the cases override the fields they are about. Expected
 * postage rests on the sums that the builders set up, so changing a default amount shifts results
 * in several tables.
 */
import { expect, test } from 'vitest'
import { countDown } from '@/lib/countDown'
import type { Id } from '@/lib/id'
import { hold } from '@/lib/shape'
import { sum } from '@/lib/sum'
import { deadlineText, detailActions, detailStatus } from './detail'
import { postageBack, refundable, serviceText, serviceWay } from './moneyBack'
import { orderDetail, parcel as parcelShape, type DetailGoods, type OrderDetail } from './records'

const line = (fields: Partial<DetailGoods> = {}) =>
  hold(orderDetail.goods[0]!, { id: 7, skuId: 70, status: 1, productAmt: 1000, actualAmt: 1000, isGive: 0, isDirect: 0, ...fields })
const detail = (order: Partial<OrderDetail['order']> = {}, goods = [line()]) => {
  // 500 of postage goes on top of the lines: one line of 1000 makes 1500 paid, two make 2500. A
  // case that passes its own actualAmt replaces this sum.
  const actualAmt = 500 + sum(goods, line => line.actualAmt)
  return hold(orderDetail, { order: { orderId: 57, status: 2, orderType: 1, prodType: 1, actualAmt, deliveryAmt: 500, ...order }, goods })
}
const parcel = hold(parcelShape, { expressType: 3 })
/**
 * Two lines, since detailActions offers a refund for the whole order only when more than one line
 * can still be asked for.
 */
const two = [line(), line({ id: 8 })]

// Each row holds the order's fields, its status text and its deeds. The deeds are compared as one
// joined text, so their order counts as well.
test.each<[Partial<OrderDetail['order']>, string, string]>([
  [{ status: 1 }, '等待买家付款', 'cancel pay'],
  [{ status: 2 }, '等待卖家发货', 'refund'],
  [{ status: 3, deliveryStatus: 1 }, '卖家已发货', 'refund track receive'],
  [{ status: 3, deliveryStatus: 2, receiveTime: '2027-01-01' }, '交易成功', 'refund buyAgain track comment'],
  [{ status: 3, deliveryStatus: 2 }, '交易成功', 'refund buyAgain track comment'],
  [{ status: 3, deliveryStatus: 1, prodType: 2 }, '交易成功', ''],
  [{ status: 3, deliveryStatus: 1, prodType: 2, orderType: 5 }, '交易成功', 'track seeGiftCards'],
  [{ status: 4, isComment: true }, '交易成功', 'buyAgain track'],
  [{ status: 0 }, '订单已关闭', 'delete buyAgain'],
  [{ status: 22 }, '拼团成功', ''],
  [{ status: 2, newStatus: 11 }, '等待补充信息', 'refund supplement'],
])('an order %o is %s and offers: %s', (order, status, actions) => {
  expect(detailStatus(detail(order).order)).toBe(status)
  // One parcel is handed over because an empty list would take track away.
  expect(detailActions(detail(order, two), [parcel]).join(' ')).toBe(actions)
})

test('says until when the shopper can act', () => {
  // The extra 65 seconds show up as 01分 and 05秒. With 24 hours the hours part is 00, and that part
  // alone decides whether seconds are shown, even with a whole day left.
  const left = (hours: number) => countDown(hours * 3_600_000 + 65_000, 0, true)
  expect(deadlineText(detail({ status: 1 }).order, left(26))).toBe('还剩01天02时01分自动取消订单')
  expect(deadlineText(detail({ status: 1 }).order, left(24))).toBe('还剩01天00时01分05秒自动取消订单')
  expect(deadlineText(detail({ status: 3, deliveryStatus: 1 }).order, left(26))).toBe('还剩01天02时01分自动确认收货')
  // A receiveTime ends the wait for receipt, so nothing is left to happen by itself.
  expect(deadlineText(detail({ status: 3, receiveTime: '2027-01-01' }).order, left(26))).toBe('')
  expect(deadlineText(detail({ status: 1 }).order, countDown(0, 1))).toBe('')
})

test.each([
  ['one line, nothing sent', {}, [line()], 500],
  ['another line without a request', {}, two, 0],
  ['the other line has its request', {}, [line(), line({ serviceStatus: 1 })], 500],
  ['the money for the other line was given back by hand', {}, [line(), line({ id: 8, isDirect: 1 })], 500],
  ['a gift beside it', {}, [line(), line({ isGive: 1 })], 500],
  ['a gift that was sent', {}, [line(), line({ isGive: 1, status: 2 })], 0],
  ['postage that stays', { isPostage: 1 }, [line()], 0],
  ['postage that a coupon paid in part', { actualAmt: 1200 }, [line()], 200],
  ['sent', { status: 3 }, [line({ status: 2 })], 0],
])('postage comes back with the last line: %s', (_, order, goods, postage) => {
  expect(postageBack(detail(order, goods), [line()])).toBe(postage)
})

test('one request holds what was paid for and not given back yet, and what was refused', () => {
  // The ids are positions in this list: 0 is a plain line and 5 a refused one, the two that may be
  // asked for.
  const goods = [{}, { isGive: 1 }, { isDirect: 1 }, { serviceStatus: 1 }, { serviceStatus: 3 }, { serviceStatus: 4 }].map((fields, id) => line({ id, ...fields }))
  expect(refundable(goods).map(({ id }) => id)).toEqual([0, 5])
})

test('several requests for an order ask for no more than was paid', () => {
  const goods = [1, 2, 3].map(id => line({ id }))
  // Postage is worked out before the lines are marked. The other way round they would no longer
  // count as open, and asking for 2 and 3 would bring back 0 instead of 500.
  const ask = (...ids: Id[]) => {
    const asked = goods.filter(({ id }) => ids.includes(id))
    const postage = postageBack(detail({}, goods), asked)
    for (const line of asked) line.serviceStatus = 1
    return postage
  }
  expect([ask(1), ask(2, 3), ask(3)]).toEqual([0, 500, 0])
})

// A completed order refuses a new request, yet a line that already has one still leads to its
// refund-detail page.
test.each<[string, Partial<OrderDetail['order']>, Partial<DetailGoods>, string, object]>([
  ['unsent', {}, {}, '申请退款', { path: '/pages/after-sale/order-return?id=57&deliveryAmt=500&applyType=1' }],
  ['sent', { status: 3 }, { status: 2 }, '申请退款', { path: '/pages/after-sale/return-type?id=57&deliveryAmt=0&applyType=2' }],
  ['received', { status: 3 }, { status: 3 }, '申请售后', { path: '/pages/after-sale/return-type?id=57&deliveryAmt=0&applyType=2' }],
  ['asked for', { status: 4 }, { status: 4, serviceStatus: 1 }, '退款中', { path: '/pages/after-sale/refund-detail?id=7' }],
  ['given back', {}, { serviceStatus: 3 }, '退款成功', { path: '/pages/after-sale/refund-detail?id=7' }],
  ['given back by hand', {}, { isDirect: 1 }, '申请退款', { refusal: '已发起过人工退款，无法申请，请联系客服' }],
  ['too late', { status: 4 }, { status: 4 }, '申请售后', { refusal: '该订单已超过可申请售后时间，无法申请退款，您可联系商家协商处理' }],
  ['payment under review', { expressStatus: 1 }, {}, '申请退款', { refusal: '支付待审核!' }],
])('money back for a line that is %s', (_, order, fields, text, way) => {
  // The line is also the order's only one, so while it is unsent its path carries the full 500 of
  // postage.
  const asked = line(fields)
  expect(serviceText(asked)).toBe(text)
  expect(serviceWay(detail(order, [asked]), asked, '57')).toEqual(way)
})
