import { CASHIER_PAY_TYPE } from '../api'
import type { Receiving } from './api'

const { balance, aliPay, wxPay, virtual } = CASHIER_PAY_TYPE

/** What pays in a shop, as the clerk chooses it, as it stands under the clerk's code, and as the receipt names it. */
const SHOP_WAYS = [
  { payType: balance, name: '余额支付', underCode: '余额支付', onReceipt: '余额支付', icon: 'kx-purse' },
  { payType: aliPay, name: '支付宝', underCode: '支付宝支付', onReceipt: '支付宝支付', icon: 'kx-background-alipay' },
  { payType: wxPay, name: '微信', underCode: '微信支付', onReceipt: '微信支付', icon: 'kx-wxpay' },
  { payType: virtual, name: '虚拟钱包支付', underCode: '虚拟钱包支付', onReceipt: '虚拟钱包', icon: 'kx-chuzhi' },
]

export const shopWay = (payType?: string) => SHOP_WAYS.find(way => way.payType === payType)

/** What the shop takes when its clerk shows a code (1) or scans the customer's (2). */
export function allowedWays(receivingList: Receiving[] = [], paymentType: '1' | '2') {
  const codes = receivingList.filter(entry => entry.paymentType === paymentType).flatMap(({ modePayment }) => modePayment.split(','))
  return SHOP_WAYS.filter(({ payType }) => codes.includes(payType))
}
