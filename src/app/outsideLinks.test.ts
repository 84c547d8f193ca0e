/*
 * Checks where links from other apps and texts on the clipboard lead, and whom they credit.
 * Navigation, clipboard and relation are mocked at their edges, so that a test reads the outcome
 * from the last call to `jumpTo` and `userRelationHandle`. Jumps wait for a timer, so timers are
 * fake and must be run before looking.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { jumpTo } from '@/navigation'
import { clearClipboard, readClipboard } from '@/platform/clipboard'
import { storage } from '@/platform/storage'
import { userRelationHandle } from '@/store/relation'
import { followClipboard, openLaunchLink } from './outsideLinks'

// Only `jumpTo` is replaced. The links are still taken apart by the real `parseUrl`.
vi.mock('@/navigation', async importActual => ({ ...await importActual<object>(), jumpTo: vi.fn() }))
vi.mock('@/platform/clipboard', () => ({ readClipboard: vi.fn(), clearClipboard: vi.fn(async () => {}) }))
vi.mock('@/store/relation', () => ({ userRelationHandle: vi.fn() }))

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  storage.clear()
  // What the cashier would have left before the shopper went away to pay; the payment rows expect
  // both in the address of the result.
  storage.set('jumpType', 1)
  storage.set('orderId', '99')
})
afterEach(() => { vi.useRealTimers() })

const RESULT = '/pages/cashier/CashierResult'

// The address to open and the credit are checked apart, as a link may bring one without the other:
// a `UID` without goods credits and opens nothing.
test.each([
  ['wexley://product/detail?productId=88&UID=5', '/pages/goods/goods-detail?id=88', { shareUserId: '5', productId: '88' }],
  ['wexley://product/detail?goods=88', '/pages/goods/goods-detail?id=88', undefined],
  ['wexley://product/detail?UID=5', undefined, { shareUserId: '5', productId: undefined }],
  ['wexley://product/detail', undefined, undefined],
  ['wexley://product/list?productId=88', undefined, undefined],
  ['dovrane://index/index?errCode=0000&x=1', `${RESULT}?jumpType=1&orderNo=99`, undefined],
  ['dovrane://index/index?x=1&errCode=1000', `${RESULT}?error=支付取消&jumpType=1&orderNo=99`, undefined],
  ['dovrane://index/index?x=1', undefined, undefined],
])('the launch link %s opens %s', (link, url, sharing) => {
  openLaunchLink(link)
  vi.runAllTimers()
  expect(vi.mocked(jumpTo).mock.lastCall?.[0]).toBe(url)
  expect(vi.mocked(userRelationHandle).mock.lastCall?.[0]).toEqual(sharing)
})

// Foreign addresses are blanked before a channel is looked for. So the `chl` of a drawn code is
// passed over, while one in the shop's own address, or after the foreign one in the same text,
// counts.
test.each([
  ['chl=App&UID=123', 'App', { shareUserId: '123' }],
  ['chl=Store01&uid=5', 'Store01', { shareUserId: '5' }],
  ['看这个 chl=Promo 密码1234', 'Promo', undefined],
  ['chl=Promo', 'Promo', undefined],
  ['明天买茶', undefined, undefined],
  [`${location.origin}/web-app/?chl=Fair&uid=5#/pages/index/index`, 'Fair', { shareUserId: '5' }],
  ['https://codes.example/draw?size=200&chl=otpauth://totp/shop?secret=JBSWY3DP&uid=5', undefined, undefined],
  ['扫码codes.example/draw?chl=JBSWY3DP，再输入chl=Promo', 'Promo', undefined],
])('the copied text %s', async (text, channel, sharing) => {
  vi.mocked(readClipboard).mockResolvedValue(text)
  await followClipboard()
  expect(storage.get('channel')).toBe(channel)
  expect(vi.mocked(userRelationHandle).mock.lastCall?.[0]).toEqual(sharing)
  expect(jumpTo).not.toHaveBeenCalled()
})

// `times` is also the id of the goods, so the rows copy different texts. That matters because the
// text last read is remembered from test to test. When clearing fails it stays remembered, and the
// second look stops there.
test.each([
  ['copied goods open each time they are copied', async () => {}, 2],
  ['goods that stay on the clipboard open once', async () => { throw new Error('not allowed') }, 1],
])('%s', async (_, clear, times) => {
  vi.mocked(clearClipboard).mockImplementation(clear)
  vi.mocked(readClipboard).mockResolvedValue(`wexley://product/detail?productId=${times}`)
  await followClipboard()
  await followClipboard()
  vi.runAllTimers()
  expect(jumpTo).toHaveBeenCalledTimes(times)
})

test('two looks at once follow a link once', async () => {
  let clipboard = 'wexley://product/detail?productId=9'
  // The second answer comes when the first has been dealt with.
  const waits = [0, 100]
  // Takes the text at once but gives it later, as a slow clipboard does. Were the looks not
  // queued, the second would hold the link from before the clearing and open it again.
  vi.mocked(readClipboard).mockImplementation(async () => {
    const seen = clipboard
    await new Promise(resolve => setTimeout(resolve, waits.shift()))
    return seen
  })
  vi.mocked(clearClipboard).mockImplementation(async () => { clipboard = '' })
  void followClipboard()
  void followClipboard()
  // The async form also lets promises run between timers, which the second look needs, as it
  // starts only after the first has ended.
  await vi.runAllTimersAsync()
  expect(jumpTo).toHaveBeenCalledTimes(1)
})
