import { onScopeDispose } from 'vue'
import { useBusy } from '@/lib/busy'
import { storage } from '@/platform/storage'
import type { Id } from '@/store/action'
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

/** The last order that an app was asked to pay; phones may close this app meanwhile. */
const TRIED = 'triedPayment'

/** Pays with other apps. They need not tell how it went, so the button is free again after a while. */
export function useAppPayment({ loaded, jumpType, showIfPaid }: ReturnType<typeof usePayOrder>) {
  const { busy, run } = useBusy()
  let timer: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(timer))

  const pay = (payType: string, merge?: Merge) => run(async () => {
    const { orderId } = loaded.data!
    // An earlier try may have gone through unheard.
    if (storage.get<Id>(TRIED) === orderId && await showIfPaid()) return
    storage.set(TRIED, orderId)
    await Promise.race([APPS[payType]!({ orderId, jumpType, ...merge }), new Promise(resolve => { timer = setTimeout(resolve, RELEASE) })])
  })

  return { busy, pay, isApp: (payType: string) => payType in APPS }
}
