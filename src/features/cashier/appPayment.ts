/*
 * Starts a payment in another app by looking up its pay type in a table and calling the action
 * found there with the loaded order's id. That call races a timer of three seconds inside
 * `attempt` and `run`, so whichever settles first ends the wait; losing the race doesn't cancel
 * the action.
 */
import { onScopeDispose } from 'vue'
import { useBusy } from '@/lib/busy'
import type { Id } from '@/lib/id'
import { tenant } from '@/tenant/profile'
import { CASHIER_PAY_TYPE } from './api'
import { createCloudPayAction, createWxAppOrderAction, createZfbAppOrderAction } from './payments'
import type { usePayOrder } from './payOrder'

interface Merge { mergePay?: 1, balanceAmt?: number }
interface Payment extends Merge { orderId: Id, jumpType: string }

const APPS: Record<string, (payment: Payment) => Promise<void>> = {
  [CASHIER_PAY_TYPE.wxPay]: payment => createWxAppOrderAction({ ...payment, wxAppId: tenant.profile.WX_KEY }),
  [CASHIER_PAY_TYPE.aliPay]: createZfbAppOrderAction,
  [CASHIER_PAY_TYPE.cloudPay]: createCloudPayAction,
}

const RELEASE = 3000

/** Pays with other apps. They need not tell how it went, so the button is free again after a while. */
export function useAppPayment({ loaded, jumpType, attempt }: ReturnType<typeof usePayOrder>) {
  const { busy, run } = useBusy()
  let timer: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(timer))

  // Needs a loaded order and a `payType` for which `isApp` is true, since neither is checked here.
  const pay = (payType: string, merge?: Merge) => run(() => attempt(() => Promise.race([
    APPS[payType]!({ orderId: loaded.data!.orderId, jumpType, ...merge }),
    new Promise(resolve => { timer = setTimeout(resolve, RELEASE) }),
  ])))

  return { busy, pay, isApp: (payType: string) => payType in APPS }
}
