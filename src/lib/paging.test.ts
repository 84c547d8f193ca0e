/*
 * Drives lists that grow page by page against fake gateways whose answers, counts and failures are
 * set by hand. `load` brings the next page, `refresh` asks again for the pages in sight, `restart`
 * begins anew and `change` applies an edit at once. The outcome is read from the list's own state
 * and from the page numbers that the mocks were called with.
 */
import { expect, test, vi } from 'vitest'
import { appEvents } from './events'
import { inRows, usePagedList } from './paging'

const pages = (totalSize?: number) => vi.fn(async (page: number, size: number) => ({ list: [`${page}/${size}`], totalSize }))

// With the default page size of 20, 45 items take ceil(45 / 20) = 3 pages. The fake sends one item
// a page, so it is the count that ends the list, not a short page; further loads ask nothing.
test.each([
  [45, 3],
  [40, 2],
  [0, 1],
])('a total of %s is complete after %i pages', async (total, count) => {
  const fetchPage = pages(total)
  const goods = usePagedList(fetchPage)
  for (let turn = 0; turn < 5; turn++) await goods.load()
  expect(fetchPage).toHaveBeenCalledTimes(count)
  expect(goods).toMatchObject({ page: count, hasNoMorePage: true, isLoading: false })
  expect(goods.list).toHaveLength(count)
})

test('a page that fails is asked for again, the first one too', async () => {
  const fetchPage = pages(4).mockRejectedValueOnce({ RSPMSG: '失败' })
  const goods = usePagedList(fetchPage, 2)
  await goods.load()
  expect(goods).toMatchObject({ page: 0, hasFailed: true, hasNoMorePage: false, isLoading: false })
  await goods.load()
  // A failure is known by the settled promise, not by its reason, so a rejection with nothing
  // counts too. Only an `Error` would be thrown on by `load`.
  fetchPage.mockRejectedValueOnce(undefined)
  await goods.load()
  await goods.load()
  expect(goods).toMatchObject({ list: ['1/2', '2/2'], hasFailed: false, hasNoMorePage: true })
  expect(fetchPage.mock.calls.map(([page]) => page)).toEqual([1, 1, 2, 2])
})

test('one page is asked for at a time, and a restart drops what was on its way', async () => {
  const answers: ((list: string[]) => void)[] = []
  const goods = usePagedList(() => new Promise<{ list: string[] }>(resolve => answers.push(list => resolve({ list }))))
  const first = goods.load()
  void goods.load()
  expect(answers).toHaveLength(1)
  // `restart` may ask while a page is on its way: it raises the question number, and the first
  // answer, which comes later, is dropped for its older one.
  const second = goods.restart()
  answers[1]!(['new'])
  await second
  answers[0]!(['old'])
  await first
  expect(goods.list).toEqual(['new'])
})

test('an old answer stands in for a new one until that fails', async () => {
  const fetchPage = pages(9)
  const goods = usePagedList(fetchPage, 2)
  await goods.load()
  fetchPage.mockRejectedValueOnce({ ok: false })
  const renewal = goods.restart()
  expect(goods.list).toHaveLength(1)
  await renewal
  expect(goods.list).toEqual([])
  await goods.load()
  expect(fetchPage.mock.lastCall![0]).toBe(1)
})

// The short page ['c'] doesn't end a list without a count, the empty third page does. The other
// list ends because its second page begins with the same item as its first.
test('without a count a list goes on until a page is empty, or says the same again', async () => {
  const letters = usePagedList<string>(async page => ({ list: [['a', 'b'], ['c'], []][page - 1]! }), 2)
  const all = usePagedList<string>(async () => ({ list: ['a', 'b'] }), 2)
  for (const list of [letters, all]) while (!list.hasNoMorePage) await list.load()
  expect([letters.list, all.list]).toEqual([['a', 'b', 'c'], ['a', 'b']])
})

test('a page that comes empty where there should be more has failed', async () => {
  const goods = usePagedList<string>(async page => page === 1 ? { list: ['a', 'b'], total: 3 } : { list: [] }, 2)
  await goods.load()
  await goods.load()
  expect(goods).toMatchObject({ list: ['a', 'b'], hasFailed: true, hasNoMorePage: false })
})

test('a refresh asks for what is in sight; what lies below comes again, and a row that has moved down stands there once', async () => {
  let orders = [6, 5, 4, 3, 2, 1]
  const fetchPage = vi.fn(async (page: number, size: number) =>
    ({ list: orders.slice((page - 1) * size, page * size).map(id => ({ id })), total: orders.length }))
  const list = usePagedList(fetchPage, 2, 'id')
  for (let turn = 0; turn < 3; turn++) await list.load()
  orders = [7, ...orders]
  list.drawnBy(() => [2, 3])
  fetchPage.mockClear()
  // With 7 on top, page 2 is now [5, 4]. Rows 6 and 5 are kept from page 1, so the key lets only 4
  // in.
  await list.refresh()
  expect(fetchPage.mock.calls.map(([page]) => page)).toEqual([2])
  expect(list).toMatchObject({ list: [6, 5, 4].map(id => ({ id })), page: 2, hasNoMorePage: false })
  while (!list.hasNoMorePage) await list.load()
  expect(list.list.map(({ id }) => id)).toEqual([6, 5, 4, 3, 2, 1])
})

// Taken away, one row is left, so loading starts over at page floor(1 / 2) + 1 = 1 and goes on to
// 3. Left in sight, three gone rows mean up to ceil(3 / 2) = 2 pages of shift, so page 3 brings
// pages 2 and 1 along. Those rows arrive out of order, hence the sort.
test.each([
  ['taken away', false, [4, 5, 6, 7, 8]],
  ['left in sight', true, [1, 2, 3, 4, 5, 6, 7, 8]],
])('what moves up because of rows that the shopper has %s is not left out', async (_, stay, all) => {
  let posts = [1, 2, 3, 4, 5, 6, 7, 8]
  const list = usePagedList(
    async (page, size) => ({ list: posts.slice((page - 1) * size, page * size).map(id => ({ id })), total: posts.length }),
    2, 'id', ({ id }) => !posts.includes(id))
  await list.load()
  await list.load()
  posts = [4, 5, 6, 7, 8]
  if (!stay) list.change(shown => shown.filter(({ id }) => posts.includes(id)))
  while (!list.hasNoMorePage) await list.load()
  expect(list.list.map(({ id }) => id).sort()).toEqual(all)
})

test('what arrives of a refresh is shown, whatever becomes of the rest, which is asked for again', async () => {
  let edition = 'old'
  const fetchPage = vi.fn(async (page: number) => ({ list: [`${edition} ${page}`], total: 3 }))
  const orders = usePagedList(fetchPage, 1)
  for (let turn = 0; turn < 3; turn++) await orders.load()
  edition = 'new'
  orders.drawnBy(() => [0, 1])
  fetchPage.mockRejectedValueOnce({ ok: false })
  await orders.refresh()
  expect(orders).toMatchObject({ list: ['old 1', 'new 2'], hasFailed: true })
  // What failed was a page already here, so this load repeats the refresh of pages 1 and 2 instead
  // of going on to page 3.
  await orders.load()
  expect(orders).toMatchObject({ list: ['new 1', 'new 2'], hasFailed: false })
  fetchPage.mockRejectedValue({ ok: false })
  await orders.refresh()
  expect(orders.list).toEqual(['new 1', 'new 2'])
})

test('what the shopper has done outweighs an answer that was asked for before', async () => {
  let answer!: (page: { list: string[], total: number }) => void
  const comments = usePagedList<string>(() => new Promise(resolve => { answer = resolve }))
  const isWritten = comments.load()
  // This edit runs now and again on the answer; without the filter, 'mine' could stand there
  // twice.
  comments.change(list => ['mine', ...list.filter(comment => comment !== 'mine')])
  expect(comments.list).toEqual(['mine'])
  answer({ list: ['a'], total: 1 })
  await isWritten
  expect(comments.list).toEqual(['mine', 'a'])
})

test('a list that has been asked for is asked for again when the shopper is another one', async () => {
  const fetchPage = pages(4)
  const orders = usePagedList(fetchPage)
  appEvents.emit('shopperChanged')
  expect(fetchPage).not.toHaveBeenCalled()
  await orders.load()
  appEvents.emit('shopperChanged')
  await vi.waitFor(() => expect(fetchPage).toHaveBeenCalledTimes(2))
})

test('a list can be read in rows', async () => {
  const letters = usePagedList(async page => ({ list: page === 1 ? ['a', 'b', 'c', 'd'] : ['e'], totalSize: 5 }), 4)
  const rows = inRows(letters, 2)
  await rows.load()
  await rows.load()
  expect(rows).toMatchObject({ list: [['a', 'b'], ['c', 'd'], ['e']], page: 2, hasNoMorePage: true })
})
