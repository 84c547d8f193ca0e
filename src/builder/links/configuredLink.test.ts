/*
 * Follows links from their raw form through `Link` and `handleMultiRoleLink` to what the shopper
 * gets: a page, a message or an order. Navigation, toasts and requests are mocked, so the tests
 * read the outcome from the calls these received.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { request } from '@/gateway'
import { Link } from '@/lib/link'
import { jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import { handleMultiRoleLink } from './configuredLink'

vi.mock('@/navigation', async importActual => {
  const jumpTo = vi.fn()
  return { ...await importActual<object>(), jumpTo }
})
vi.mock('@/platform/toast', async importActual => ({ ...await importActual<object>(), toast: vi.fn() }))
// The login guard runs its action at once, as if the shopper were logged in.
vi.mock('@/gateway', async importActual => ({ ...await importActual<object>(), guardLogin: (action: () => unknown) => action(), request: vi.fn() }))

const goods = '$router://pages/goods/goods-detail?id=1'

beforeEach(() => {
  // The rows that open nothing expect no last call of `jumpTo`, so calls of earlier rows have to
  // be gone.
  vi.clearAllMocks()
  vi.spyOn(console, 'warn').mockReturnValue()
})

// Numbers may come as texts, and a system link without `pageSkipType` opens its page like one with
// 1. Type 4 only warns, and a custom page without an id opens nothing.
test.each([
  [goods, '/pages/goods/goods-detail?id=1'],
  [{ urlType: 2, definedUrl: goods }, '/pages/goods/goods-detail?id=1'],
  [{ definedUrl: goods }, '/pages/goods/goods-detail?id=1'],
  [{ urlType: 1, definedUrl: goods }, '/pages/goods/goods-detail?id=1'],
  [{ urlType: '1', pageSkipType: '1', definedUrl: goods }, '/pages/goods/goods-detail?id=1'],
  [{ urlType: '3', definedUrl: '12' }, '/pages/decorate/basic?id=12'],
  [{ urlType: 4, definedUrl: goods }, undefined],
  [{ urlType: 1, pageSkipType: 7, definedUrl: goods }, undefined],
  [{ urlType: 3, definedUrl: null }, undefined],
  [{ urlType: 1 }, undefined],
])('%j opens %s', (link, url) => {
  handleMultiRoleLink(Link(link))
  expect(vi.mocked(jumpTo).mock.lastCall?.[0]).toBe(url)
})

test('a link whose action is newer than the app says so', () => {
  handleMultiRoleLink(Link({ urlType: 1, pageSkipType: 7 }))
  expect(toast).toHaveBeenCalledWith('当前APP版本过低 请升级后重试')
})

test('a recharge link creates one order, however often it is tapped, and opens the cashier', async () => {
  const link = Link({ urlType: 1, pageSkipType: 2, callBackData: [{ id: 8 }] })
  // The first try fails, which must neither open the cashier nor keep the same link from being
  // tapped again.
  vi.mocked(request).mockRejectedValueOnce({ ok: false, message: '' })
  handleMultiRoleLink(link)
  await new Promise(resolve => setTimeout(resolve))
  expect(jumpTo).not.toHaveBeenCalled()

  // Drops the failed call from the count, so that the single request expected below belongs to the
  // two taps that follow. The order number A1 is read from the query of `url`.
  vi.mocked(request).mockClear().mockResolvedValue({ url: '?order=A1&x=2' })
  handleMultiRoleLink(link)
  handleMultiRoleLink(link)
  await vi.waitFor(() => expect(jumpTo).toHaveBeenCalledWith('/pages/cashier/PayWayList?orderNo=A1&jumpType=2'))
  expect(request).toHaveBeenCalledOnce()
})
