/*
 * Checks that `tillOrder` makes one order for each pair of code and amount, with a stubbed `fetch`
 * that numbers the orders it gives out.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { logIn } from '@/gateway'
import { tillOrder } from './tillPayment'

const fetched = vi.fn()
const code = { qrcodeId: 'Q1', payAmt: 1250, payType: '', remark: '', orderId: '', updateTime: '' }

beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  await logIn({ token: 't', merchantId: '7' })
})

test('a code that two pages pay at the same time, or one after the other, has one order', async () => {
  let orders = 0
  fetched.mockImplementation(async () => new Response(`{"REP_BODY":{"RSPCOD":"000000","payOrderId":"P${++orders}"}}`))
  // The copy is another object, but both calls share the name "Q1 1250" and so one promise.
  expect(await Promise.all([tillOrder(code), tillOrder({ ...code })])).toEqual(['P1', 'P1'])
  expect(await tillOrder(code)).toBe('P1')
  expect(await tillOrder({ ...code, payAmt: 990 })).toBe('P2')
})
