import { isKnownPath, isOwnTab, parseUrl } from '@/navigation'

/** A page of this app that a link leads to. */
export interface Place {
  url: string
  /** A tab to switch to, whatever its query. */
  isTab?: boolean
}

/** A page of this app as it is shared: behind the "#" of the tenant's web app. */
const SHARED_PAGE = /^https?:\/\/[^/]+\/web-app\/(?:index\.html)?\?.*#(\/pages.*)$/

/** Pages of the tenant's web shop, as page and route, and the part of the query that they keep here. */
const WEB_SHOP_PAGES: [place: RegExp, path: string, keys?: string[]][] = [
  [/^appointment/, '/pages/belong-to-mine/appointConfig', ['appointId']],
  [/^store#service-order/, '/pages/after-sale/service-order'],
  [/^store#order-list/, '/pages/store-order/order-list-tab', ['active']],
  [/^store#goods/, '/pages/goods/goods-detail', ['id']],
  [/^store#personal-center/, '/pages/belong-to-mine/personalCenter'],
  [/^store#coupon-center/, '/pages/store-coupon/coupon-center'],
  [/^store#coupon$/, '/pages/store-coupon/coupon-list-tab'],
  [/^store#address-list/, '/pages/address/address-list'],
  [/^store#list/, '/pages/category/category', ['id', 'cid']],
  [/^store#$/, '/pages/index/index'],
]

/** Screens of an older app that configured links still name. */
const NATIVE_SCREEN_PAGES: Record<string, string> = {
  QRCodeViewController: '/pages/under-cashier/UnderCashierPayCode',
  VipViewController: '/pages/belong-to-mine/VipCenter',
  CardPackageViewController: '/pages/cardPackage/CardPackageIndex',
  WalletViewController: '/pages/wallet/walletIndex',
  WalletVirtualViewController: '/pages/virtual/virtualIndex',
  WalletRechargeViewController: '/pages/wallet/walletRecharge',
  WalletVirtualRechargeViewController: '/pages/virtual/virtualRecharge',
  WalletWithdrawViewController: '/pages/wallet/walletWithDraw',
}

/** A key's last pair before or after the "#", as it is written. */
const lastPair = (link: string, key: string) => link.match(new RegExp(`.*[?&](${key}=[^&#]*)`))?.[1]

function webShopPage(link: string): string | undefined {
  const [, page = '', route] = /^https?:.*(appointment|store)\.html(?:[^#]*#\/(.*))?/.exec(link) ?? []
  const place = route === undefined ? page : `${page}#${route}`
  const [, path, keys = []] = WEB_SHOP_PAGES.find(([rule]) => rule.test(place)) ?? []
  const query = keys.map(key => lastPair(link, key)).filter(Boolean).join('&')
  return path && path + (query && `?${query}`)
}

const nativeScreenPage = (link: string) =>
  NATIVE_SCREEN_PAGES[[...link.matchAll(/"classIos":"([^"]+)"/g)].at(-1)?.[1] ?? '']

/** Finds the page of this app that a link means, if it means one. */
export function findPlace(link: string): Place | undefined {
  const shared = SHARED_PAGE.exec(link)?.[1] ?? (isKnownPath(parseUrl(link).path) ? link : undefined)
  if (shared) return { url: shared }
  const url = link.startsWith('$router://') ? link.replace('$router://', '/') : webShopPage(link) ?? nativeScreenPage(link)
  return url ? { url, isTab: isOwnTab(url) } : undefined
}
