import { watch } from 'vue'
import { urlLink } from '@/builder/links'
import { noticeIsRead } from '@/features/account/api'
import { creditPage } from '@/features/catalogue/credit'
import { isLoggedIn, sellerId } from '@/gateway'
import { watchPictures } from '@/kit/missingPictures'
import { appEvents } from '@/lib/events'
import { preloadPage, pressBack, topPage } from '@/navigation'
import { isNative, os } from '@/platform/device'
import { closeLaunchScreen, listenToBackKey } from '@/platform/frame'
import { onLaunchLink } from '@/platform/launch'
import { watchNetwork } from '@/platform/network'
import { onPushClick, type PushMessage } from '@/platform/push'
import { useOemConfig, useServiceConfig } from '@/store/oemConfig'
import { useOrderCounts } from '@/store/orderCounts'
import { creditSharers } from '@/store/relation'
import { useUser } from '@/store/user'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'
import { offerCamera } from './camera'
import { followClipboard, openLaunchLink, openPushRouterUrl } from './outsideLinks'

const quietly = (call: Promise<unknown>) => void call.catch(() => {})

function openPush({ skipUrl, docId }: PushMessage) {
  openPushRouterUrl(skipUrl)
  if (docId && has('messageCentre') && isLoggedIn()) quietly(noticeIsRead(docId))
}

/** What the first page can do without. */
function startRest() {
  void watchNetwork()
  if (has('serviceConfig')) useServiceConfig()
}

/** The other tabs open at once when their scripts are here. */
const warmTabs = () => tenant.tabBar.forEach(({ path }) => preloadPage(path))

/** Starts what lives beside the pages. Nothing here holds up the first page, and what fails has told the shopper. */
export function startApp() {
  void sellerId()
  useUser()
  useOrderCounts()
  useOemConfig()
  setTimeout(startRest, 1000)
  setTimeout(warmTabs, 4000)

  // iPhones show that something is pressed only where touches are listened to.
  document.addEventListener('touchstart', () => {}, { passive: true })
  // They would enlarge the page to a field with small letters, and an app has no way back. In browsers two fingers still do.
  if (os === 'ios') document.querySelector<HTMLMetaElement>('[name=viewport]')!.content += ', maximum-scale=1'

  // Texts from outside have links in them.
  appEvents.on('openLink', link => urlLink(link))

  watchPictures()
  creditSharers()
  // A page credits who led to it as it opens, not when the shopper comes back to it.
  let newest = 0
  watch(topPage, page => {
    if (page!.id <= newest) return
    newest = page!.id
    creditPage(page!)
  }, { immediate: true })

  void onPushClick(openPush)
  void onLaunchLink(openLaunchLink)
  void listenToBackKey(pressBack)
  if (isNative && os === 'android') offerCamera()
  if (topPage.value!.path !== '/pages/ad/ad-splash') void closeLaunchScreen()

  void followClipboard()
  document.addEventListener('visibilitychange', () => { if (!document.hidden) void followClipboard() })
}
