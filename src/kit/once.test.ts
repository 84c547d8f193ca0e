/*
 * Checks that work which failed without an answer makes the next try ask first, and that a known
 * outcome ends the asking. Each try calls `useOnce` anew, so the doubt must outlive the call.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { confirm } from './dialog'
import { useOnce } from './once'

vi.mock('./dialog', () => ({ confirm: vi.fn() }))
beforeEach(() => {
  localStorage.clear()
  vi.mocked(confirm).mockReset()
})

const withdraw = vi.fn<() => Promise<string>>()
/** A page that is opened anew each time. */
const tryIt = () => useOnce('withdrawal', '可能已经提交成功', '仍要提现')(withdraw).catch(() => 'failed')

test('where no answer came, the next try asks first, on whatever page it is made', async () => {
  withdraw.mockRejectedValueOnce({ ok: false, message: '网络请求错误' })
  expect(await tryIt()).toBe('failed')
  expect(confirm).not.toHaveBeenCalled()
  // The reset mock gives undefined, which counts as a no, so `withdraw` isn't called.
  expect(await tryIt()).toBeUndefined()
  expect(withdraw).toHaveBeenCalledTimes(1)
  vi.mocked(confirm).mockResolvedValueOnce(true)
  withdraw.mockResolvedValueOnce('done')
  expect(await tryIt()).toBe('done')
  // A failure with a code is an answer too, so the next try goes ahead unasked.
  withdraw.mockRejectedValueOnce({ ok: false, code: '100001' })
  expect(await tryIt()).toBe('failed')
  withdraw.mockResolvedValueOnce('done')
  expect(await tryIt()).toBe('done')
  expect(confirm).toHaveBeenCalledTimes(2)
})
