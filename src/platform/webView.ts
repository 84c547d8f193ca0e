import { fetchScript } from '@/lib/later'
import { isNative } from './device'

/** Whether web pages can show in a web view of their own, which can't reach the app. */
export const hasWebView = isNative

/** Shows a web page over the app until the shopper closes it. */
export async function showWebPage(url: string) {
  const { DefaultWebViewOptions, InAppBrowser } = await fetchScript(() => import('@capacitor/inappbrowser'))
  await new Promise<void>((resolve, reject) => {
    void InAppBrowser.addListener('browserClosed', resolve)
    InAppBrowser.openInWebView({ url, options: { ...DefaultWebViewOptions, closeButtonText: '关闭', clearCache: false, clearSessionCache: false } }).catch(reject)
  }).finally(() => InAppBrowser.removeAllListeners())
}

/** Takes away the web page that shows over the app, if there is one. */
export async function closeWebPage() {
  const { InAppBrowser } = await fetchScript(() => import('@capacitor/inappbrowser'))
  await InAppBrowser.close().catch(() => {})
}
