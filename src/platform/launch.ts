import { fetchScript } from '@/lib/later'
import { isNative } from './device'

/** Calls `open` with each link by which another app or a web page opens this one, once. */
export async function onLaunchLink(open: (link: string) => void) {
  if (isNative) {
    const { App } = await fetchScript(() => import('@capacitor/app'))
    await App.addListener('appUrlOpen', ({ url }) => open(url))
    return
  }
  // A browser has the link in its address: /?launch=…
  const address = new URL(location.href)
  const link = address.searchParams.get('launch')
  if (!link) return
  address.searchParams.delete('launch')
  history.replaceState(history.state, '', address)
  open(link)
}
