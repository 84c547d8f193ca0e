/*
 * Lets two logins overlap and settles them in either order; the one begun second must own the
 * session.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { logOut, session } from '@/gateway'
import type { UserInfo } from '@/store/user'
import { enter } from './login'

vi.stubGlobal('fetch', vi.fn(() => new Promise(() => {})))
beforeEach(() => logOut())

test.each([
  ['last', [0, 1]],
  ['first', [1, 0]],
])('who tries another login while one is on its way is who they said last, also when that comes %s', async (_, order) => {
  const arrivals: ((shopper: UserInfo) => void)[] = []
  const logins = [7, 8].map(() => enter(new Promise(resolve => arrivals.push(resolve))).catch(() => {}))
  for (const index of order) {
    // With the order [1, 0] 't1' enters first, and 't0' is then refused as the older one.
    arrivals[index]!({ token: `t${index}`, merchantId: `${index + 7}` })
    await logins[index]
  }
  expect(session).toMatchObject({ token: 't1', merchantId: '8' })
})
