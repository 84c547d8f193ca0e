import type { Failure } from '@/gateway'
import type { Here } from '@/kit/here'
import { useLoaded } from '@/lib/loaded'
import { pause } from '@/lib/pause'
import { holdBack, onHide, onReturn, usePage } from '@/navigation'
import { toast } from '@/platform/toast'
import { handOff } from '@/store/handOff'
import { fetchPayState, PAID, type PayOrder } from './api'
import { handedOver, payByApp, type Merge } from './payments'
import { APPS } from './payWays'

/** The payment that was made last, as this phone knows. An address alone proves nothing. */
const made = handOff('madePayment', { orderNo: '', byWire: false })
export function madePayment({ orderNo, isSuccess }: { orderNo?: string, isSuccess?: string }) {
  const known = made.read()
  return isSuccess === '1' && known?.orderNo === orderNo ? known : undefined
}

/** Notes that a payment has been made, and says where the shopper reads it. */
export function paidPage({ orderNo = '', jumpType = '' }, byWire = false) {
  made.give({ orderNo, byWire })
  return `/pages/cashier/CashierResult?orderNo=${orderNo}&isSuccess=1&jumpType=${jumpType}`
}

/** Milliseconds until the button is free again, whatever has become of another app. */
const RELEASE = 3000

/** What is to be paid, in whatever it is paid. */
const amountOf = ({ orderAmt, virtualAmt, integralAmt }: PayOrder) => [orderAmt, virtualAmt, integralAmt].join()

/** The order that a page of the cashier is about. Once it is paid, on whichever way, nobody can pay it again. */
export function usePayOrder(here: Here, ask: (orderNo: string) => Promise<PayOrder>) {
  const page = usePage()
  const { orderNo = '', jumpType = '' } = page.query

  /** Takes the shopper to the result when the gateway has the money already. */
  async function showIfPaid(): Promise<boolean> {
    const isPaid = (await fetchPayState(orderNo)).orderStatus === PAID
    if (isPaid) here.redirect(paidPage(page.query))
    return isPaid
  }

  const fetchOrder = () => ask(orderNo).catch(async (failure: Failure | Error) => {
    // An order that is paid isn't given out for payment.
    if (!(failure instanceof Error) && !failure.loginNeeded && here.isHere()) await showIfPaid()
    throw failure
  })
  const loaded = useLoaded(fetchOrder)
  /** For another page, where an account may have turned out to hold less than it says here. */
  let wasLeft = false
  onHide(() => { wasLeft = true })
  onReturn(async () => {
    // It may have been paid meanwhile, also by an app that doesn't say so.
    const isPaid = !!loaded.data && await showIfPaid()
    if (isPaid || loaded.data && !wasLeft) return
    wasLeft = false
    void loaded.load()
  })

  /** Whether the order can be paid now. The shopper decides where the gateway may have yet to hear of another app. */
  async function isOpen(): Promise<boolean> {
    const isPaid = await showIfPaid().catch((failure: Failure | Error) => {
      if (failure instanceof Error || failure.loginNeeded) throw failure
    })
    if (isPaid) return false
    if (!handedOver(loaded.data!.orderId).stands()) return true
    return !!await here.confirm({ message: '这笔订单可能已经付过款，还没有到账。\n请稍后再看，以免重复付款。', confirmButtonText: '仍要付款' })
  }

  /** Pays with another app. Some never say how it went. */
  const payThrough = (payType: string, merge?: Merge) => here.run(async () => {
    if (!await isOpen() || !here.isHere()) return
    await Promise.race([payByApp(here, { app: APPS[payType]!, orderId: loaded.data!.orderId, jumpType, ...merge }), pause(RELEASE)])
  })

  /** Pays from what the shopper has at the shop. The form stays until it is known how that went. */
  async function settle(pay: (order: PayOrder) => Promise<unknown>) {
    if (!await isOpen()) return
    const shown = amountOf(loaded.data!)
    const order = await fetchOrder()
    loaded.change(() => order)
    // The shop may have changed the price, and no other app shows it before the money goes.
    if (amountOf(order) !== shown) return toast('支付金额已更新，请确认后再付款')
    if (!here.isHere()) return
    const letGo = holdBack(() => toast('正在付款，请稍候'), page)
    try {
      await pay(order)
      here.jumpTo(paidPage(page.query))
    } finally {
      letGo()
    }
  }

  return { orderNo, jumpType, loaded, payThrough, settle }
}
