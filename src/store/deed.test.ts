/*
 * Checks that a deed runs once at a time per name, and that after a lost answer the next try looks
 * or asks first. Both deeds share the mocked `call`: `withdraw` has one name for all amounts and
 * can only ask, `book` is named by amount and can look. Clearing `localStorage` forgets doubts,
 * but not which deeds are under way.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { logIn, logOut } from '@/gateway'
import { shownToast } from '@/platform/toast'
import { deed } from './deed'

/**
 * Without `code` or `loginNeeded` the doubt stays; the tests add a `code` to turn this into a
 * refusal.
 */
const LOST = { ok: false, message: '网络请求错误' }
const call = vi.fn<(amount: number) => Promise<string>>()
const look = vi.fn<(amount: number) => Promise<string | undefined>>()
const here = { isHere: vi.fn(), confirm: vi.fn() }

const withdraw = deed('withdrawal', call, { done: '已提交', again: ['可能已经提交', '仍要提现'] })
const book = deed((amount: number) => `booking ${amount}`, call, { done: '预约成功', look })
/**
 * `LEFT` has an empty message, which becomes 'left' here.
 */
const outcome = (doing: Promise<string>) => doing.catch(({ message }) => message || 'left')

beforeEach(() => {
  localStorage.clear()
  vi.resetAllMocks()
  here.isHere.mockReturnValue(true)
  call.mockResolvedValue('done')
})

test('one of a name is done at a time, whatever page it began on', async () => {
  // Not awaited: the name is taken before the first `await` inside, so the second try finds it in
  // use.
  const first = withdraw(here, 20)
  expect(await outcome(withdraw({ ...here }, 20))).toBe('left')
  expect(shownToast.value).toBe('正在处理，请稍候')
  expect([await first, call.mock.calls.length]).toEqual(['done', 1])
  expect(await Promise.all([book(here, 1), book(here, 2)])).toEqual(['done', 'done'])
})

test('where no answer came, the next try asks first; a refusal is an answer', async () => {
  call.mockRejectedValueOnce(LOST)
  expect(await outcome(withdraw(here, 20))).toBe(LOST.message)
  expect(await outcome(withdraw(here, 20))).toBe('left')
  expect([here.confirm.mock.calls.length, call.mock.calls.length]).toEqual([1, 1])
  here.confirm.mockResolvedValueOnce(true)
  call.mockRejectedValueOnce({ ...LOST, code: '100001' })
  await outcome(withdraw(here, 20))
  expect(await withdraw(here, 20)).toBe('done')
  expect(here.confirm).toHaveBeenCalledTimes(2)
})

test('where one can look nobody is asked, and a look that is refused proves nothing', async () => {
  call.mockRejectedValueOnce(LOST)
  await outcome(book(here, 1))
  // The `code` settles nothing here, because `call` hasn't been sent yet; the third try therefore
  // looks again.
  look.mockRejectedValueOnce({ ...LOST, code: '100001' })
  await outcome(book(here, 1))
  look.mockResolvedValueOnce('found')
  expect(await book(here, 1)).toBe('found')
  expect(call).toHaveBeenCalledTimes(1)
  expect(await book(here, 1)).toBe('done')
})

test('who has left is told of its end, and asked before they do it again', async () => {
  here.isHere.mockReturnValue(false)
  expect(await withdraw(here, 20)).toBe('done')
  expect(shownToast.value).toBe('已提交')
  // The doubt was left standing, and the bare `confirm` mock gives undefined, which counts as a
  // no.
  expect(await outcome(withdraw(here, 20))).toBe('left')
  expect(call).toHaveBeenCalledTimes(1)
})

test('who logs out meanwhile is asked when they are back; whoever comes in between is neither asked nor held up, and finds nothing of it', async () => {
  await logIn({ token: 'a', merchantId: '7' })
  // Never settles, so this withdrawal stays under way for merchant 7 until the end.
  call.mockReturnValueOnce(new Promise(() => {}))
  void withdraw(here, 20)
  call.mockRejectedValueOnce(LOST)
  await outcome(book(here, 1))
  logOut()
  expect(JSON.stringify(localStorage)).not.toMatch(/withdrawal|booking/)

  await logIn({ token: 'b', merchantId: '8' })
  expect([await withdraw(here, 20), await book(here, 1)]).toEqual(['done', 'done'])
  expect(look).not.toHaveBeenCalled()
  logOut()

  // '7$' is expected to count as merchant 7, whose lost booking then makes `book` look.
  await logIn({ token: 'c', merchantId: '7$' })
  await book(here, 1)
  expect(look).toHaveBeenCalledOnce()
})
