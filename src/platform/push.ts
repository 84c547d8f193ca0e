import { unpack } from '@/lib/json'
import { getDeviceUuid, os } from './device'
import { vendor } from './vendor'

/** What a push message carries for the app. */
export interface PushPayload {
  /** The link that a tap on it opens. */
  skipUrl?: string
  /** The notice in the message centre that it announces. */
  docId?: string | number
}

interface PushService {
  getClientInfo(): Promise<{ clientid: string }>
  setBadgeNumber(options: { count: number }): Promise<void>
  addListener(event: 'click', listener: (message: { payload?: unknown }) => void): Promise<unknown>
}

/** A browser gets its messages as "push" events of the window and shows them at the top of the screen. */
const service = vendor<PushService>('AppPush', {
  getClientInfo: async () => ({ clientid: getDeviceUuid() }),
  setBadgeNumber: async () => {},
  addListener: async (_, listener) => addEventListener('push', async event => {
    const { showBanner } = await import('./standIn')
    const message = (event as CustomEvent).detail
    if (await showBanner(message.title, message.text)) listener(message)
  }),
})

/** The id by which the tenant's platform reaches this phone. */
export const getPushClientId = async () => (await service(push => push.getClientInfo())).clientid

/** Clears the number on the app's icon; Android's launchers keep none. */
export const clearBadge = async () => { if (os === 'ios') await service(push => push.setBadgeNumber({ count: 0 })) }

/** Calls `open` with what a tapped message carries. One that can't be read is left alone. */
export const onPushClick = (open: (payload: PushPayload) => void) =>
  service(push => push.addListener('click', ({ payload }) => {
    // Android hands the payload over as the text that was sent.
    const content = unpack<unknown>(payload)
    if (content && typeof content === 'object') open(content)
  }))
