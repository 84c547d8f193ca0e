import { onScopeDispose, ref } from 'vue'
import type { Failure } from '@/gateway'
import { retryOnline } from '@/lib/online'
import { pause } from '@/lib/pause'
import { onHide } from '@/navigation'
import { awaitLetter } from './api'

const NOTHING_YET = '100000'
/** Nobody hears any more. */
const LEFT: Failure = { ok: false, message: '' }

type Hear = (orderId: string, type: 'payCode' | 'payStatus' | 'store') => Promise<string>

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
      while (own === visit) {
        // The gateway holds the question until there is a letter; one that is busy may not.
        const second = pause(1000)
        try {
          const { msg } = await awaitLetter({ orderId, type })
          if (own === visit) return msg
        } catch (failure) {
          if ((failure as Failure).code !== NOTHING_YET) throw failure
          await second
        }
      }
      throw LEFT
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
