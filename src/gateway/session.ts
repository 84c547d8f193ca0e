import { shallowReactive, shallowReadonly } from 'vue'
import { appEvents } from '@/lib/events'
import { getDeviceUuid } from '@/platform/device'
import { appKey, storage } from '@/platform/storage'
import { caller, OEM } from './caller'

/** A login as the gateway tells it: the answer to a login, or the shopper's own record. */
export interface LoginRecord {
  [field: string]: unknown
  token?: string
  merchantId?: string | number
  merchantMobile?: string
  userNickName?: string
  userId?: string
  merchantLogo?: string
}

const state = shallowReactive(caller)

export const session = shallowReadonly(state)

export const isLoggedIn = () => !!session.token

function holdLogin(token: string, merchantId: string) {
  Object.assign(state, { token, merchantId })
  for (const [name, value] of Object.entries({ token, merchantId })) {
    storage.set(appKey(`KX_${name}`), value)
    if (value) storage.set(name, value)
    else storage.remove(name)
  }
}

export function holdSellerId(sellerId: string) {
  state.sellerId = sellerId
  storage.set(appKey('KX_sellerId'), sellerId)
  storage.set(appKey('KX_oemSellerId'), OEM + sellerId)
}

/** Stored entries that hold what a login tells of the shopper. */
const PROFILE = { KX_mobile: 'merchantMobile', KX_nickName: 'userNickName', KX_userId: 'userId', KX_avatar: 'merchantLogo' } as const

/** For whom pages have asked the gateway; nobody while the shopper is a guest. */
let served = state.token ? state.merchantId : undefined
const forget = () => { served = undefined }
appEvents.on('toLogin', forget)
appEvents.on('loginOut', forget)

/**
 * Takes in a login, and tells the app of it once everything is stored.
 * Whoever loads the shopper's record because of `loginSuccess` must not announce that record again.
 */
export async function logIn(record: LoginRecord, { announce = true } = {}) {
  holdLogin(record.token || session.token, String(record.merchantId || session.merchantId))
  for (const [key, field] of Object.entries(PROFILE)) storage.set(key, record[field] ?? '')
  await storage.setLater(appKey('KX_is_out_of_auth'), 'no')
  if (!announce) return
  appEvents.emit('loginSuccess', record)
  if (served === state.merchantId) return
  served = state.merchantId
  appEvents.emit('shopperChanged')
}

appEvents.on('loginSuccess', () => setTimeout(() => appEvents.emit('checkEnvironmentSuccess'), 1000))

/** Ends the login on the shopper's wish: nothing of the person stays on the phone. */
export function logOut() {
  const deviceId = getDeviceUuid()
  Object.assign(state, { token: '', merchantId: '' })
  storage.clear()
  storage.set('deviceId', deviceId)
  storage.set(appKey('KX_is_out_of_auth'), 'yes')
  appEvents.emit('loginOut')
}

/** Runs an action that needs a login; a guest is asked to log in instead. */
export function guardLogin<T>(action: () => T): T | undefined {
  if (isLoggedIn()) return action()
  appEvents.emit('toLogin')
}

/** Drops a login that the gateway no longer takes and asks for a new one. */
export function toLogin() {
  const ranOut = isLoggedIn()
  holdLogin('', '')
  appEvents.emit('toLogin')
  // Much of what was refused with the old login is there for guests.
  if (ranOut) appEvents.emit('shopperChanged')
}
