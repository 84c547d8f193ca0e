/*
 * Runs actions through the gateway against a stubbed `fetch` whose calls stay open until a test
 * answers them. Each call lands in `sent`, so a test picks calls by position and decides in which
 * order the answers arrive. What callers receive is checked apart from what the entry holds,
 * because the two can differ.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { logIn, logOut } from '@/gateway'
import { shownToast } from '@/platform/toast'
import { action } from './action'

/** Calls on their way, oldest first, and what ends them. */
let sent: { call: string, body: string, answer: (fields: object, code?: string) => Promise<void> }[]

beforeEach(async () => {
  sent = []
  // Keeps only the path behind the gateway's base, without the time stamp: a call for status 1
  // reads "GET /orders/1".
  vi.stubGlobal('fetch', (url: string, { method, body }: RequestInit) => new Promise<Response>(resolve => sent.push({
    call: `${method} ${url.split('/ve-dero-vevevo-zadoda')[1]!.split(/[?&]markingTime/)[0]}`,
    body: String(body),
    async answer(fields, code = '000000') {
      resolve(new Response(JSON.stringify({ REP_BODY: { RSPCOD: code, RSPMSG: '服务繁忙', ...fields } })))
      // The timer lets the promise chains behind the answer run out, so entries are settled when
      // `answer` resolves.
      await new Promise(done => setTimeout(done))
    },
  })))
  await logIn({ token: 't', merchantId: '7' })
})
afterEach(logOut)

/**
 * `page` is not part of the key, so all pages of one status share an entry.
 */
const ordersAction = action<{ status: number, page?: number }, { page: number, newer?: boolean }>('GET /orders/{status}', { entry: 'orders', key: ['status'] })
const orders = { status: 1 }
const goodsAction = action<{ id: number }, { name: string }>('POST /goods', { entry: 'goods', key: ['id'], needsSeller: true })
const page = (page: number) => ({ list: [{ page }], page })

test('calls go out as they were once the shop is known; who waits for one hears at once that it can\'t be had now', async () => {
  // The expectation is attached before the answer arrives, so that the rejection finds a handler.
  const tea = expect(goodsAction({ id: 7 })).rejects.toMatchObject({ ok: false })
  await sent[0]!.answer({}, '100001')
  await tea
  expect(goodsAction.entry({ id: 7 })).toMatchObject({ phase: 'error', busy: false })
  void goodsAction({ id: 8 })
  expect(sent.map(({ call }) => call)).toEqual(['GET /api/shop/getSellerId', 'GET /api/shop/getSellerId'])
  await sent[1]!.answer({ sellerId: '17' })
  // Both goods calls waited for the second lookup and go out in the order asked, even though the
  // caller of the first was already turned away.
  expect(sent.slice(2).map(({ call, body }) => [call, body])).toEqual([['POST /goods', '{"id":7}'], ['POST /goods', '{"id":8}']])
  await sent[2]!.answer({ name: '茶' })
  expect(goodsAction.entry({ id: 7 })).toMatchObject({ phase: 'success', data: { name: '茶' } })
})

test('the answer to an older call never replaces that to a newer one', async () => {
  const old = ordersAction(orders)
  void ordersAction(orders)
  void ordersAction({ ...orders, status: 2 })
  await sent[1]!.answer({ ...page(1), newer: true })
  await sent[0]!.answer({ ...page(1), newer: false })
  expect(ordersAction.entry(orders)).toMatchObject({ phase: 'success', busy: false, data: { newer: true } })
  // Whoever awaited the older call still gets its own answer; only the entry ignores it.
  expect(await old).toMatchObject({ newer: false })
  expect(ordersAction.entry({ ...orders, status: 2 })).toMatchObject({ phase: 'prepare', busy: true })
})

test('a failure is told, and leaves what the entry held', async () => {
  void ordersAction(orders)
  await sent[0]!.answer(page(1))
  // Page 2 settles the same entry as page 1, which is why the first page's data must survive this
  // failure.
  const failed = expect(ordersAction({ ...orders, page: 2 })).rejects.toMatchObject({ code: '100001' })
  await sent[1]!.answer({}, '100001')
  await failed
  expect(shownToast.value).toBe('服务繁忙')
  expect(ordersAction.entry(orders)).toMatchObject({ phase: 'error', busy: false, data: { page: 1 } })
})

test.each(['900101', '100401'])('after the code %s buttons come back', async code => {
  void ordersAction(orders)
  await sent[0]!.answer({}, code)
  expect(ordersAction.entry(orders)).toMatchObject({ phase: 'error', busy: false })
})

test('nothing of the shopper stays after a logout, nor comes in late', async () => {
  void ordersAction(orders)
  await sent[0]!.answer(page(1))
  void ordersAction({ ...orders, page: 2 })
  // The second call is still open here, so its answer arrives for an entry that has been cleared.
  logOut()
  await sent[1]!.answer(page(2))
  expect(ordersAction.entry(orders)).toEqual({ phase: 'none', busy: false })
})
