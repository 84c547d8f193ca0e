import { isNative } from './device'

/** Fits the phone's own parts to the app. Where `pressBack` has no use for the back key, that leaves the app. */
export async function fitFrame(pressBack: () => boolean) {
  if (!isNative) return
  const [{ App }, { StatusBar, Style }] = await Promise.all([import('@capacitor/app'), import('@capacitor/status-bar')])
  await StatusBar.setStyle({ style: Style.Light })
  await App.addListener('backButton', () => void (pressBack() || App.exitApp()))
}

/** Takes away the picture that covers the app while it starts. */
export async function closeLaunchScreen() {
  if (!isNative) return
  const { SplashScreen } = await import('@capacitor/splash-screen')
  await SplashScreen.hide()
}
