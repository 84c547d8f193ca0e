import { storage } from './storage'

/** A phone package puts this on its page before any script runs. */
interface Bridge { isNativePlatform(): boolean, getPlatform(): string, isPluginAvailable(name: string): boolean }
const bridge = (globalThis as { Capacitor?: Bridge }).Capacitor

/** Whether the app runs in a phone package, not in a browser. */
export const isNative = bridge?.isNativePlatform() ?? false

/** Whether the phone package brings this native plugin. */
export const isPackaged = (plugin: string) => isNative && bridge!.isPluginAvailable(plugin)

/** The phone's system; in a browser the one it comes closest to. */
export const os = (isNative ? bridge!.getPlatform() === 'ios' : /iPhone|iPad|Macintosh/.test(navigator.userAgent)) ? 'ios' : 'android'

/** A browser on an iPhone: within, all of them are Safari. */
export const isSafari = !isNative && os === 'ios'

/** The version of the installed app: a phone package and the build within it carry the same. */
export const app = { version: __APP_VERSION__ }

const CONSENT = 'hasConsent'

/** A phone package reads nothing of the phone and tells nothing before the shopper has agreed. Browsers don't ask for web pages. */
export const hasConsent = () => !isNative || !!storage.get(CONSENT)
export const giveConsent = () => storage.set(CONSENT, true)

/** The id that the tenant's platform knows this phone by. It is made once and kept. */
export function getDeviceUuid(): string {
  if (!hasConsent()) return ''
  const known = storage.get('deviceId')
  if (known) return known
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  const uuid = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('')
  storage.set('deviceId', uuid)
  return uuid
}
