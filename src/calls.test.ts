/*
 * Checks that an api action hands pages its fields ready to use. A stubbed `fetch` answers for the
 * gateway, and each row gives a reply and what the action must make of it: the empty `name` gives
 * way to the one inside `act11Vo`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { getActivityDetailAction } from './features/activities/api'
import { logIn, logOut, sellerId } from './gateway'

const fetched = vi.fn(async (_url: string, _init: RequestInit) => new Response('{"REP_BODY":{"RSPCOD":"000000","RSPMSG":"","sellerId":"17","data":{}}}'))

beforeEach(async () => {
  vi.stubGlobal('fetch', fetched)
  // What pages share of earlier answers goes with the login.
  logOut()
  await logIn({ token: 't', merchantId: '7' })
  await sellerId()
  fetched.mockClear()
})

/**
 * Serves one fetch only; later ones get the default answer again.
 */
const answerNext = (fields: object) => fetched.mockResolvedValueOnce(new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', ...fields } })))

test.each<[string, () => Promise<object>, object, object]>([
  ['the terms of an activity', () => getActivityDetailAction({ id: 7 }), { actType: 11, name: '', act11Vo: { name: '满减' } }, { actType: 11, name: '满减' }],
])('pages need not unpack %s', async (_, ask, sentBack, expected) => {
  answerNext(sentBack)
  expect(await ask()).toEqual(expected)
})
