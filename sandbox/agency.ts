import { findGoods } from './goods'
import { dueOf, type Order } from './orders'
import { lineOf, totalOf } from './pricing'
import { picture, skusOf } from './skus'
import { DAY, moment } from './time'

const HOUR = 3_600_000

export interface Person { userId: string, nickname: string, mobile: string, head: string }

/** A guide's own card. */
export interface Card { img: string, name: string, mobile: string, weixin: string, remark: string }

interface Customer extends Person { since: number }

/** An order on which the agent earns: by their own customer (stage 1), or through an agent they invited (2). */
export interface Sale extends Order {
  customer: Customer
  stage: 1 | 2
  /** 1 soon paid out, 2 settled, 4 invalid. */
  status: 1 | 2 | 4
  profit: number
}

/** Who may look after a shopper. */
export const guides: Person[] = [
  { userId: '1000003', nickname: '苏婉清', mobile: '13700137000', head: '/static/avatar/5.webp' },
  { userId: '1000004', nickname: '程山', mobile: '13700137001', head: '/static/avatar/8.webp' },
]

const NAMES = ['周禾', '江晚晴', '阿树', '许愿', '麦子的妈妈', '陈北', '苏叶', '南风知我意今天也要好好喝茶', '小鹿', '方圆', '林深见鹿', '何田田']
const GOODS = [2001, 1006, 4004, 5001, 2008, 6002, 1003, 4001, 7006, 4005]

export const midnight = () => new Date().setHours(0, 0, 0, 0)

/** The time of the n-th event back from now: three of them today, the others over the days before. */
const back = (index: number, hours: number) => index < 3
  ? Date.now() - (Date.now() - midnight()) * (index + 1) / 4
  : midnight() - (index - 2) * hours * HOUR

const firstCustomers = () => NAMES.map((nickname, index): Customer => ({
  userId: String(88001 + index), nickname, mobile: `138${String(21_000_000 + index * 3_714_159)}`.slice(0, 11),
  head: index === 5 ? '' : `/static/avatar/${index % 10 + 1}.webp`, since: back(index, 200),
}))

const saleOf = (customer: Customer, index: number): Sale => {
  const createTime = Math.round(back(index, 17))
  const stage = index % 4 === 2 ? 2 : 1
  const status = index % 11 === 7 ? 4 : createTime < Date.now() - 7 * DAY ? 2 : 1
  const lines = [GOODS[index % GOODS.length]!, ...index % 5 === 1 ? [6002] : []]
    .flatMap(id => lineOf({ skuId: skusOf(findGoods(id)!)[0]!.id, num: 1 + index % 2 }))
    .map((line, at) => ({ ...line, id: 990000 + index * 10 + at }))
  const total = totalOf(lines)
  return {
    orderId: `2026050${index % 9 + 1}99${1000 + index}`, customer, stage, status, profit: lines.reduce((sum, line) => sum + profitOf(line, stage), 0),
    lines, total, less: 0, deliveryAmt: 0, deliveryType: 3, remark: '', step: status === 4 ? 'closed' : status === 2 ? 'received' : 'toSend',
    times: { createTime, payTime: createTime + 60_000 },
  }
}

/** Eight parts in a hundred of what a customer pays, two of what an invited agent's customer pays. */
export const profitOf = ({ price, num }: { price: number, num: number }, stage: 1 | 2) => Math.round(price * num * (stage === 1 ? 0.08 : 0.02))

/** What the demo member earns as an agent and does as an exclusive guide, and who looks after whom. */
export class Agency {
  customers = firstCustomers()
  sales = Array.from({ length: 46 }, (_, index) => saleOf(this.customers[index % this.customers.length]!, index))
  /** Agents that the member invited. */
  invited: Customer[] = ['顾青', '沈小舟', '秦岭'].map((nickname, index) => (
    { userId: String(89001 + index), nickname, mobile: `1590571${2208 + index * 917}`, head: `/static/avatar/${index + 3}.webp`, since: back(index * 2 + 2, 50) }))
  /** Guides' cards, by their id. */
  cards = new Map<string, Card>([['1000003', {
    img: '', name: '苏苏', mobile: '13700137000', weixin: 'susu-tea', remark: '在西湖边做了八年茶。想喝什么、送什么，问我就好。',
  }]])
  /** Scores of orders, and of guides month by month. */
  scores = new Map<string, number>()
  months: { customer: string, guide: string, score: number, remark: string, createTime: string }[] = []

  constructor() {
    this.sales.slice(0, 4).forEach(({ orderId }, index) => this.scores.set(orderId, 5 - index % 2))
    this.customers.slice(0, 5).forEach(({ userId }, index) => this.months.push(
      { customer: userId, guide: '86001', score: 5 - index % 3, remark: index % 2 ? '' : '回复很快，推荐的茶家里老人都喜欢。', createTime: moment(Date.now() - 20 * DAY) }))
  }

  saleBy = (orderId: string) => this.sales.find(sale => sale.orderId === orderId)
}

/** Ids of members come with the digits of their merchant id or without. */
export const plain = (id: unknown) => String(id).replace(/^10(?=86\d{3}$)/, '')

const validUntil = ({ since }: Customer) => since + 60 * DAY

export const customerRecord = (customer: Customer, sales: Sale[]) => {
  const end = validUntil(customer)
  return {
    merchantId: customer.userId, merchantHead: customer.head, userNickname: customer.nickname, userMobile: customer.mobile,
    validityFlag: end > Date.now() ? 0 : 1, validityType: end > Date.now() && end < Date.now() + 10 * DAY ? 1 : 0,
    bindTime: moment(customer.since), validityTime: moment(end), protectTime: moment(customer.since + 15 * DAY),
    protectType: customer.since + 15 * DAY > Date.now() ? 1 : 0,
    trade: sales.some(sale => sale.customer === customer && sale.status !== 4 && sale.times.createTime! > Date.now() - 30 * DAY) ? 1 : 0,
  }
}

export const saleRecord = (sale: Sale) => ({
  orderId: sale.orderId, stage: sale.stage, status: sale.status, productPic: picture(sale.lines[0]!.item),
  productName: sale.lines.map(({ item }) => item.name).join('、'), orderAmt: dueOf(sale), amt: sale.profit,
  placeAnOrderTime: moment(sale.times.createTime!), createTime: moment(sale.times.createTime! + 7 * DAY),
  sourceMerchantName: sale.customer.nickname, sourceMerchantMobile: sale.customer.mobile.replace(/(\d{3})\d{4}/, '$1****'),
})
