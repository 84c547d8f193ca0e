/*
 * Checks the older preview and order body with the gateway's request replaced by a canned answer,
 * which still goes through the real hold, so texts such as '2' are converted as they are in use.
 */
import { expect, test, vi } from 'vitest'
import { hold } from '@/lib/shape'
import { fetchOlderPreview, olderBody } from './olderOrder'

vi.mock('@/gateway', async original => {
  const coupon = (ucId: number | string, disAmt: number) => ({ ucId, disAmt })
  const answer = {
    orders: [{ isTemp: 1, isSelfPick: '1', goods: [{ skuId: 1, num: '2', sellPrice: 12000, amt: '21000' }] }],
    couponList: [coupon(1, 500), coupon(2, 800)], prodCouponList: [coupon('3', 2000)], prodCouponId: '0',
  }
  return { ...await original<object>(), request: async (_: string, { holds }: { holds: object }) => hold(holds, answer) }
})

test('the best coupon is used, and one for goods beside it', async () => {
  // Two at 12000 make 24000 and the line's amt is 21000, so 3000 appears as a reduction. Coupon 2
  // wins with 800 over 500.
  expect(await fetchOlderPreview([], 0)).toMatchObject({
    ucId: 2, prodCouponId: 3, deliveryType: [3, 1], markets: [{ actLabel: '立减', actReduceAmt: -3000 }],
  })
})

test('an order names its hours as dates, and no coupon that isn\'t used', () => {
  const body = olderBody({ couponId: '', prodCouponId: '', postageCouponId: 6, deliveryTime: '20230102-09:00~11:00', openId: 'o' })
  expect(JSON.parse(JSON.stringify(body))).toEqual({ couponId: null, postageCouponId: 6, deliveryTime: '2023-01-02 09:00:00-11:00:00' })
})
