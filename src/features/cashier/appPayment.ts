import { onScopeDispose } from 'vue'
import { useBusy } from '@/lib/busy'
import { redirect } from '@/navigation'
import type { Id } from '@/store/action'
import { CASHIER_PAY_TYPE } from '@/store/cashier'
import { createCloudPayAction, createWxAppOrderAction, createZfbAppOrderAction } from '@/store/payments'
import { getEnv } from '@/tenant/profile'
import { fetchPayState } from './api'

interface Payment { orderId: Id, jumpType: string, mergePay?: 1, balanceAmt?: number }

const APPS: Record<string, (payment: Payment) => Promise<void>> = {
  [CASHIER_PAY_TYPE.wxPay]: payment => createWxAppOrderAction({ ...payment, wxAppId: getEnv().WX_KEY! }),
  [CASHIER_PAY_TYPE.aliPay]: createZfbAppOrderAction,
  [CASHIER_PAY_TYPE.cloudPay]: createCloudPayAction,
}

const RELEASE = 3000

/** Orders that an app was asked to pay since the app started. */
const tried = new Set<Id>()

/** Pays with other apps. They need not tell how it went, so the button is free again after a while. */
export function useAppPayment() {
  const { busy, run } = useBusy()
  let timer: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(timer))

  const pay = (payType: string, payment: Payment) => run(async () => {
    const { orderId, jumpType } = payment
    // An earlier try may have gone through unheard. Nobody pays twice.
    if (tried.has(orderId) && (await fetchPayState(orderId)).orderStatus === '01')
      return redirect(`/pages/cashier/CashierResult?jumpType=${jumpType}&orderNo=${orderId}`)
    tried.add(orderId)
    await Promise.race([APPS[payType]!(payment), new Promise(resolve => { timer = setTimeout(resolve, RELEASE) })])
  })

  return { busy, pay, isApp: (payType: string) => payType in APPS }
}
