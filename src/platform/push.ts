import { Link } from '@/lib/link'
import { readAs, type Held } from '@/lib/shape'
import { hasPlugin, usePlugin } from './plugin'

/** What a push message carries for the app. */
const message = {
  /** What a tap on it opens. */
  skipUrl: Link,
  /** The notice in the message centre that it announces. */
  docId: '',
}
export interface PushMessage extends Held<typeof message> {}

/** The id by which the tenant's platform reaches this phone. Rejects where no messages come. */
export const getPushClientId = async () => (await usePlugin('AppPush', push => push.getClientInfo())).clientid

/** Calls `open` with what a tapped message carries. One that can't be read is left alone. */
export async function onPushClick(open: (message: PushMessage) => void) {
  if (!hasPlugin('AppPush')) return
  await usePlugin('AppPush', push => push.addListener('click', ({ payload }) => {
    const content = readAs(message, payload)
    if (content) open(content)
  }))
}
