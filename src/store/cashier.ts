import { makeQuery } from '@/navigation'
import { handOff } from './handOff'

/** Where a payment came from; the cashier leads back there. */
export const JUMP_TYPE = { orderList: 1, virtualIndex: 2, walletIndex: 3, vipCenter: 4, mine: 5 } as const

/** What the gateway gives in place of an order's number when nothing is left to pay. */
export const NOTHING_TO_PAY = '-1'

/** Where an order is paid, or where the shopper reads that there is nothing to pay. A `payType` leaves only some ways. */
export const cashierPage = (orderNo: string, from: keyof typeof JUMP_TYPE, payType?: string) =>
  (orderNo === NOTHING_TO_PAY ? '/pages/cashier/CashierResult' : '/pages/cashier/PayWayList')
  + makeQuery({ orderNo, jumpType: String(JUMP_TYPE[from]), ...payType && { payType: encodeURIComponent(payType) } })

/** The order that another app was opened to pay, and where that came from. Who is led back by a link finds them here. */
export const awayPayment = { orderId: handOff('orderId', ''), jumpType: handOff('jumpType', '') }
