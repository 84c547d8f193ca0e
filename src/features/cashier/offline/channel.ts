import { onScopeDispose, ref } from 'vue'
import type { Failure } from '@/gateway'
import type { Id } from '@/lib/id'
import { retryOnline } from '@/lib/online'
import { onHide } from '@/navigation'
import { underCashierWaitMsgAction } from './api'

const NOTHING_YET = '100000'

type Hear = (orderId: Id, type: 'payCode' | 'payStatus' | 'store') => Promise<string>

/**
 * Hears what the other phone, or the gateway, says about a pay code while its page is on top.
 * `isDeaf` tells that nobody can be heard any more; `listen` tries again.
 */
export function useChannel(follow: (hear: Hear) => Promise<unknown>) {
  const isDeaf = ref(false)
  let visit = 0
  const leave = () => { visit++ }
  onHide(leave)
  onScopeDispose(leave)

  async function listen() {
    const own = ++visit
    isDeaf.value = false
    const hear: Hear = async (orderId, type) => {
      const heard = await underCashierWaitMsgAction({ orderId, type }).catch((failure: Failure | Error) => {
        if (failure instanceof Error || failure.code !== NOTHING_YET) throw failure
      })
      if (own !== visit) return new Promise(() => {})
      return heard ? heard.msg ?? '' : hear(orderId, type)
    }
    try {
      await follow(hear)
    } catch (failure) {
      if (own === visit) isDeaf.value = true
      if (failure instanceof Error) throw failure
    }
  }
  retryOnline(() => isDeaf.value, listen)

  return { isDeaf, listen }
}
