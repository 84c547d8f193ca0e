/*
 * Ties the codes of user centre menu entries to what a tap does and to who is offered the entry.
 * Most entries open a fixed page; others scan a code, start a chat or look for an update. Shopper
 * and tenant state is read inside the functions, at the time they are called, so a login or logout
 * needs no new map.
 */
import { scannedPage } from '@/features/cashier'
import { launchServer } from '@/features/service'
import { hereOnTop } from '@/kit/here'
import { jumpTo } from '@/navigation'
import { os } from '@/platform/device'
import { scanCode } from '@/platform/scan'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'
import { checkForUpdate, jumpAppStoreComment } from '@/store/update'
import { useUser } from '@/store/user'
import { openMemberCentre } from './userCenter'

interface MenuKind {
  /** Kinds without one are shown and lead nowhere. */
  act?: () => unknown
  /** Whether this shopper has any use for it; everybody has when it isn't given. */
  isOffered?: () => boolean
}

/**
 * Returns a fresh object, which entries with a condition spread to add their `isOffered`.
 */
const page = (path: string): MenuKind => ({ act: () => jumpTo(path) })

async function toQRCodeReader() {
  // Taken before the scan is awaited, so it stands for the page that was on top at the tap.
  const here = hereOnTop()
  // Without a scan result, or without "qrcodeId=" in its text, `piece` is undefined and nothing
  // opens.
  const piece = (await scanCode())?.text.split('qrcodeId=')[1]
  // Takes digits to the very end: "qrcodeId=12" opens the cashier page, while "qrcodeId=12&a=1"
  // leaves "12&a=1" and is ignored.
  if (piece && /^\d+$/.test(piece)) here.jumpTo(scannedPage('UnderCashierThirdPay?qrcodeId=', piece))
}

async function checkAppVersion() {
  if (!await checkForUpdate()) toast('当前已是最新版本')
}

/** The entry opens the link that the merchant gave it. */
export const CUSTOM = -1

/** The kinds of menu entries, by the code that the page designer saves. */
export const USER_CENTER_MENU_TYPE = new Map<unknown, MenuKind>([
  [CUSTOM, {}],
  [1, page('/pages/virtual/virtualIndex')],
  [2, {}],
  [3, page('/pages/wallet/walletIndex')],
  [4, page('/pages/store-coupon/coupon-list-tab')],
  [5, page('/pages/cardPackage/CardPackageIndex')],
  [6, { act: openMemberCentre }],
  [7, { act: toQRCodeReader }],
  [8, page('/pages/under-cashier/UnderCashierPayCode')],
  [9, {}],
  [10, { ...page('/pages/distribution-sale/distribution-sale-center'), isOffered: () => useUser().isAgent }],
  [11, page('/pages/belong-to-mine/mineQrcode')],
  [12, {}],
  [13, {}],
  [14, {}],
  [15, {}],
  [16, page('/pages/user-defined/user-about')],
  [17, { act: launchServer }],
  [18, {}],
  [19, page('/pages/store-order/assemble-order')],
  [20, page('/pages/address/address-list')],
  [21, { ...page('/pages/activity/activity-internal'), isOffered: () => !!useUser().storeUserInfo.insideBuyStatus }],
  [22, page('/pages/login-about/protocol?type=1')],
  [23, page('/pages/login-about/protocol?type=2')],
  [24, { act: checkAppVersion }],
  [25, {
    // Chosen at the tap: shoppers with a `storeExclusiveUserId` get the guide's page, others the
    // empty one.
    act: () => jumpTo(`/pages/distribution-sale/${useUser().storeExclusiveUserId ? 'call-guide' : 'guide-empty'}`),
    isOffered: () => useOemConfig().storeOemConfig.model === 2,
  }],
  [26, page('/pages/distribution-sale/distribution-goods-list')],
  [27, { act: jumpAppStoreComment, isOffered: () => os === 'ios' }],
])
