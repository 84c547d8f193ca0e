/*
 * Checks how an opened envelope's answer is read and how its claims are summed up.
 */
import { expect, test, vi } from 'vitest'
import { claimsTitle, openBag } from './redBag'

test('an amount of money is a text, however it comes, and no digit of it is counted up', async () => {
  vi.stubGlobal('fetch', async () => new Response('{"REP_BODY":{"RSPCOD":"000000","data":{"result":"1","money":12.5}}}'))
  expect(await openBag({ bId: '7' })).toMatchObject({ result: 1, money: '12.5' })
})

// Without remainCount the whole count is taken as left, so 5 - 5 gives 0/5.
test.each([
  [{ count: 10, remainCount: 4, amount: 0 }, '领取6/10个'],
  [{ count: 5, remainCount: 0, amount: 1000 }, '5个红包共10元已抢光.'],
  [{ count: 5, amount: 1000 }, '领取0/5个'],
])('who has taken of %j', (claims, title) => {
  expect(claimsTitle({ ...claims, logs: [] })).toBe(title)
})
