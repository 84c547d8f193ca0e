import { Refusal } from './protocol'
import { moment } from './time'

/** 1 holds a member's earnings, 3 the stored value. */
export type AccountType = 1 | 3
const FIELD = { 1: 'earnings', 3: 'balance' } as const

interface Change { accountType: AccountType, changeType: string, changeDesc: string, changeTime: string, changeAmt: number, availableBalance: number }

interface Recharge {
  orderId: string
  accountType: AccountType
  orderAmt: number
  /** What the account gets for it. */
  credit: number
  orderStatus: '00' | '01' | '02'
  createTime: string
  payType?: string
}

interface Withdrawal { cashId: string, cashAmt: string, cashModeName: string, cashStatusName: string, bankAccountNo: string, createTime: string }

/** What a member's accounts hold, in cents, and what moved in them, was bought for them and taken out, the newest first. */
export interface Accounts {
  /** The stored value. */
  balance: number
  earnings: number
  changes: Change[]
  recharges: Recharge[]
  withdrawals: Withdrawal[]
}

/** Moves money into an account, or out of it, and writes it down. */
export function book(own: Accounts, accountType: AccountType, changeAmt: number, changeType: string, changeDesc = '', time = Date.now()) {
  const field = FIELD[accountType]
  if (own[field] + changeAmt < 0) throw new Refusal('900003', '余额不足')
  own[field] += changeAmt
  own.changes.unshift({ accountType, changeType, changeDesc, changeTime: moment(time), changeAmt, availableBalance: own[field] })
}

/** How somebody's accounts came to hold what they do. */
export function olderChanges(own: Accounts) {
  const ago = (days: number) => Date.now() - days * 86_400_000
  book(own, 3, 20000, '充值', '现金充值200元', ago(62))
  book(own, 3, 2000, '充值赠送', '充200元送20元', ago(62))
  book(own, 3, -8800, '消费', '购买山野蜂蜜', ago(40))
  book(own, 3, 10000, '礼品卡', '礼品卡到账', ago(21))
  book(own, 3, 3600, '退款', '订单退款返还', ago(9))
  for (const [days, amount, friend] of [[50, 1880, '阿禾'], [44, 960, '小满妈妈'], [31, 2450, '阿禾'], [24, 720, '老周'], [18, 1350, '青青'], [12, 880, '小满妈妈'], [6, 1620, '阿禾']] as const)
    book(own, 1, amount, '推广收益', `${friend}的订单已完成`, ago(days))
  book(own, 1, -5000, '提现', '提现至支付宝', ago(5))
  book(own, 1, 1000, '充值', '现金充值10元', ago(2))
  own.withdrawals = [{ cashId: 'T2026032800017', cashAmt: '50.00', cashModeName: '支付宝', cashStatusName: '已到账', bankAccountNo: 'lin***@shop.example', createTime: moment(ago(5)) }]
  own.recharges = [
    { orderId: 'R20260331002', accountType: 1, orderAmt: 1000, credit: 1000, orderStatus: '01', createTime: moment(ago(2)), payType: '微信支付' },
    { orderId: 'R20260130001', accountType: 3, orderAmt: 20000, credit: 22000, orderStatus: '01', createTime: moment(ago(62)), payType: '支付宝' },
  ]
}

const product = (oemProductId: string, orderAmt: number, give = 0, memberConditions = '1') =>
  ({ oemProductId, orderAmt, rechargeMoney: String(orderAmt), giveNumber: give ? String(give) : '', memberConditions, productMemberDesc: '升级为更高等级的会员后可以购买' })

/** What can be bought for each account; prices in yuan. */
export const rechargeProducts = {
  1: [product('101', 10), product('102', 50), product('103', 100), product('104', 200), product('105', 500), product('106', 1000)],
  3: [product('301', 50), product('302', 100, 5), product('303', 200, 20), product('304', 500, 60), product('305', 1000, 150), product('306', 2000, 400)],
}
