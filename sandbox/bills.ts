/*
 * Turns an order number into a `Bill` that tells what is due and can settle it, be it for a
 * recharge, a membership level or goods. `billOf` tries the three kinds in turn; `openBill` also
 * refuses what is paid or closed. A bill holds on to the member's own records, so `settle` changes
 * those directly. It takes no money itself: whoever pays from an account calls `payFromAccount` as
 * well.
 */
import { book, type AccountType } from './accounts'
import { earnPoints, grow } from './belongings'
import { isGiftCard } from './goods'
import type { Member } from './members'
import { dueOf } from './orders'
import { Refusal } from './protocol'
import { levels } from './seed/levels'
import { moment } from './time'

/** What a payment is for, whoever sells it. */
export interface Bill {
  name: string
  /** What is still to be paid. Of cancelled orders that is nothing. */
  amount: number
  isPaid: boolean
  /** The values of the gift cards that come with it. */
  giftCards?: number[]
  /** Goods go out, accounts are filled. */
  settle(payTypeName: string, fromAccount: number): void
}

function rechargeBill(member: Member, orderId: string): Bill | undefined {
  const recharge = member.recharges.find(recharge => recharge.orderId === orderId)
  return recharge && {
    name: '账户充值', amount: recharge.orderAmt, isPaid: recharge.orderStatus === '01',
    settle(payType) {
      Object.assign(recharge, { orderStatus: '01', payType })
      // The account gets `credit`, a field of its own beside the sum paid. The text names the
      // latter in yuan, so 5000 reads as 50元.
      book(member, recharge.accountType, recharge.credit, '充值', `${payType}充值${recharge.orderAmt / 100}元`)
    },
  }
}

/**
 * The names in `ACCOUNTS` have to be among these keys, as the cashier passes them to `settle`; a
 * name without an entry would leave the order's `payType` undefined.
 */
const PAY_TYPES: Record<string, string> = { 收益余额: '1', 储值余额: '3', 支付宝: '5', 微信支付: '6', 云闪付: '11' }

/** The orders that one payment is for; its number joins theirs. */
function goodsBill(member: Member, orderNo: string): Bill | undefined {
  const orders = member.orders.filter(({ orderId }) => orderNo.split(',').includes(orderId))
  const open = orders.filter(({ step }) => step === 'toPay')
  const amount = open.reduce((total, order) => total + dueOf(order), 0)
  // An order closed before payment has no `payTime`, so its bill counts as unpaid with amount 0,
  // and `openBill` refuses it as closed.
  return orders.length ? {
    name: '商品订单', amount, isPaid: !open.length && orders.some(({ step, times }) => step !== 'closed' || times.payTime),
    giftCards: orders.flatMap(({ lines }) => lines).filter(isGiftCard).flatMap(({ price, num }) => Array<number>(num).fill(price)),
    settle(payTypeName, fromAccount) {
      for (const order of open) {
        const payTime = Date.now()
        // Earlier orders use up the account's part first: 5000 over dues of 3000 and 4000 gives
        // 3000 and 2000. Refunds go by this figure.
        order.fromAccount = Math.min(fromAccount, dueOf(order))
        fromAccount -= order.fromAccount
        const isThere = order.lines.every(isGiftCard)
        Object.assign(order, {
          step: isThere ? 'received' : 'toSend', payType: PAY_TYPES[payTypeName], times: { ...order.times, payTime, ...isThere && { receiveTime: payTime } },
        })
      }
      // Counted once on the joint sum, in whole yuan: two orders of 150 cents bring 3, where each
      // alone would bring 1.
      grow(member, Math.floor(amount / 100), '商城购物')
      earnPoints(member, Math.floor(amount / 100), '购物返积分')
    },
  } : undefined
}

function levelBill(member: Member, orderNo: string): Bill | undefined {
  const order = member.levelOrders.find(({ orderId }) => orderId === orderNo)
  const level = levels.find(({ levelCode }) => levelCode === order?.levelCode)
  return order && level && {
    name: `${level.levelName}${order.months}个月`, amount: order.amount, isPaid: order.isPaid,
    settle() {
      order.isPaid = true
      // Lifts growth to the level's threshold without lowering it: at 300 of 1000 it adds 700, at
      // 1200 it adds 0.
      grow(member, Math.max(0, level.membershipValue - member.growth), `开通${level.levelName}`)
      member.levelUntil = moment(Date.now() + order.months * 30 * 86_400_000).slice(0, 10)
    },
  }
}

export function billOf(member: Member, number: string | number): Bill {
  const orderNo = String(number)
  const bill = rechargeBill(member, orderNo) ?? levelBill(member, orderNo) ?? goodsBill(member, orderNo)
  if (!bill) throw new Refusal('200404', '订单不存在')
  return bill
}

/** A bill that can still be paid. */
export function openBill(member: Member, orderNo: string | number): Bill {
  const bill = billOf(member, orderNo)
  // Has to come before the check of the amount, because a paid goods bill has nothing left to pay
  // either and would be reported as closed.
  if (bill.isPaid) throw new Refusal('200406', '订单已支付，请勿重复付款')
  if (!bill.amount) throw new Refusal('200411', '订单已关闭，无法付款')
  return bill
}

export const ACCOUNTS: Record<string, { accountType: AccountType, name: string }> = {
  1: { accountType: 1, name: '收益余额' },
  3: { accountType: 3, name: '储值余额' },
}

/** Takes a part of a bill, or all of it, from the member's account. */
export const payFromAccount = (member: Member, payType: string, amount: number, { name }: { name: string }) =>
  book(member, ACCOUNTS[payType]!.accountType, -amount, '消费', `支付${name}`)
