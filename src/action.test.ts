/*
 * Checks what pages see of a call to the gateway: the promise it gives, and the entry that the
 * store keeps with its phase, busy flag and data. The stubbed `fetch` answers nothing by itself.
 * It queues each request in `sent`, and a test ends them one by one in the order it chooses, which
 * is how late, failed and overtaken answers are played. Each test begins with a new store, an
 * empty queue and a shopper who is logged in.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { activityInternalAction, getActivityDetailAction } from './features/activities/api'
import { orderNegotiationHistoryAction } from './features/aftersale/api'
import { listSideBarCategoryAction } from './features/catalogue/api'
import { storeGoodsSearchAction } from './features/catalogue/search'
import { createAction, jobAction } from './features/membership/api'
import { membersLevelInfoAction } from './features/membership/levels'
import { logIn, logOut } from './gateway'
import { shownToast } from './platform/toast'
import { action } from './store/action'

/** Calls on their way, oldest first, and what ends them. */
let sent: { call: string, body: string, answer: (fields: object, code?: string) => Promise<void> }[]

beforeEach(async () => {
  setActivePinia(createPinia())
  sent = []
  // Keeps the method and the path after the common prefix, and cuts the address off at
  // `markingTime`, so that tests can compare calls with plain text such as `GET
  // /api/shop/getCategoryList/3`.
  vi.stubGlobal('fetch', (url: string, { method, body }: RequestInit) => new Promise<Response>(resolve => sent.push({
    call: `${method} ${url.split('/ve-dero-vevevo-zadoda')[1]!.split(/[?&]markingTime/)[0]}`,
    body: String(body),
    // Waits for a timer after the response is handed over, so that the promises that hang on it
    // have run before the test looks at the entry. Without `await` on this, an expectation could
    // see the state before the answer.
    async answer(fields, code = '000000') {
      resolve(new Response(JSON.stringify({ REP_BODY: { RSPCOD: code, RSPMSG: '服务繁忙', ...fields } })))
      await new Promise(done => setTimeout(done))
    },
  })))
  await logIn({ token: 't', merchantId: '7' })
})
afterEach(logOut)

/**
 * Only `status` is in the key: pages 1 and 2 of the same status share an entry, while status 2 has
 * one of its own.
 */
const ordersAction = action<{ status: number, page?: number }, { page: number, newer?: boolean }>('GET /orders/{status}', { entry: 'orders', key: ['status'] })
const orders = { status: 1 }
const page = (page: number) => ({ list: [{ page }], page })

test('calls wait for the shop to be known and then go out as they were; meanwhile the shopper sees what is wrong', async () => {
  const categories = listSideBarCategoryAction()
  await sent[0]!.answer({}, '100001')
  expect(listSideBarCategoryAction.entry()).toMatchObject({ phase: 'error', busy: false })
  const search = storeGoodsSearchAction({ keyword: '茶', keywordRedirect: 1, brandId: 4 })
  // The first question for the shop failed, so the search asks it again. Neither the categories
  // nor the search has gone out yet.
  expect(sent.map(({ call }) => call)).toEqual(['GET /api/shop/getSellerId', 'GET /api/shop/getSellerId'])
  await sent[1]!.answer({ sellerId: '17' })
  // One answer lets both go, also the categories that were asked for before the failure, and in
  // the order of asking.
  expect(sent.slice(2).map(({ call }) => call)).toEqual(['GET /api/shop/getCategoryList/3', 'POST /api/shop/product/searchProductListByKeyName'])
  expect(JSON.parse(sent[3]!.body)).toMatchObject({ keyName: '茶', keywordRedirect: 1, brandId: 4 })
  await sent[2]!.answer({ categoryList: [] })
  expect(await categories).toEqual({ categoryList: [] })
  expect(listSideBarCategoryAction.entry()).toMatchObject({ phase: 'success' })
  await sent[3]!.answer({ list: [], url: 'https://shop.example/tea' })
  expect(await search).toMatchObject({ url: 'https://shop.example/tea' })
})

// Two calls share the entry of status 1, and the newer is answered first. The older answer then
// still settles its own promise, but not the entry. Status 2 is left without an answer to show
// that it stays busy on its own.
test('the answer to an older call never replaces that to a newer one', async () => {
  const old = ordersAction(orders)
  void ordersAction(orders)
  void ordersAction({ ...orders, status: 2 })
  await sent[1]!.answer({ ...page(1), newer: true })
  await sent[0]!.answer({ ...page(1), newer: false })
  expect(ordersAction.entry(orders)).toMatchObject({ phase: 'success', busy: false, data: { newer: true } })
  expect(await old).toMatchObject({ newer: false })
  expect(ordersAction.entry({ ...orders, status: 2 })).toMatchObject({ phase: 'prepare', busy: true })
})

test('a failure is told, and leaves what the entry held', async () => {
  void ordersAction(orders)
  await sent[0]!.answer(page(1))
  // The expectation is attached before the answer comes, so that the rejection finds a handler.
  const failed = expect(ordersAction({ ...orders, page: 2 })).rejects.toMatchObject({ code: '100001' })
  await sent[1]!.answer({}, '100001')
  await failed
  expect(shownToast.value).toBe('服务繁忙')
  // The data is still that of page 1, though page 2 failed: a list on the screen needn't vanish
  // with an error.
  expect(ordersAction.entry(orders)).toMatchObject({ phase: 'error', busy: false, data: { page: 1 } })
})

test.each(['900101', '100401'])('after the code %s buttons come back', async code => {
  void ordersAction(orders)
  await sent[0]!.answer({}, code)
  expect(ordersAction.entry(orders)).toMatchObject({ phase: 'error', busy: false })
})

// Page 2 is still on its way at the logout. Its answer must not fill the entry again, so the
// comparison is with the whole entry, and data left in it would fail the test.
test('nothing of the shopper stays after a logout, nor comes in late', async () => {
  void ordersAction(orders)
  await sent[0]!.answer(page(1))
  void ordersAction({ ...orders, page: 2 })
  logOut()
  await sent[1]!.answer(page(2))
  expect(ordersAction.entry(orders)).toEqual({ phase: 'none', busy: false })
})

// The answer to `createAction` is written into the entry of another action. Only the task with the
// id that was sent changes: 7 gets `hasDoTime` 1 and `canReceiveTime` 1, and 6 stays as it was.
test('a task that is done shows so in the list of tasks', async () => {
  void jobAction()
  await sent[0]!.answer({ list: [{ id: 6, hasDoTime: 0 }, { id: 7, hasDoTime: 0 }] })
  void createAction({ jobId: 7 })
  await sent[1]!.answer({ isOver: 1 })
  expect(jobAction.entry().data!.list).toEqual([{ id: 6, hasDoTime: 0 }, { id: 7, hasDoTime: 1, isOver: 1, canReceiveTime: 1 }])
})

// Each row has a name, the call, what the gateway sends and what the page gets. JSON within
// strings arrives parsed, and text that can't be parsed, such as `?`, becomes an empty list.
// Activities not named in `actIds` drop out: with `[31]`, 30 goes and 31 stays.
test.each<[string, () => Promise<object>, object, object]>([
  ['the terms of an activity', () => getActivityDetailAction({ id: 7 }), { actType: 11, name: '', act11Vo: { name: '满减' } }, { actType: 11, name: '满减' }],
  ['the prices of levels, where they can be read', membersLevelInfoAction,
    { levelList: [{ sellList: '[{"month":1}]' }, { sellList: '' }] }, { levelList: [{ sellList: [{ month: 1 }] }, { sellList: [] }] }],
  ['the steps of a negotiation', () => orderNegotiationHistoryAction({ orderServiceId: 7 }),
    { list: [{ opType: 1, opParam: '{"reason":"破了"}' }] }, { list: [{ opType: 1, opParam: { reason: '破了' } }] }],
  ['the activities of goods', () => activityInternalAction({ actType: 13 }),
    { page: 1, actIds: [31], list: [{ actList: '[{"actId":30},{"actId":31}]' }, { actList: '?' }] },
    { page: 1, list: [{ actList: [{ actId: 31 }] }, { actList: [] }] }],
])('pages need not unpack %s', async (_, ask, sentBack, expected) => {
  const answer = ask()
  await sent[0]!.answer(sentBack)
  expect(await answer).toEqual(expected)
})
