/*
 * Checks how an order reads on its card in the lists: its status, its deeds, the price of a line
 * and what was paid. Amounts are in cents, so 1990 reads ¥19.9.
 */
import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import { cardActions, cardStatus, countOf, isSentAhead, linePrice, paidText } from './order'
import { orderRecord, type OrderGoods } from './records'

const line = (fields: Partial<OrderGoods> = {}) => hold(orderRecord.goods[0]!, { status: 1, productAmt: 1990, ...fields })
const order = (fields: object) => hold(orderRecord, { deliveryType: 3, isComment: 0, ...fields })

// Against the row above it, the one with deliveryType 1 loses track, its comment takes evaluate
// away, and its invoice turns applyInvoice into seeInvoice.
test.each([
  [{ status: 1 }, '待付款', 'cancel pay'],
  [{ status: 2 }, '等待卖家发货', ''],
  [{ status: 3, deliveryStatus: 1 }, '卖家已发货', 'track receive'],
  [{ status: 3, deliveryStatus: 2 }, '交易成功', 'track evaluate applyInvoice'],
  [{ status: 3, deliveryStatus: 2, deliveryType: 1, isComment: 1, isInvoice: 1 }, '交易成功', 'seeInvoice'],
  [{ status: 4, isComment: 1 }, '交易成功', 'delete applyInvoice'],
  [{ status: 0 }, '订单已关闭', 'delete'],
  [{ status: 21 }, '拼团中', ''],
  [{ status: 22 }, '等待卖家发货', ''],
  [{ status: 23 }, '拼团失败', ''],
  [{ status: 2, newStatus: 10 }, '等待补充信息', 'supplement'],
  [{ status: 2, newStatus: 2 }, '等待审核', 'inquire'],
  [{ status: 2, newStatus: 13 }, '等待审核', ''],
  [{ status: 99 }, '未知订单状态', ''],
])('an order %o is %s and offers: %s', (fields, status, actions) => {
  expect(cardStatus(order(fields))).toBe(status)
  expect(cardActions(order(fields)).join(' ')).toBe(actions)
})

test('a piece costs money, points or both', () => {
  // Points are held for the whole line and shown for a piece: 200 over 2 pieces makes 100.
  expect(linePrice(line({ num: 2, integralAmt: 200 }))).toBe('¥19.9+100积分')
  expect(linePrice(line({ productAmt: 0, integralAmt: 300 }))).toBe('300积分')
  expect(linePrice(line({ isGive: 1 }))).toBe('¥0.00')
  // Zero money is left out when points were paid, but stays as ¥0 when there are none.
  expect(paidText(0, [line({ integralAmt: 300 })])).toBe('300积分')
  expect(paidText(1990, [line({ integralAmt: 300 }), line()])).toBe('¥19.9+300积分')
  expect(paidText(0, [line()])).toBe('¥0')
})

test('an order whose codes and amounts come as texts reads the same', () => {
  // The two counts of '1' must add up to 2 rather than join into '11'.
  const texts = order({ status: '3', deliveryStatus: '1', isComment: '0', amt: '26800', goods: [{ productAmt: '13400', num: '1' }, { productAmt: '13400', num: '1' }] })
  expect(cardActions(texts)).toEqual(['track', 'receive'])
  expect([countOf(texts.goods), paidText(texts.amt, texts.goods)]).toEqual([2, '¥268'])
})

test('a line that is on its way before the others says so', () => {
  // Status 2 on a line counts as ahead only while the second argument is 2 as well, and not for a
  // gift.
  expect(isSentAhead(line({ status: 2 }), 2)).toBe(true)
  expect(isSentAhead(line({ status: 2, isGive: 1 }), 2)).toBe(false)
  expect(isSentAhead(line({ status: 2 }), 3)).toBe(false)
})
