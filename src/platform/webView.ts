import { fetchScript } from '@/lib/later'
import { pause } from '@/lib/pause'
import { tenant } from '@/tenant/profile'
import { isNative } from './device'
import { plainUrl } from './openUrl'
import { appKey, storage } from './storage'

/** Whether web pages can show in a web view of their own, which can't reach the app. */
export const hasWebView = isNative

/** Phones let a package load nothing without https, unless its gateway has none. Browsers, too, ask for pages within the app by it. */
const secured = (url: string) => url.replace(/^http:/, new URL(tenant.profile.API_HOST).protocol)

/** There as long as the web view's cookies are those of the person who uses the phone: it leaves with them. */
const OWN_COOKIES = appKey('KX_webCookies')

async function show(url: string, leaving: AbortSignal) {
  const left = new Promise<false>(resolve => leaving.addEventListener('abort', () => resolve(false)))
  const { DefaultWebViewOptions, InAppBrowser } = await fetchScript(() => import('@capacitor/inappbrowser'))
  const closed = new Promise<true>(resolve => void InAppBrowser.addListener('browserClosed', () => resolve(true)))
  const isOthers = !storage.get(OWN_COOKIES)
  try {
    await InAppBrowser.openInWebView({ url: secured(plainUrl(url)), options: { ...DefaultWebViewOptions, closeButtonText: '关闭', clearCache: isOthers, clearSessionCache: isOthers } })
    storage.set(OWN_COOKIES, true)
    const isDone = await Promise.race([closed, left])
    // The end that the app itself brings about may come without an event.
    if (!isDone) await InAppBrowser.close().then(() => Promise.race([closed, pause(1000)]), () => {})
    return isDone
  } finally {
    await InAppBrowser.removeAllListeners()
  }
}

let last: Promise<unknown> = Promise.resolve()

/**
 * Shows a web page over the app until the shopper closes it, which gives true, or `leaving` takes it away. No event says
 * which page has closed, so each waits until the one before is gone.
 */
export function showWebPage(url: string, leaving: AbortSignal): Promise<boolean> {
  const shown = last.then(() => !leaving.aborted && show(url, leaving))
  last = shown.catch(() => {})
  return shown
}
