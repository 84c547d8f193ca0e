import type { Failure } from '@/gateway'
import { useLoaded } from '@/lib/loaded'
import { fromHere, onShow, usePage } from '@/navigation'
import { fetchPayState, PAID, type PayOrder } from './api'

/** The result page, for a payment that is known to have been made. */
export const paidPage = ({ orderNo = '', jumpType = '' }) => `/pages/cashier/CashierResult?orderNo=${orderNo}&isSuccess=1&jumpType=${jumpType}`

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

  async function settle(payment: Promise<unknown>) {
    const here = fromHere()
    await orShowPaid(payment)
    here.jumpTo(paidPage(page.query))
  }

  return { orderNo, jumpType, loaded, showIfPaid, settle }
}
