import { session, type Failure } from '@/gateway'
import { appEvents } from '@/lib/events'
import { appKey, storage } from '@/platform/storage'
import { action } from './action'

/** Who brought the shopper here, and with which goods. */
interface Sharing { shareUserId: string, productId?: string }

const SHARER = appKey('KX_relation_info')
const QUEUE = appKey('KX_recommend_info')

const createRelation = action<Sharing>('POST /api/goodsDistribution/create', {
  guest: true,
  quiet: true,
  body: 'form',
  fill: ({ shareUserId, productId = '0' }) => ({ data: { fromUserId: shareUserId, toUserId: session.merchantId.replace('$', ''), goodsId: productId } }),
})

/** The last sharer that the gateway hasn't heard of; a new login names them. */
export const getStorageRelation = (): Partial<Sharing> => storage.get<Sharing>(SHARER) ?? {}

async function report(sharing: Sharing) {
  await createRelation(sharing)
  if (getStorageRelation().shareUserId === sharing.shareUserId) storage.set(SHARER, {})
}

const queued = () => storage.get<Sharing[]>(QUEUE) ?? []

function enqueue({ shareUserId, productId }: Sharing) {
  const others = queued().filter(other => other.shareUserId !== shareUserId || other.productId !== productId)
  storage.set(QUEUE, [...others, { shareUserId, productId }])
}

/** Credits a sharer with the shopper, at once or after the next login. */
export function userRelationHandle(sharing: Sharing) {
  storage.set(SHARER, { shareUserId: sharing.shareUserId })
  if (session.merchantId) report(sharing).catch(() => {})
  else enqueue(sharing)
}

/** Credits all who shared something with the guest that the shopper was. */
async function reportQueue() {
  const sharings = queued()
  storage.set(QUEUE, [])
  for (const sharing of sharings) {
    // What the gateway refuses once, it refuses again.
    await report(sharing).catch((failure: Failure) => failure.code || enqueue(sharing))
  }
  // The gateway also hears of those whom nobody brought.
  await report({ shareUserId: '0', ...getStorageRelation() }).catch(() => {})
}

/** From here on sharers are credited. */
export function creditSharers() {
  appEvents.on('sharedBy', userRelationHandle)
  appEvents.on('loginSuccess', () => void reportQueue())
}
