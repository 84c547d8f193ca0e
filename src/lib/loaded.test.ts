/*
 * Drives `useLoaded` with fetches that fail or whose answers are held back, to check what ends up
 * shown. Creating it makes the first call directly, while `load` goes through `inOneGo` and calls
 * only after a pause. That is why some tests wait for a second resolver before they answer.
 */
import { expect, test, vi } from 'vitest'
import { appEvents } from './events'
import { useLoaded } from './loaded'

test('a failed call says why and can be made again; the last answer stays meanwhile', async () => {
  // The first call is the one made on creation. The last failure has an empty message, so the
  // general text stands in for it.
  const fetch = vi.fn().mockRejectedValueOnce({ ok: false, message: '网络请求失败' }).mockResolvedValueOnce('a').mockRejectedValueOnce({ ok: false, message: '' })
  const loaded = useLoaded<string>(fetch)
  await vi.waitFor(() => expect(loaded.problem).toBe('网络请求失败'))
  await loaded.load()
  expect(loaded).toMatchObject({ data: 'a', problem: undefined })
  await loaded.load()
  expect(loaded).toMatchObject({ data: 'a', problem: '没有加载成功' })
})

// The message of an `Error` is not shown, and an answer of undefined counts as a problem although
// the call succeeded.
test.each([
  ['a fault of the app', () => Promise.reject(Object.assign(new TypeError('Cannot read properties of undefined'), { ok: false })), '没有加载成功'],
  ['a guest at a member\'s page', () => Promise.reject({ ok: false, message: '', loginNeeded: true }), '登录后才能查看'],
  ['an answer without what was asked for', () => Promise.resolve(undefined), '暂无数据'],
])('%s ends the wait', async (_, fetch, problem) => {
  const loaded = useLoaded<unknown>(fetch)
  await vi.waitFor(() => expect(loaded.problem).toBe(problem))
})

test('an older answer does not take the place of a newer one', async () => {
  const answers: ((answer: string) => void)[] = []
  const loaded = useLoaded(() => new Promise<string>(resolve => answers.push(resolve)))
  const second = loaded.load()
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  answers[1]!('new')
  await second
  // The second call has raised `question` to 2, so this answer to question 1 is dropped.
  answers[0]!('old')
  await Promise.resolve()
  expect(loaded.data).toBe('new')
})

test('what the shopper has done shows at once, and outweighs an answer that was asked for before', async () => {
  const answers: ((answer: { isLiked: boolean }) => void)[] = []
  const post = useLoaded(() => new Promise<{ isLiked: boolean }>(resolve => answers.push(resolve)))
  // The first question is still open, so the edit is also kept and run over its answer when that
  // comes.
  post.change(() => ({ isLiked: true }))
  expect(post.data).toEqual({ isLiked: true })
  answers[0]!({ isLiked: false })
  await Promise.resolve()
  expect(post.data).toEqual({ isLiked: true })
  const later = post.load()
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  // This question was asked after the edit and began with an empty list of edits, so its answer
  // shows unchanged.
  answers[1]!({ isLiked: false })
  await later
  expect(post.data).toEqual({ isLiked: false })
})

test('what several ask for in one moment is asked once, as things stand at its end', async () => {
  let id = 1
  const fetch = vi.fn(() => Promise.resolve(id))
  const loaded = useLoaded(fetch)
  void loaded.load()
  appEvents.emit('shopperChanged')
  // Set before the pause ends, so the shared call still reads 2.
  id = 2
  await loaded.load()
  expect(loaded.data).toBe(2)
  expect(fetch).toHaveBeenCalledTimes(2)
})

test('what was asked for long ago is asked for again when the phone is online again', async () => {
  const fetch = vi.fn(async () => 'a')
  useLoaded(fetch)
  const asked = async (minutes: number) => {
    vi.spyOn(Date, 'now').mockReturnValue(start + minutes * 60_000)
    dispatchEvent(new Event('online'))
    // Leaves time for the pause before the call to pass.
    await new Promise(resolve => setTimeout(resolve, 10))
    return fetch.mock.calls.length
  }
  const start = Date.now()
  // Six minutes ask again; at seven the answer is only one minute old.
  expect([await asked(4), await asked(6), await asked(7)]).toEqual([1, 2, 2])
  vi.restoreAllMocks()
})
