import { storage } from './storage'

/** A phone package puts this on its page before any script runs. */
const bridge = (globalThis as { Capacitor?: { isNativePlatform(): boolean, getPlatform(): string } }).Capacitor

/** Whether the app runs in a phone package, not in a browser. */
export const isNative = bridge?.isNativePlatform() ?? false

/** The phone's system; in a browser the one it comes closest to. */
export const os = (isNative ? bridge!.getPlatform() === 'ios' : /iPhone|iPad|Macintosh/.test(navigator.userAgent)) ? 'ios' : 'android'

/** The version of the installed app. */
export const app = { version: __APP_VERSION__ }

if (isNative) {
  // The package may carry another number than this build; the phone answers before anybody compares versions.
  import('@capacitor/app').then(({ App }) => App.getInfo()).then(info => { app.version = info.version }, () => {})
}

/** The id that the tenant's platform knows this phone by. It is made once and kept. */
export function getDeviceUuid(): string {
  const known = storage.get('deviceId')
  if (known) return known
  const bytes = crypto.getRandomValues(new Uint8Array(16))
  const uuid = Array.from(bytes, byte => byte.toString(16).padStart(2, '0')).join('')
  storage.set('deviceId', uuid)
  return uuid
}
