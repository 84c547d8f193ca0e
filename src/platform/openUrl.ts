import { webUrl } from '@/lib/webUrl'
import { isNative } from './device'
import { usePlugin } from './plugin'

/** Besides web pages: the phone itself, the app stores, and the chat, payment and map apps that shops lead to. */
const SCHEMES = /^(tel|sms|mailto|itms-apps|market|weixin|alipays|baidumap|androidamap|iosamap|app-settings):/i

/**
 * An address as phones can read it: iPhones open none with a letter that has no place there, and take what stands before
 * a "\" for a name, where the app has seen the host.
 */
export const plainUrl = (url: string) => (webUrl(url)?.href ?? url).replace(/[^!-~]|[\\^`{|}]/gu, encodeURIComponent)

/** Opens an address outside the app: a web page in the browser, any other in the app that it belongs to. */
export function openUrl(url: string) {
  if (!webUrl(url) && !SCHEMES.test(url)) return console.warn('no address to open:', url.split('?')[0])
  if (isNative) void usePlugin('AppLauncher', phone => phone.openUrl({ url: plainUrl(url) }))
  else if (webUrl(url)) window.open(url, '_blank', 'noopener')
  else location.href = url
}

/** Whether the phone has an app that opens addresses of this scheme. The demo shops take it for there. */
export const isInstalled = (scheme: string): Promise<boolean> =>
  isNative ? usePlugin('AppLauncher', phone => phone.canOpenUrl({ url: `${scheme}://` })).then(({ value }) => value) : Promise.resolve(__STAND_INS__)

/** Opens an app by an address of its own. False when the phone stays where it is, having no such app. */
export function openApp(url: string): Promise<boolean> {
  if (isNative) return usePlugin('AppLauncher', phone => phone.openUrl({ url })).then(({ completed }) => completed)
  // A browser doesn't tell. When the app opens, the page goes out of sight.
  return new Promise(resolve => {
    const leave = () => settle(true)
    const patience = setTimeout(() => settle(false), 1500)
    function settle(opened: boolean) {
      clearTimeout(patience)
      document.removeEventListener('visibilitychange', leave)
      resolve(opened)
    }
    document.addEventListener('visibilitychange', leave)
    openUrl(url)
  })
}
