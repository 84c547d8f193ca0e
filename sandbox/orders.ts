import type { OwnCoupon } from './coupons'
import { findGoods, isGiftCard } from './goods'
import { groupStatus, type Group } from './groupOrders'
import type { Line } from './offers'
import { lineOf, shareIn } from './pricing'
import { picture, skusOf } from './skus'
import { moment } from './time'

const HOUR = 3_600_000
const GROUP_BUYING = 3

export interface Address {
  id: number
  name: string
  mobile: string
  areaName1: string
  areaName2: string
  areaName3: string
  address: string
  isDefault: number
  /** Whatever else the app keeps with an address. */
  [field: string]: unknown
}

/** What an order has become: to pay, to send, on its way, received, evaluated, closed. */
type Step = 'toPay' | 'toSend' | 'toGet' | 'received' | 'commented' | 'closed'

export interface Order {
  orderId: string
  lines: (Line & { id: number, service?: number })[]
  /** In cents: what the goods cost, what was taken off, the postage. */
  total: number
  less: number
  /** Those that it used. */
  coupons?: OwnCoupon[]
  deliveryAmt: number
  deliveryType: number
  address?: Address
  remark: string
  group?: Group
  /** The invoice that was asked for; its file once there is one. */
  invoice?: Record<string, unknown> & { url?: string }
  /** How far the prescription of an order of medicine is. */
  newStatus?: number
  /** By the code of its way of payment. */
  payType?: string
  /** What of it the member's account has paid, and hasn't got back. */
  fromAccount?: number
  step: Step
  /** When it was created, paid, sent and received. */
  times: Partial<Record<'createTime' | 'payTime' | 'sendTime' | 'receiveTime', number>>
}

/** The codes by which the app knows an order's step. */
const CODES: Record<Step, { status: number, deliveryStatus: number, isComment: number, line: number }> = {
  toPay: { status: 1, deliveryStatus: 0, isComment: 0, line: 1 },
  toSend: { status: 2, deliveryStatus: 0, isComment: 0, line: 1 },
  toGet: { status: 3, deliveryStatus: 1, isComment: 0, line: 2 },
  received: { status: 3, deliveryStatus: 2, isComment: 0, line: 3 },
  commented: { status: 4, deliveryStatus: 2, isComment: 1, line: 4 },
  closed: { status: 0, deliveryStatus: 0, isComment: 0, line: 4 },
}

const IN_GROUP = 21

export function codesOf(order: Order) {
  const codes = CODES[order.step]
  return order.group && order.step === 'toSend' ? { ...codes, status: IN_GROUP + Number(groupStatus(order)) } : codes
}

const OPENED = Date.now()
const MERCHANT_TAKES = 60_000

const UNPAID_CLOSES = 24 * HOUR

/** What nobody pays leaves the coupons to the next order. */
export function cancel(order: Order) {
  order.step = 'closed'
  for (const coupon of order.coupons ?? []) coupon.status = 0
}

/** What is bought in the open shop is sent soon; what nobody pays is closed. */
export function letTimePass(order: Order) {
  const { step, times, group } = order
  if (step === 'toPay' && Date.now() >= times.createTime! + UNPAID_CLOSES) cancel(order)
  const isReady = step === 'toSend' && times.payTime! > OPENED && Date.now() > times.payTime! + MERCHANT_TAKES
  if (isReady && (!group || groupStatus(order) === '1') && order.lines.every(({ service }) => !service))
    Object.assign(order, { step: 'toGet', times: { ...times, sendTime: Date.now() } })
}

export const dueOf = ({ total, less, deliveryAmt }: Order) => Math.max(0, total - less) + deliveryAmt

export const goodsOf = (order: Order) => order.lines.map(line => {
  const { id, item, sku, num, price, points = 0, service = 0 } = line
  return {
    id, prodId: item.id, skuId: sku.id, logo: picture(item), name: item.name, skuName: sku.skuName, num,
    productAmt: price, integralAmt: points * num, actualAmt: price * num - (order.less && shareIn(order.less, line, order.lines)), isGive: 0, isDirect: 0,
    status: codesOf(order).line, serviceStatus: service, isComment: codesOf(order).isComment,
  }
})

const RECEIVED_BY_ITSELF = 7 * 24 * HOUR

/** The order in the list of orders. */
export function orderCard(order: Order) {
  const { status, deliveryStatus, isComment } = codesOf(order)
  return {
    id: order.orderId, orderId: order.orderId, status, deliveryStatus, isComment, deliveryType: order.deliveryType, isInvoice: order.invoice ? 1 : 0, orderType: 1, newStatus: order.newStatus,
    amt: dueOf(order), goods: goodsOf(order),
    unpayCloseTime: order.times.createTime! + UNPAID_CLOSES,
    getTime: (order.times.sendTime ?? 0) + RECEIVED_BY_ITSELF,
  }
}

/** The order on its own page. */
export function orderDetail(order: Order) {
  const { status, deliveryStatus, isComment } = codesOf(order)
  const { address } = order
  const times = Object.fromEntries(Object.entries(order.times).map(([name, time]) => [name, moment(time)]))
  return {
    order: {
      ...times, orderId: order.orderId, status, deliveryStatus, isComment, newStatus: order.newStatus, orderType: 1, prodType: order.lines.every(isGiftCard) ? 2 : 1, actualAmt: dueOf(order), deliveryAmt: order.deliveryAmt,
      customsAmt: 0, customsPreferentialAmt: 0, payId: order.times.payTime ? `P${order.orderId}` : '', payType: order.payType, expressStatus: 0, isPostage: 0, remark: order.remark,
    },
    goods: goodsOf(order),
    address: address && {
      receiveName: address.name, receiveMobile: address.mobile, deliveryType: order.deliveryType, receiveAppointedTime: '',
      receiveAddress: address.areaName1 + address.areaName2 + address.areaName3 + address.address,
    },
    invoices: order.invoice?.url ? [{ name: `电子发票 ${order.orderId}`, url: order.invoice.url }] : [],
    helpActList: order.less ? [{ actLabel: 'less', actName: '优惠', discountAmt: -order.less }] : [],
  }
}

const CARRIERS: [name: string, prefix: string][] = [['顺丰速运', 'SF'], ['中通快递', 'ZT']]

/** Every line of an order travels on its own, the latest news first. */
export function parcels({ lines, times, deliveryType, step }: Order) {
  if (!times.sendTime) return []
  const news = [
    [0, '【产地仓】包裹已揽收，准备发往杭州'],
    [8, '【转运中心】包裹已发出，下一站：杭州西湖区营业点'],
    [20, '【杭州西湖区营业点】快递员正在派件，请保持手机畅通'],
    ...step === 'toGet' ? [] : [[26, '已签收，感谢使用，期待再次为您服务']],
  ] as [number, string][]
  const list = news
    .map(([hours, status]) => ({ status, at: times.sendTime! + hours * HOUR }))
    .filter(({ at }) => step !== 'toGet' || at <= Date.now())
    .map(({ status, at }) => ({ status, time: moment(at) })).reverse()
  const deliverystatus = step === 'toGet' ? String(list.length - 1) : '3'
  return lines.map(({ item, num }, index) => {
    const [expressName, prefix] = CARRIERS[index % CARRIERS.length]!
    return {
      expressIndex: index + 1, expressName, expressNo: `${prefix}${times.sendTime! + index}`, expressType: deliveryType,
      goodInfo: { goodsImg: picture(item), goodsName: item.name, goodsNum: num },
      expressResult: { deliverystatus, expPhone: '95338', list, updateTime: list[0]!.time },
    }
  })
}

/** An order's step, how many hours ago it was made, its goods, and the friends who bought with the member. */
type Before = [step: Step, hours: number, ids: number[], friends?: string[]]

const WECHAT_PAY = '6'

/** That of the one order from long ago. */
const issuedInvoice = (createTime: number) => ({
  invoiceStatus: 1, invoiceTitle: '林小满', invoiceMoney: 5900, phone: '13800138000', email: 'linxiaoman@example.com',
  applyTime: moment(createTime + 50 * HOUR), invoiceTime: moment(createTime + 60 * HOUR), url: '/static/invoice/20260405881004.webp',
})

/** The orders of somebody who has bought here before, one of each kind. */
export function olderOrders(address: Address): Order[] {
  const before: Before[] = [
    ['toPay', 2, [7006]], ['toSend', 20, [2008, 4004]], ['toGet', 50, [2001]], ['received', 150, [1006, 5001]], ['commented', 900, [6002]],
    ['toSend', 3, [4005], ['/static/avatar/3.webp']], ['toSend', 70, [1003], []], ['closed', 1200, [4001]],
  ]
  return before.map(([step, hours, ids, friends], index) => {
    const createTime = Date.now() - hours * HOUR
    const reached = ['toPay', 'toSend', 'toGet', 'received', 'commented'].indexOf(step)
    const group = friends && { groupId: 90 + index, needNum: 3, isLeader: true, friends, endTime: createTime + 24 * HOUR }
    const lines = ids.flatMap(id => lineOf({ skuId: skusOf(findGoods(id)!)[0]!.id, num: 1, actType: group ? GROUP_BUYING : undefined })).map((line, at) => ({ ...line, id: 880000 + index * 10 + at }))
    return {
      orderId: `2026040${index + 1}88${1000 + index}`, lines, total: lines.reduce((sum, { price }) => sum + price, 0), less: 0, deliveryAmt: 0, deliveryType: 3, address, remark: '', group, step,
      ...reached > 0 && { payType: WECHAT_PAY }, ...step === 'commented' && { invoice: issuedInvoice(createTime) },
      times: { createTime, ...reached > 0 && { payTime: createTime + 60_000 }, ...reached > 1 && { sendTime: createTime + 20 * HOUR }, ...reached > 2 && { receiveTime: createTime + 46 * HOUR } },
    }
  })
}
