import { fetchScript } from '@/lib/later'
import { isNative, os } from './device'

/** iPhones leave it to the shopper to close an app. */
export const canLeaveApp = isNative && os === 'android'

export async function leaveApp() {
  const { App } = await fetchScript(() => import('@capacitor/app'))
  await App.exitApp()
}

/** Hands over the phone's back key, until the returned function is called. Where `pressBack` has no use for it, it leaves the app. */
export async function listenToBackKey(pressBack: () => boolean) {
  if (!isNative) return () => {}
  const { App } = await fetchScript(() => import('@capacitor/app'))
  const key = await App.addListener('backButton', () => void (pressBack() || leaveApp()))
  return () => void key.remove()
}

/** Gives the whole screen to the app, or shows the phone's own bars again. */
export async function fillScreen(isFull: boolean) {
  if (!isNative) return
  const { SystemBars } = await fetchScript(() => import('@capacitor/core'))
  await (isFull ? SystemBars.hide() : SystemBars.show())
}

/** Takes away the picture that covers the app while it starts. */
export async function closeLaunchScreen() {
  if (!isNative) return
  const { SplashScreen } = await fetchScript(() => import('@capacitor/splash-screen'))
  await SplashScreen.hide()
}
