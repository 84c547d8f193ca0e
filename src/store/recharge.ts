import { MEMBERS, request } from '@/gateway'
import { parseUrl } from '@/navigation'
import { toast } from '@/platform/toast'
import { cashierPage } from './cashier'
import { deed, type Doer } from './deed'

/** What is filled, by where the cashier leads back to. */
const ENDPOINTS = {
  walletIndex: 'POST /userAccountRecharge/app/createRechargeOrder',
  virtualIndex: 'POST /userAccountRecharge/app/createVirtualRechargeOrder',
} as const
interface Recharge { account: keyof typeof ENDPOINTS, oemProductId: string }

/** Gives the number that the cashier opens with, which stands in a query. */
const createOrder = deed(({ account }: Recharge) => `recharge ${account}`, async ({ account, oemProductId }) => {
  const { url } = await request(ENDPOINTS[account], { ...MEMBERS, body: 'envelope', data: { oemProductId }, holds: { url: '' } })
  return parseUrl(`?${url.replace(/^\?/, '')}`).query.order
}, { done: '充值订单还没有付款', again: 'harmless' })

/** Orders a recharge and opens the cashier for it. */
export async function orderRecharge(here: Doer & { jumpTo(url: string): void }, recharge: Recharge) {
  const orderNo = await createOrder(here, recharge)
  if (orderNo) here.jumpTo(cashierPage(orderNo, recharge.account))
  else toast('充值订单创建失败，请稍后重试')
}
