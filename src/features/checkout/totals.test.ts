/*
 * Checks the sums of an order with two shipments, in cents, and that reductions stop at the price.
 */
import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import { freight as shape, type OrderCoupon, type OrderPreview } from './api'
import { totalsOf } from './totals'

const preview = {
  orders: [{ goods: [{ sellPrice: 2990, num: 3, userIntegral: 100 }] }, { goods: [{ sellPrice: 1000, num: 1, userIntegral: 200 }] }],
  markets: [{ actLabel: '满减', actReduceAmt: -500 }],
} as OrderPreview
const freight = hold(shape, { sumFee: 800, orders: [{ goods: [{ customsAmt: '300', customsPreferentialAmt: 100 }, {}] }] })
const coupon = (disAmt: number) => ({ ucId: 1, name: '', type: 1, disAmt }) as OrderCoupon

test('goods, freight and duty are paid, less all that is taken off', () => {
  // Goods come to 3 × 2990 + 1000 = 9970; with 800 freight and 300 duty that makes 11070, and 3400
  // off leaves 7670. The postage coupon's own amount is 0, yet it waives the freight.
  expect(totalsOf(preview, freight, [coupon(1500), coupon(500)], coupon(0))).toMatchObject({
    totalPrice: 9970, totalGoods: 4, showIntegral: 300, totalFax: 300, toPayPrice: 11070,
    // The activity, the duty's discount, the whole freight and the coupons.
    totalReduction: 500 + 100 + 800 + 2000, due: 7670,
  })
})

test('nobody gets money back', () => {
  // 500 + 100 + 99999 is far above 11070, so the reduction is cut to that.
  expect(totalsOf(preview, freight, [coupon(99_999)])).toMatchObject({ totalReduction: 11070, due: 0 })
})
