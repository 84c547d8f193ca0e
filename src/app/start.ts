import { isLoggedIn, send, sellerId, STORE_ROAD } from '@/gateway'
import { appEvents } from '@/lib/events'
import { pressBack, topPage } from '@/navigation'
import { closeLaunchScreen, fitFrame } from '@/platform/frame'
import { watchKeyboard } from '@/platform/keyboard'
import { onLaunchLink } from '@/platform/launch'
import { watchNetwork } from '@/platform/network'
import { clearBadge, onPushClick, type PushPayload } from '@/platform/push'
import { useOemConfig } from '@/store/oemConfig'
import { creditSharers } from '@/store/relation'
import { useUser } from '@/store/user'
import { has } from '@/tenant/template'
import { followClipboard, openLaunchLink, openPushRouterUrl } from './outsideLinks'
import { fetchSplashAdvert } from './splashAdvert'

function openPush({ skipUrl, docId }: PushPayload) {
  openPushRouterUrl(skipUrl)
  if (docId && has('messageCentre')) void send({ endpoint: 'GET /api/content/isRead', query: { id: docId } }, STORE_ROAD)
}

/** The shopper comes to the app, at its start and whenever they return. */
function enter() {
  void followClipboard()
  void clearBadge()
}

/** Starts what lives beside the pages. Nothing here holds up the first page, and what fails has told the shopper. */
export function startApp() {
  const quietly = (call: Promise<unknown>) => call.catch(() => {})
  void fetchSplashAdvert()
  void sellerId()
  if (isLoggedIn()) void quietly(useUser().getUserInfo())
  void quietly(useOemConfig().getOemConfig())
  if (has('serviceConfig')) setTimeout(() => quietly(useOemConfig().getUDeskCommonConfigData()), 500)

  creditSharers()
  const { shareUserId, suid, U } = topPage.value!.query
  const sharer = shareUserId || suid || U
  if (sharer) appEvents.emit('sharedBy', { shareUserId: sharer })

  void onPushClick(openPush)
  void onLaunchLink(openLaunchLink)
  void fitFrame(pressBack)
  if (topPage.value!.path !== '/pages/ad/ad-splash') void closeLaunchScreen()
  void watchNetwork()
  watchKeyboard()

  enter()
  document.addEventListener('visibilitychange', () => { if (!document.hidden) enter() })
}
