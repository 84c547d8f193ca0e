import { EVERYBODY, isLoggedIn, MEMBERS, request, session, type Failure } from '@/gateway'
import { appEvents } from '@/lib/events'
import { appKey, storage } from '@/platform/storage'

/** Who brought the shopper here, and with which goods. */
interface Sharing { shareUserId: string, productId?: string }

const SHARER = appKey('KX_relation_info')
const QUEUE = appKey('KX_recommend_info')

/** Has the gateway note who brought the shopper. */
export const createRelation = ({ shareUserId, productId = '0' }: Sharing, manner: object = MEMBERS) => request('POST /api/goodsDistribution/create', {
  ...manner, body: 'form',
  data: { fromUserId: shareUserId, toUserId: session.merchantId.replace('$', ''), goodsId: productId },
})

/** The last sharer that the gateway hasn't heard of; a new login names them. */
export const getStorageRelation = (): Partial<Sharing> => storage.get<Sharing>(SHARER) ?? {}

async function report(sharing: Sharing) {
  await createRelation(sharing, { ...EVERYBODY, quiet: true })
  if (getStorageRelation().shareUserId === sharing.shareUserId) storage.set(SHARER, {})
}

const queued = () => storage.get<Sharing[]>(QUEUE) ?? []

const queuedBeside = ({ shareUserId, productId }: Sharing) =>
  queued().filter(other => other.shareUserId !== shareUserId || other.productId !== productId)

const enqueue = (sharing: Sharing) => storage.set(QUEUE, [...queuedBeside(sharing), sharing])

/** What the gateway refuses once, it refuses again. What it hasn't heard, or not from this login, waits for the next start or login. */
async function reportQueued(sharing: Sharing) {
  const isHeard = await report(sharing).then(() => true, ({ code, loginNeeded }: Failure) => !!code && !loginNeeded)
  if (isHeard) storage.set(QUEUE, queuedBeside(sharing))
}

/** Credits a sharer with the shopper, at once or after the login. */
export function userRelationHandle(sharing: Sharing) {
  storage.set(SHARER, { shareUserId: sharing.shareUserId })
  enqueue(sharing)
  if (session.merchantId) void reportQueued(sharing)
}

/** Credits all who shared something with the guest that the shopper was, together: the app may be closed any time. */
async function reportQueue() {
  const sharings = queued()
  const { shareUserId = '0' } = getStorageRelation()
  // The gateway also hears of those whom nobody else brought.
  const last = { shareUserId: sharings.some(sharing => sharing.shareUserId === shareUserId) ? '0' : shareUserId }
  await Promise.all([...sharings, last].map(reportQueued))
}

/** From here on sharers are credited. */
export function creditSharers() {
  appEvents.on('sharedBy', userRelationHandle)
  appEvents.on('shopperChanged', () => { if (isLoggedIn()) void reportQueue() })
  // The app may have been closed before the gateway heard of all.
  if (isLoggedIn() && queued().length) void reportQueue()
}
