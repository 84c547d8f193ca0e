import { expect, test } from 'vitest'
import { olderBody } from './olderOrder'

test('an order names its hours as dates, and no coupon that isn\'t used', () => {
  const body = olderBody({ couponId: '', prodCouponId: '', postageCouponId: 6, deliveryTime: '20230102-09:00~11:00', openId: 'o' })
  expect(JSON.parse(JSON.stringify(body))).toEqual({ couponId: null, postageCouponId: 6, deliveryTime: '2023-01-02 09:00:00-11:00:00' })
})
