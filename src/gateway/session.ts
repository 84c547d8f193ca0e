import { shallowReactive } from 'vue'
import { appEvents } from '@/lib/events'
import { storage } from '@/platform/storage'

/** Who is logged in. The merchant id is as the gateway gave it, a trailing "$" included. */
export const session = shallowReactive({
  token: storage.get('token') ?? '',
  merchantId: storage.get('merchantId') ?? '',
})

export const isLoggedIn = () => !!session.token

/** Runs an action that needs a login; a guest is asked to log in instead. */
export function guardLogin<T>(action: () => T): T | undefined {
  if (isLoggedIn()) return action()
  appEvents.emit('toLogin')
}

/** Drops the login and asks for a new one. */
export function toLogin() {
  session.token = ''
  session.merchantId = ''
  storage.remove('token')
  storage.remove('merchantId')
  appEvents.emit('toLogin')
}
