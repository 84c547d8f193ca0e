/*
 * Turns the refund part of a service record into the steps and the destination that a shopper
 * reads, without keeping any state.
 */
import { CASHIER_PAY_TYPE as PAY } from '@/features/cashier'
import { formatDate } from '@/lib/date'
import { REFUNDED } from './codes'
import type { ServiceRecord } from './records'

type Refund = ServiceRecord['refundInfo'][number]

/** How far the money is on its way back. */
export function moneySteps(refund?: Refund): { title: string, desc: string, date: string }[] {
  // A missing refund gives no steps, and neither does status 0, which an empty record holds.
  if (!refund || ![1, 2, REFUNDED, 4].includes(refund.refundStatus)) return []
  const started = { title: '卖家同意退款', desc: '系统开始退款', date: formatDate(refund.createTime) }
  // Only the refunded status adds the second step, dated by the last change instead of the start.
  return refund.refundStatus !== REFUNDED ? [started] : [started, {
    title: '已退款', desc: '系统已处理退款，退款将原路返回您的支付账户，将会在1-3个工作日到账', date: formatDate(refund.modifyTime),
  }]
}

/** Where the money goes, by how it was paid. */
const ACCOUNTS: Record<string, string> = { [PAY.balance]: '余额', [PAY.unionPay]: '银行账户', [PAY.aliPay]: '支付宝账户', [PAY.wxPay]: '微信账户' }

/**
 * A way of paying without an entry in `ACCOUNTS` falls back to the general sentence.
 */
export function returnedTo({ payInfo }: ServiceRecord): string {
  const account = ACCOUNTS[payInfo.payType]
  return account ? `已退回：${account}` : '已原路退回'
}
