import { shallowReactive, shallowReadonly } from 'vue'
import { appEvents } from '@/lib/events'
import { appKey, storage, tabStorage } from '@/platform/storage'
import { caller, OEM, restore } from './caller'

/** A login as the gateway tells it: the answer to a login, or the shopper's own record. */
interface LoginRecord {
  token?: string
  merchantId?: string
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

/** The member whom the phone has served last, also when their login has run out since. */
const MEMBER = appKey('KX_member')

/** What is the phone's own and not a person's, and what only the person themselves can make out (`store/deed.ts`). */
const OF_PHONE = ['deviceId', 'hasConsent', appKey('KX_unsure')]
/** What the guest before a login has brought along: the shop, and those who sent them. */
const OF_VISIT = [...OF_PHONE, 'testStorgeEnv', 'channel', ...['KX_sellerId', 'KX_oemSellerId', 'KX_relation_info', 'KX_recommend_info'].map(appKey)]

// Somebody may have left in another tab of the browser while this one was put away.
if (tabStorage.get(MEMBER) !== storage.get(MEMBER)) tabStorage.clear()

/** Leaves nothing of a person on the phone. */
function endPerson(kept: string[]) {
  storage.clear(kept)
  tabStorage.clear()
  appEvents.emit('personLeft')
}

/** The gateway tells one member with and without a "$". */
const memberOf = (merchantId: string) => merchantId.replace('$', '')

/**
 * Another window of the browser may have logged somebody in or out. This one then begins anew, as theirs. A newer login of
 * the same member serves both, also where the older one has run out: what is being typed stays.
 */
function followOthers(): boolean {
  const login = { token: restore('KX_token'), merchantId: restore('KX_merchantId') }
  const member = memberOf(state.merchantId)
  if (login.token === state.token && memberOf(login.merchantId) === member) return false
  // Where a login has merely run out, this window learns it from the gateway, too.
  if (!login.token && storage.get(MEMBER) === member) return false
  // Of a login that another window is storing there may be only the first half.
  if (!state.token && !login.merchantId) return false
  if (login.token && memberOf(login.merchantId) === (state.token ? member : tabStorage.get(MEMBER))) Object.assign(state, login)
  else location.reload()
  return true
}
addEventListener('storage', () => {
  const wasGuest = !isLoggedIn()
  if (followOthers() && wasGuest) appEvents.emit('shopperChanged')
})

/** Takes in what the gateway tells of the shopper, their login included where it has changed. */
function hold(record: LoginRecord) {
  holdLogin(record.token || session.token, record.merchantId || session.merchantId)
  if (session.merchantId) for (const store of [storage, tabStorage]) store.set(MEMBER, memberOf(session.merchantId))
  for (const [key, field] of Object.entries(PROFILE)) storage.set(key, record[field] ?? '')
}

export const holdRecord = (record: LoginRecord) => { if (!followOthers()) hold(record) }

/** Takes in a login, and tells the app of it once everything is stored. */
export async function logIn(record: LoginRecord) {
  const member = memberOf(record.merchantId || session.merchantId)
  if (member && ![undefined, member].includes(storage.get(MEMBER))) endPerson(OF_VISIT)
  hold(record)
  storage.set(appKey('KX_is_out_of_auth'), 'no')
  // Whoever logged them in takes in the rest first. Much later, the page below would ask for everything a second time.
  await Promise.resolve()
  appEvents.emit('shopperChanged')
}

/** Ends the login on the shopper's wish: nothing of the person stays on the phone. */
export function logOut() {
  Object.assign(state, { token: '', merchantId: '' })
  endPerson(OF_PHONE)
  storage.set(appKey('KX_is_out_of_auth'), 'yes')
}

/** Runs an action that needs a login; a guest is asked to log in instead. */
export function guardLogin<T>(action: () => T): T | undefined {
  if (isLoggedIn()) return action()
  appEvents.emit('toLogin')
}

/** Drops a login that the gateway no longer takes and asks for a new one. */
export function dropLogin() {
  // Only the older login was refused.
  if (followOthers()) return appEvents.emit('shopperChanged')
  const ranOut = isLoggedIn()
  holdLogin('', '')
  appEvents.emit('toLogin')
  // Much of what was refused with the old login is there for guests.
  if (ranOut) appEvents.emit('shopperChanged')
}
