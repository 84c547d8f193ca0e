import { beforeEach, expect, test, vi } from 'vitest'
import { jumpTo, switchTab } from '@/navigation'
import { storage } from '@/platform/storage'
import { udeskLinkClick, urlLink } from './urlLink'

vi.mock('@/navigation', async importActual => ({
  ...await importActual<object>(),
  jumpTo: vi.fn(),
  switchTab: vi.fn(),
  isKnownPath: (path: string) => path === '/pages/goods/goods-detail',
}))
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

test('the login goes to the tenant’s own hosts, elsewhere only with the merchant’s links, and never in the open', () => {
  const link = (host: string) => `${host}/a?t={token}&o={oemId}&t2={token}&x={none}`
  const filled = (host: string, token = 'T%261') => web(`${host}/a?t=${token}&o=100001&t2=${token}&x={none}`)
  const opens = (host: string, fromMerchant: boolean, address: string) => {
    urlLink(link(host), { fromMerchant })
    expect(opened()).toBe(address)
  }
  opens('https://shop.example', false, filled('https://shop.example'))
  for (const host of ['https://shop.example.evil.example', 'https://shop.example@evil.example']) {
    opens(host, false, filled(host, '{token}'))
    opens(host, true, filled(host))
  }
  opens('http://shop.example', true, filled('http://shop.example', '{token}'))
  opens(' http://blank.example', true, filled('http://blank.example', '{token}'))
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
