import { olderChanges, type Accounts } from './accounts'
import type { Service } from './aftersale'
import { takeCoupon, type OwnCoupon } from './coupons'
import { olderOrders, type Address, type Order } from './orders'
import { codes, coupons, type Coupon, type ExchangeCode } from './seed/coupons'
import { DAY, dayOf, moment } from './time'

/** A draw of the lottery, and whether its prize has been handed over (1). */
export interface Win { id: number, prodId: number | string, prizeValue: string, createTime: number, status: number, isNothing: boolean }

/** A level that was ordered for some months. */
interface LevelOrder { orderId: string, levelCode: string, months: number, amount: number, isPaid: boolean }

/** What a member has at the shop and made of it. Amounts in cents. */
export interface Belongings extends Accounts {
  cart: { skuId: number, num: number, actId?: number }[]
  addresses: Address[]
  /** The newest first. */
  orders: Order[]
  /** Requests for money back, the newest first. */
  services: Service[]
  coupons: OwnCoupon[]
  /** What they get something for at the counter. */
  codes: ExchangeCode[]
  /** Ids of goods: those that the member keeps, those whose arrival they want to hear of, and those they have picked out for others. */
  favourites: number[]
  reminders: number[]
  selection: number[]
  /** Decides the member level. */
  growth: number
  /** Where earnings can be paid out to, for those whose identity is known. */
  bankCards: { bankId: string, bankName: string, cardNo: string, cardType: string, isQrcodeCard?: string }[]
  alipays: { accountId: string, accountInfo: string, accountName: string }[]
  identity?: { name: string, number: string }
  levelOrders: LevelOrder[]
  /** The day on which a bought level ends. */
  levelUntil?: string
  wins: Win[]
  growthLog: { changeDesc: string, createTime: string, changeValue: number }[]
  points: { changeDesc: string, changeTime: string, changeAmt: number }[]
  /** Tasks whose points the member has collected, those of a day with their day. */
  collected: Set<string>
  /** Days, as `2026-04-01`, on which the member signed in. */
  signed: string[]
  signRemind: boolean
  likedPosts: number[]
  followed: string[]
  /** News that the member has opened. */
  readNotices: Set<string>
  /** People for whom the member buys medicine. */
  patients: { id: number, [field: string]: unknown }[]
}

export const nothing = (): Belongings => ({
  cart: [], addresses: [], orders: [], services: [], coupons: [], codes: [], favourites: [], reminders: [], selection: [], balance: 0, earnings: 0, growth: 0, growthLog: [], levelOrders: [], wins: [], points: [],
  changes: [], recharges: [], withdrawals: [], bankCards: [], alipays: [], collected: new Set(), signed: [], signRemind: false,
  likedPosts: [], followed: [], readNotices: new Set(), patients: [],
})

export function earnPoints({ points }: Belongings, changeAmt: number, changeDesc: string) {
  points.unshift({ changeAmt, changeDesc, changeTime: moment(Date.now()) })
}

export function grow(own: Belongings, changeValue: number, changeDesc: string) {
  own.growth += changeValue
  own.growthLog.unshift({ changeValue, changeDesc, createTime: moment(Date.now()) })
}

export const pointsOf = ({ points }: Belongings) => points.reduce((sum, { changeAmt }) => sum + changeAmt, 0)

/** Somebody who has been a member for a while. */
export function grown(): Belongings {
  const own = { ...nothing(), likedPosts: [3], followed: ['70001', '70004'] }
  own.addresses = [
    { id: 1, name: '林小满', mobile: '13800138000', areaName1: '浙江省', areaName2: '杭州市', areaName3: '西湖区', areaCode1: 330000, areaCode2: 330100, areaCode3: 330106, address: '文三路 478 号华星时代广场 A 座 1206', isDefault: 1 },
    { id: 2, name: '林妈妈', mobile: '13900139000', areaName1: '江苏省', areaName2: '苏州市', areaName3: '姑苏区', areaCode1: 320000, areaCode2: 320500, areaCode3: 320508, address: '平江路 12 号', isDefault: 0 },
  ]
  own.signed = [3, 2, 1].map(days => dayOf(Date.now() - days * DAY))
  own.favourites = [2001, 1003, 6001, 7006, 4004, 1001]
  own.orders = olderOrders(own.addresses[0]!)
  olderChanges(own)
  own.identity = { name: '林小满', number: '330106199305210028' }
  own.alipays = [{ accountId: 'A1', accountInfo: 'lin.xiaoman@shop.example', accountName: '林小满' }]
  for (const coupon of [coupons[0]!, coupons[3]!]) takeCoupon(own, coupon)
  grow(own, 1230, '商城购物')
  grow(own, 50, '完善资料')
  const ago = (days: number) => moment(Date.now() - days * DAY)
  const older = (coupon: Coupon, sendId: number, name: string, status: number): OwnCoupon =>
    ({ ...takeCoupon(nothing(), coupon), sendId, ucId: sendId * 1000, id: sendId * 1000, name, status, startTime: ago(37), endTime: ago(30) })
  own.coupons.push(older(coupons[6]!, 490, '上月会员日九折', 2), older(coupons[1]!, 489, '冬茶尝鲜券', 1))
  own.codes = codes
  earnPoints(own, 500, '注册有礼')
  earnPoints(own, 1680, '购物返积分')
  earnPoints(own, -300, '兑换优惠券')
  own.growthLog.forEach((change, index) => { change.createTime = ago(12 + 50 * index) })
  own.points.forEach((change, index) => { change.changeTime = ago(5 + 29 * index) })
  return own
}
