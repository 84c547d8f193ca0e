// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { letMerchantAnswer, note, serviceRecord, serviceRow, type Service } from './aftersale'
import { grown } from './belongings'
import { dueOf, goodsOf } from './orders'

test('the merchant agrees to a return, waits for the parcel and pays back', () => {
  // note() and letMerchantAnswer() read Date.now(), so the test moves the clock instead of
  // waiting.
  vi.useFakeTimers()
  const order = grown().orders.find(({ step }) => step === 'received')!
  const service: Service = { orderServiceId: 'T1', order, lineIds: [order.lines[0]!.id], serviceType: 2, serviceAmt: 9900, reason: '质量问题', buyerRemark: '', expressText: '', status: 1, log: [], answerAt: 0 }
  // A minute outlasts the merchant's 20 seconds but not the two days after which a request
  // expires.
  const later = () => {
    vi.advanceTimersByTime(60_000)
    letMerchantAnswer(service)
    return serviceRow(service)
  }
  note(service, 'applied', '林小满')
  // note() has just set the next answer 20 seconds ahead, so this call changes nothing.
  letMerchantAnswer(service)
  expect(serviceRow(service)).toMatchObject({ logOpType: 1, status: 1 })
  expect(later()).toMatchObject({ logOpType: 4, status: 3, refundStatus: 0 })
  // The merchant has agreed and now waits for the parcel, so time alone adds no step.
  expect(later()).toMatchObject({ logOpType: 4 })
  note(service, 'sentBack', '林小满', { expressNo: 'SF1' })
  expect(serviceRecord(service).deliveryInfo).toMatchObject({ expressNo: 'SF1' })
  expect(later()).toMatchObject({ logOpType: 14, refundStatus: 3 })
  expect(order.lines[0]).toMatchObject({ service: 3 })
  vi.useRealTimers()
})

test('what is paid back for each line comes to what was paid', () => {
  const order = grown().orders.find(({ lines }) => lines.length > 1)!
  // Rounded one by one, the lines' shares of the 500 off would be 167 each, 501 together: a cent
  // too much.
  Object.assign(order, { lines: [1000, 1000, 1001].map(price => ({ ...order.lines[0]!, price })), total: 3001, less: 500 })
  expect(goodsOf(order).reduce((sum, { actualAmt }) => sum + actualAmt, 0)).toBe(dueOf(order))
})
