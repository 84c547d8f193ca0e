import { onScopeDispose } from 'vue'
import type { Failure } from '@/gateway'
import { onHide } from '@/navigation'
import type { Id } from '@/store/action'
import { underCashierWaitMsgAction } from './api'

const NOTHING_YET = '100000'

/** Hears what the other phone, or the gateway, says about a pay code; undefined when the page is left or nobody can say any more. */
export function useChannel() {
  let visit = 0
  const leave = () => { visit++ }
  onHide(leave)
  onScopeDispose(leave)

  return async (orderId: Id, type: 'payCode' | 'payStatus' | 'store'): Promise<string | undefined> => {
    const own = visit
    while (own === visit) {
      try {
        const { msg = '' } = await underCashierWaitMsgAction({ orderId, type })
        return own === visit ? msg : undefined
      } catch (failure) {
        if (failure instanceof Error) throw failure
        if ((failure as Failure).code !== NOTHING_YET) return
      }
    }
  }
}
