import { beforeEach, expect, test, vi } from 'vitest'
import { jumpTo, switchTab } from '@/navigation'
import { openUrl } from '@/platform/openUrl'
import { storage, tabStorage } from '@/platform/storage'
import { fillPlaceholders } from './placeholders'
import { udeskLinkClick, urlLink } from './urlLink'

vi.mock('@/navigation', async importActual => ({
  ...await importActual<object>(),
  jumpTo: vi.fn(),
  switchTab: vi.fn(),
  isKnownPath: (path: string) => path === '/pages/goods/goods-detail',
}))
vi.mock('@/platform/openUrl', async importActual => ({ openUrl: vi.fn((await importActual<typeof import('@/platform/openUrl')>()).openUrl) }))
vi.mock('@/gateway', () => ({ identity: () => ({ token: 'T&1', oemId: '100001' }) }))
vi.mock('@/tenant/profile', async load => {
  const { tenant } = await load<typeof import('@/tenant/profile')>()
  return { tenant: { ...tenant, profile: { ...tenant.profile, SHARE_HOST_ORIGIN: 'https://shop.example' } } }
})

const opened = () => vi.mocked(jumpTo).mock.lastCall?.[0]
const web = (address: string) => `/pages/webview/webview?src=${encodeURIComponent(address)}`

beforeEach(() => {
  vi.clearAllMocks()
  storage.clear()
  vi.spyOn(console, 'warn').mockReturnValue()
})

test.each([
  ['https://shop.example/web-app/index.html?oemId=1&appCode=11#/pages/goods/goods-detail?id=5&shareUserId=7', '/pages/goods/goods-detail?id=5&shareUserId=7'],
  ['https://shop.example/web-app/?x#/pages/cart/cart?from=x', '/pages/cart/cart?from=x'],
  ['$router://pages/goods/goods-detail?id=3', '/pages/goods/goods-detail?id=3'],
  ['/pages/goods/goods-detail?id=3', '/pages/goods/goods-detail?id=3'],
  ['https://h5.example/appointment.html?appointId=8', '/pages/belong-to-mine/appointConfig?appointId=8'],
  ['https://h5.example/store.html#/goods?id=42', '/pages/goods/goods-detail?id=42'],
  ['https://h5.example/store.html?id=3#/goods', '/pages/goods/goods-detail?id=3'],
  ['https://h5.example/store.html?x=1#/personal-center', '/pages/belong-to-mine/personalCenter'],
  ['https://h5.example/store.html#/coupon', '/pages/store-coupon/coupon-list-tab'],
  ['https://h5.example/store.html#/coupon?x=1', web('https://h5.example/store.html#/coupon?x=1')],
  ['https://h5.example/store.html', web('https://h5.example/store.html')],
  ['{"urlIos":"","classIos":"WalletViewController"}', '/pages/wallet/walletIndex'],
  ['https://news.example/a?b=1&c=2#d', web('https://news.example/a?b=1&c=2#d')],
  ['news.example:8080/a', web('https://news.example:8080/a')],
  ['//news.example/a', web('https://news.example/a')],
])('%s opens %s', (link, url) => {
  urlLink(link)
  expect(opened()).toBe(url)
  expect(switchTab).not.toHaveBeenCalled()
})

test.each([
  ['$router://pages/cart/cart?from=x', '/pages/cart/cart', undefined],
  ['https://h5.example/store.html#/list?id=3&cid=9', '/pages/category/category', 'id=3&cid=9'],
  ['https://h5.example/store.html#/', '/pages/index/index', undefined],
])('%s switches to %s', (link, path, query) => {
  urlLink(link)
  expect(switchTab).toHaveBeenCalledExactlyOnceWith(path)
  expect(storage.get('tabQuery')).toBe(query)
  expect(jumpTo).not.toHaveBeenCalled()
})

test.each(['', 'javascript:alert(1)', 'file:///etc/passwd', '{"classIos":"GoneViewController"}', '你好'])('%j opens nothing', link => {
  urlLink(link)
  expect(jumpTo).not.toHaveBeenCalled()
  expect(switchTab).not.toHaveBeenCalled()
})

test.each([
  ['https://shop.example', 'filled', 'filled'],
  ['shop.example', 'filled', 'filled'],
  ['https://shop.example.evil.example', 'kept', 'filled'],
  ['https://shop.example@evil.example', 'kept', 'filled'],
  ['evil.example', 'kept', 'filled'],
  ['//evil.example', 'kept', 'filled'],
  ['/evil.example', 'kept', 'filled'],
  ['http://shop.example', 'kept', 'kept'],
  [' http://blank.example', 'kept', 'kept'],
])('the login in a link to %s is %s, in the merchant’s own %s, and no address holds it', (host, anybodys, merchants) => {
  for (const [fromMerchant, login] of [[false, anybodys], [true, merchants]] as const) {
    for (const store of [storage, tabStorage]) store.clear()
    urlLink(`${host}/a?t={token}&o={oemId}&t2={token}&x={none}`, { fromMerchant })
    const address = decodeURIComponent(opened()!.split('src=')[1]!)
    expect(address).toContain('?t={token}&o={oemId}&')
    const token = login === 'filled' ? 'T%261' : '{token}'
    expect(fillPlaceholders(address)).toContain(`/a?t=${token}&o=100001&t2=${token}&x={none}`)
  }
})

test('another app gets no login', () => {
  vi.mocked(openUrl).mockReturnValue()
  urlLink('weixin://dl/business/?t={token}&o={oemId}', { fromMerchant: true })
  expect(openUrl).toHaveBeenCalledExactlyOnceWith('weixin://dl/business/?t={token}&o=100001')
})

test('a page of the app can’t pass the login on', () => {
  const page = '/pages/webview/webview?src=https://foreign.example/?t={token}'
  urlLink(`https://shop.example/web-app/?x#${page}`)
  expect(opened()).toBe(page)
})

test('a chat link may carry an in-app link', () => {
  udeskLinkClick(`https://chat.example/go?url=${encodeURIComponent('$router://pages/goods/goods-detail?id=5')}`)
  expect(opened()).toBe('/pages/goods/goods-detail?id=5')
  vi.mocked(jumpTo).mockClear()
  udeskLinkClick('https://chat.example/go?url=%E0%A4%A')
  expect(jumpTo).not.toHaveBeenCalled()
})
