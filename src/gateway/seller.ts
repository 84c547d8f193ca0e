import { watch } from 'vue'
import { appEvents } from '@/lib/events'
import { toast } from '@/platform/toast'
import { STORE_ROAD } from './roads'
import { holdSellerId, session } from './session'
import { send } from './send'

let asking: Promise<void> | undefined

async function fetchId() {
  const outcome = await send({ endpoint: 'GET /api/shop/getSellerId', keepLogin: true, holds: { sellerId: '' } }, STORE_ROAD)
  asking = undefined
  if (!outcome.ok) toast(outcome.message)
  else if (outcome.body.sellerId) holdSellerId(outcome.body.sellerId)
  else toast('商城暂时打不开，请稍后重试')
}

async function ask() {
  if (!session.sellerId) await (asking ??= fetchId())
}

const known = new Promise<string>(resolve => {
  watch(() => session.sellerId, id => id && resolve(id), { immediate: true })
})

/**
 * The id of the tenant's shop. Where it could not be fetched, `onProblem` is called; it is asked for again
 * when the app returns to the front or the network does.
 */
export function sellerId(onProblem?: () => void): Promise<string> {
  void ask().then(() => { if (!session.sellerId) onProblem?.() })
  return known
}

appEvents.on('network-change', ({ isConnected }) => isConnected && ask())
document.addEventListener('visibilitychange', () => document.visibilityState === 'visible' && ask())
