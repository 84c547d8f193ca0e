import { handOff } from '@/store/handOff'
import { fetchPayState, PAID } from '../api'
import { createPayOrder, fetchPayCode, type PayCode } from './api'

/** What this phone has begun to pay at a till. The gateway alone knows which order that is, and whether it is paid. */
const begun = handOff('tillPayment', { qrcodeId: '', payAmt: 0, payOrderId: '' })

const find = ({ qrcodeId, payAmt }: PayCode) => {
  const payment = begun.read()
  return payment?.qrcodeId === qrcodeId && payment.payAmt === payAmt ? payment : undefined
}

async function begin({ qrcodeId, payAmt }: PayCode) {
  const { payOrderId } = await createPayOrder(qrcodeId)
  begun.give({ qrcodeId, payAmt, payOrderId })
  return payOrderId
}

/** Orders on their way, by the code that asks for them. */
const coming = new Map<string, Promise<string>>()

/** The order that a code asks for. Whoever tries again, or pays from another page at the same time, pays the same one. */
export async function tillOrder(code: PayCode): Promise<string> {
  const known = find(code)
  if (known) return known.payOrderId
  const name = `${code.qrcodeId} ${code.payAmt}`
  if (!coming.has(name)) coming.set(name, begin(code).finally(() => coming.delete(name)))
  return coming.get(name)!
}

/**
 * By what a code has been paid, if it has. The letter that tells the shop's phone may have come while that was asleep, or
 * without a network: the gateway still knows.
 */
export async function paidMeanwhile(qrcodeId: string): Promise<string | undefined> {
  const { orderId, payType } = await fetchPayCode(qrcodeId)
  const state = orderId ? await fetchPayState(orderId, true).catch(() => undefined) : undefined
  return state?.orderStatus === PAID ? payType : undefined
}

/** Whether this phone has paid what a code asks for. */
export async function isTillPaid(code: PayCode): Promise<boolean> {
  const known = find(code)
  return !!known && (await fetchPayState(known.payOrderId)).orderStatus === PAID
}

/** Where the customer reads what they have paid, and by what. */
export const receiptPage = (qrcodeId: string, payType: string) => `/pages/under-cashier/UnderCashierPayResult?qrcodeId=${qrcodeId}&type=${payType}`
