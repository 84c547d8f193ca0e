import type { Failure } from '@/gateway'
import { useLoaded } from '@/lib/loaded'
import { fromHere, holdBack, onShow, usePage } from '@/navigation'
import { storage } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { handOff } from '@/store/handOff'
import { fetchPayState, PAID, type PayOrder } from './api'
import { payAlone } from './payments'

/** The order whose payment was made last, as this phone knows. An address alone proves nothing. */
const paidOrder = handOff('paidOrder', '')
export const isKnownAsPaid = ({ orderNo, isSuccess }: { orderNo?: string, isSuccess?: string }) =>
  isSuccess === '1' && paidOrder.read() === orderNo

/** Notes that a payment has been made, and says where the shopper reads it. */
export function paidPage({ orderNo = '', jumpType = '' }) {
  paidOrder.give(orderNo)
  return `/pages/cashier/CashierResult?orderNo=${orderNo}&isSuccess=1&jumpType=${jumpType}`
}

/** The last order that somebody tried to pay here; phones may close this app meanwhile. */
const TRIED = 'triedPayment'

/** What is to be paid, in whatever it is paid. */
const amountOf = ({ orderAmt, virtualAmt, integralAmt }: PayOrder) => [orderAmt, virtualAmt, integralAmt].join()

/** The order that a page of the cashier is about. Once it is paid, on whichever way, nobody can pay it again. */
export function usePayOrder(ask: (orderNo: string) => Promise<PayOrder>) {
  const page = usePage()
  const { orderNo = '', jumpType = '' } = page.query

  /** Takes the shopper to the result when the gateway has the money already. */
  async function showIfPaid(): Promise<boolean> {
    const here = fromHere(page)
    const isPaid = (await fetchPayState(orderNo)).orderStatus === PAID
    if (isPaid) here.redirect(paidPage(page.query))
    return isPaid
  }

  /** Does what may pay, or have paid: an answer that is bad or lost doesn't say that no money went. */
  const orShowPaid = <Answer>(work: Promise<Answer>): Promise<Answer> => work.catch(async (failure: Failure | Error) => {
    if (!(failure instanceof Error) && !failure.loginNeeded) await showIfPaid()
    throw failure
  })

  const loaded = useLoaded(() => orShowPaid(ask(orderNo)))
  onShow(() => { if (loaded.data) void showIfPaid() })

  /** Begins a payment. An earlier one may have gone through unheard, or been booked only now. */
  async function attempt(pay: () => Promise<unknown>) {
    if (storage.get(TRIED) === orderNo && await showIfPaid()) return
    storage.set(TRIED, orderNo)
    await pay()
  }

  /** Pays from what the shopper has at the shop. The form stays until it is known how that went. */
  async function settle(pay: () => Promise<unknown>) {
    const here = fromHere(page)
    const letGo = holdBack(() => toast('正在付款，请稍候'), page)
    try {
      await attempt(async () => {
        const shown = amountOf(loaded.data!)
        loaded.data = await orShowPaid(ask(orderNo))
        // The shop may have changed the price, and no other app shows it before the money goes.
        if (amountOf(loaded.data) !== shown) return toast('支付金额已更新，请确认后再付款')
        if (await payAlone(loaded.data!.orderId, () => orShowPaid(pay()))) here.jumpTo(paidPage(page.query))
      })
    } finally {
      letGo()
    }
  }

  return { orderNo, jumpType, loaded, attempt, settle }
}
