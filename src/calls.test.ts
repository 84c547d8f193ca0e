import { beforeEach, expect, test, vi } from 'vitest'
import { getActivityDetailAction } from './features/activities/api'
import { createAction, jobAction } from './features/membership/api'
import { membersLevelInfoAction } from './features/membership/levels'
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

const answerNext = (fields: object) => fetched.mockResolvedValueOnce(new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', ...fields } })))

test('a task that is done shows so in the list of tasks', async () => {
  answerNext({ list: [{ id: 6, hasDoTime: 0 }, { id: 7, hasDoTime: 0 }] })
  await jobAction()
  answerNext({ isOver: 1 })
  await createAction({ jobId: 7 })
  expect(jobAction.entry().data!.list).toEqual([{ id: 6, hasDoTime: 0 }, { id: 7, hasDoTime: 1, isOver: 1, canReceiveTime: 1 }])
})

test.each<[string, () => Promise<object>, object, object]>([
  ['the terms of an activity', () => getActivityDetailAction({ id: 7 }), { actType: 11, name: '', act11Vo: { name: '满减' } }, { actType: 11, name: '满减' }],
  ['the prices of levels, where they can be read', membersLevelInfoAction,
    { levelList: [{ sellList: '[{"month":1}]' }, { sellList: '' }] }, { levelList: [{ sellList: [{ month: 1 }] }, { sellList: [] }] }],
])('pages need not unpack %s', async (_, ask, sentBack, expected) => {
  answerNext(sentBack)
  expect(await ask()).toEqual(expected)
})
