import { centToYuan } from '@/lib/money'
import { isNative } from '@/platform/device'
import { canPay } from '@/platform/pay'
import { has } from '@/tenant/template'
import { CASHIER_PAY_TYPE, type PayOrder, type PayWay } from './api'
import type { PayApp } from './payments'

const { balance, integral, virtual, activationCode, openAccountCode, aliPay, wxPay, cloudPay, wireTransfer } = CASHIER_PAY_TYPE

/** Ways that take from what the shopper has at the shop. */
const ACCOUNTS: string[] = [balance, integral, virtual]
export const isAccount = (payType: string) => ACCOUNTS.includes(payType)

/** Ways that the shop gives out itself. */
const CODES: string[] = has('shopCodes') ? [activationCode, openAccountCode] : []

/** What is paid with a code that the shopper types. */
export const takesCode = (payType: string) => [...ACCOUNTS, ...CODES].includes(payType)

/** Ways that lead through another app on the phone. */
export const APPS: Record<string, PayApp> = { [aliPay]: 'alipay', [wxPay]: 'wxpay', [cloudPay]: 'unionpay' }

/** The gateway may offer ways that only other apps know how to go, or that this phone can't. */
const OPEN: string[] = [...ACCOUNTS, ...CODES, wireTransfer, ...Object.keys(APPS).filter(payType => canPay(APPS[payType]!))]
export const openWays = ({ payTypeList }: PayOrder) => payTypeList.filter(({ payType }) => OPEN.includes(payType))

/** What a shopper should know who misses a way to pay among those that are offered. */
export function missingWays({ payTypeList }: PayOrder, offered: PayWay[]): string | undefined {
  if (!isNative && payTypeList.some(({ payType }) => payType in APPS && !OPEN.includes(payType))) return '微信、支付宝等支付方式请在手机App中使用'
  return offered.length ? undefined : '暂无可用的支付方式'
}

/** What an order costs, in cents, and the unit that stands behind it. It may have a price in yuan only, or in the shop's own currency only. */
export const priceOf = ({ orderAmt, virtualAmt, virtualMoneyName }: PayOrder) =>
  orderAmt ? { cents: orderAmt, unit: '元' } : { cents: virtualAmt, unit: virtualMoneyName || '元' }

/** An account that doesn't hold enough pays its part, and an app the rest. */
export const needsMerge = (order: PayOrder, { payType, availableBalance }: PayWay) => isAccount(payType) && availableBalance < priceOf(order).cents

export function wayName({ payType, payTypeName, availableBalance }: PayWay): string {
  if (payType === virtual) return `储值余额（剩余:¥${centToYuan(availableBalance)}）`
  if (payType === integral) return `积分支付（剩余:${availableBalance}）`
  return payTypeName
}
