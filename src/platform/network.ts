import { shallowReactive } from 'vue'
import { appEvents } from '@/lib/events'
import { fetchScript } from '@/lib/later'

/**
 * The phone's connection as it is now; `networkType` is "wifi", "4g" for any mobile data, "none" or "unknown". Until
 * the phone has told it counts as one that costs money.
 */
export const network = shallowReactive({ isConnected: navigator.onLine, networkType: '4g' })

/** Follows the connection for the life of the app. */
export async function watchNetwork() {
  const { Network } = await fetchScript(() => import('@capacitor/network'))
  const take = ({ connected, connectionType }: { connected: boolean, connectionType: string }) => {
    Object.assign(network, { isConnected: connected, networkType: connectionType === 'cellular' ? '4g' : connectionType })
    appEvents.emit('network-change', { ...network })
  }
  await Network.addListener('networkStatusChange', take)
  take(await Network.getStatus())
}
