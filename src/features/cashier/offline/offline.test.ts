/*
 * Checks the plain functions behind paying in a shop, without a page or a request: which ways are
 * allowed, which amounts are refused, and what is read from a customer's letter.
 */
import { expect, test } from 'vitest'
import { findProblem, twoDecimals } from './amount'
import type { Receiving } from './api'
import { readPayer } from './letters'
import { allowedWays } from './ways'

test('a way that any entry of its kind names is allowed, open or not', () => {
  const list: Receiving[] = [
    { paymentType: '1', openStatus: '0', modePayment: '5,6' },
    { paymentType: '1', openStatus: '1', modePayment: '1' },
    { paymentType: '2', openStatus: '1', modePayment: '3' },
  ]
  // The order is that of `SHOP_WAYS`, whatever order the entries have.
  expect(allowedWays(list, '1').map(({ name }) => name)).toEqual(['余额支付', '支付宝', '微信'])
  expect(allowedWays(list, '2').map(({ payType }) => payType)).toEqual(['3'])
  expect(allowedWays(undefined, '1')).toEqual([])
})

// A lone "." becomes NaN, which isn't above 0. 999999.99 is cut to 999999, which is just within
// the limit.
test.each([['0', '输入金额要大于0哦！'], ['.', '输入金额要大于0哦！'], ['999999.99', undefined], ['1000000', '金额最高可输入999999.99哦！']])('%s yuan: %s', (yuan, problem) => {
  expect(findProblem(yuan)).toBe(problem)
})

test('of an amount two decimals are kept, not rounded up', () => expect(twoDecimals('12.349')).toBe('12.34'))

test.each([
  ['{"logo":"a.png","userName":"林小满"}', '林小满'],
  ['{"logo":"a.png"}', ''],
  // The code of a paid payment, sent by a phone that has paid nothing.
  ['1', ''],
  ['paid', ''],
])('the customer writes %s, and is called "%s"', (letter, payer) => expect(readPayer(letter)).toBe(payer))
