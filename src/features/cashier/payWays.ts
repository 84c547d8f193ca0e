import { centToYuan } from '@/lib/money'
import { isNative } from '@/platform/device'
import { canPay } from '@/platform/pay'
import { has } from '@/tenant/template'
import { CASHIER_PAY_TYPE, type PayOrder, type PayWay } from './api'

const { balance, integral, virtual, activationCode, openAccountCode, aliPay, wxPay, cloudPay, wireTransfer } = CASHIER_PAY_TYPE

/** Ways that take from what the shopper has at the shop. */
const ACCOUNTS: string[] = [balance, integral, virtual]
export const isAccount = (payType: string) => ACCOUNTS.includes(payType)

/** Ways that the shop gives out itself. */
const CODES: string[] = has('shopCodes') ? [activationCode, openAccountCode] : []

/** What is paid with a code that the shopper types. */
export const takesCode = (payType: string) => [...ACCOUNTS, ...CODES].includes(payType)

/** Ways that lead through another app on the phone. */
const APPS: Record<string, Parameters<typeof canPay>[0]> = { [aliPay]: 'alipay', [wxPay]: 'wxpay', [cloudPay]: 'unionpay' }

/** The gateway may offer ways that only other apps know how to go, or that this phone can't. */
const OPEN: string[] = [...ACCOUNTS, ...CODES, wireTransfer, ...Object.keys(APPS).filter(payType => canPay(APPS[payType]!))]
export const openWays = ({ payTypeList }: PayOrder) => payTypeList.filter(({ payType }) => OPEN.includes(payType))

/** What a shopper should know who misses a way to pay. */
export function missingWays(order: PayOrder): string | undefined {
  if (!isNative && order.payTypeList.some(({ payType }) => payType in APPS && !OPEN.includes(payType))) return '微信、支付宝等支付方式请在手机App中使用'
  return openWays(order).length ? undefined : '暂无可用的支付方式'
}

/** An account that doesn't hold enough pays its part, and an app the rest. */
export const needsMerge = ({ orderAmt }: PayOrder, { payType, availableBalance = 0 }: PayWay) =>
  isAccount(payType) && Number(availableBalance) < Number(orderAmt)

export function wayName({ payType, payTypeName, availableBalance }: PayWay): string {
  if (payType === virtual) return `储值余额（剩余:¥${centToYuan(availableBalance)}）`
  if (payType === integral) return `积分支付（剩余:${availableBalance ?? 0}）`
  return payTypeName
}
