/*
 * Checks which price and unit an order shows, and when an account falls short of it.
 */
import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import type { PayOrder, PayWay } from './api'
import { needsMerge, priceOf } from './payWays'

test.each([
  ['in yuan', { orderAmt: 8000 }, 8000, '元'],
  ['in the shop\'s own currency', { virtualAmt: 1250, virtualMoneyName: '茶币' }, 1250, '茶币'],
  ['in both', { orderAmt: 8000, virtualAmt: 1250, virtualMoneyName: '茶币' }, 8000, '元'],
])('an order with a price %s costs that, and an account with less needs help', (_, prices, cents, unit) => {
  const order = hold({ orderAmt: 0, virtualAmt: 0, virtualMoneyName: '' }, prices) as PayOrder
  expect(priceOf(order)).toEqual({ cents, unit })
  // With a price of 8000, a balance of 7999 needs an app for the rest, and exactly 8000 doesn't.
  expect([cents - 1, cents].map(availableBalance => needsMerge(order, { payType: '3', availableBalance } as PayWay))).toEqual([true, false])
})
