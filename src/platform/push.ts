import { unpack } from '@/lib/json'
import { hasPlugin, usePlugin } from './plugin'

/** What a push message carries for the app. */
export interface PushPayload {
  /** The link that a tap on it opens. */
  skipUrl?: string
  /** The notice in the message centre that it announces. */
  docId?: string | number
}

/** The id by which the tenant's platform reaches this phone. Rejects where no messages come. */
export const getPushClientId = async () => (await usePlugin('AppPush', push => push.getClientInfo())).clientid

/** Calls `open` with what a tapped message carries. One that can't be read is left alone. */
export async function onPushClick(open: (payload: PushPayload) => void) {
  if (!hasPlugin('AppPush')) return
  await usePlugin('AppPush', push => push.addListener('click', ({ payload }) => {
    // Android hands the payload over as the text that was sent.
    const content = unpack<unknown>(payload)
    if (content && typeof content === 'object') open(content)
  }))
}
