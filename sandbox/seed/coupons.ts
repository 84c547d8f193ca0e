import { moment } from '../time'

const day = (days: number) => moment(Date.now() + days * 86_400_000)

export interface Coupon {
  sendId: number
  /** 1 an amount off, 2 a share off, 5 goods for nothing, 6 free postage. */
  type: number
  name: string
  amt?: number
  ratio?: number
  ratioMaxAmt?: number
  require: number
  /** 1 for all goods, 2 for some: those of a category or the ones named. */
  target: number
  category?: number
  prodName?: string
  clickValue?: number
  /** It doesn't go with the price of a limited sale. */
  notOnSale?: boolean
  /** How it is handed out: 1 at once, 2 after friends have helped. */
  isOpen: number
  /** 1 valid for some days from tomorrow, 2 from start to end, 3 for some days from today. */
  validityType: number
  validityDay?: number
  startTime?: string
  endTime?: string
  /** How many are left to take. */
  left: number
  remark: string
}

/** Coupons that the merchant hands out; each shopper takes one of each. Amounts in cents. */
export const coupons: Coupon[] = [
  { sendId: 501, type: 1, name: '新人见面礼', amt: 2000, require: 9900, target: 1, isOpen: 1, validityType: 3, validityDay: 15, left: 999, remark: '新用户专享，每人限领一张。\n可与限时购同享。' },
  { sendId: 502, type: 1, name: '茶与咖啡券', amt: 3000, require: 19900, target: 2, isOpen: 1, validityType: 2, startTime: day(-5), endTime: day(25), left: 320, remark: '仅限茶与咖啡类商品使用，不与限时购同享。', category: 2, notOnSale: true },
  { sendId: 503, type: 2, name: '厨房焕新券', ratio: 0.15, ratioMaxAmt: 8000, require: 29900, target: 2, isOpen: 1, validityType: 1, validityDay: 7, left: 86, remark: '仅限厨房器皿使用，最高减80元。', category: 6 },
  { sendId: 504, type: 6, name: '全场包邮券', require: 0, target: 1, isOpen: 1, validityType: 3, validityDay: 30, left: 500, remark: '抵扣一笔订单的运费。' },
  { sendId: 505, type: 1, name: '好友助力券', amt: 5000, require: 25900, target: 1, isOpen: 2, validityType: 3, validityDay: 10, left: 200, remark: '邀请两位好友助力后到账。' },
  { sendId: 506, type: 5, name: '护手霜兑换券', prodName: '玫瑰护手霜 75g 两支装', clickValue: 8002, require: 0, target: 2, isOpen: 1, validityType: 3, validityDay: 20, left: 0, remark: '兑换指定商品一件，包邮。' },
  { sendId: 507, type: 2, name: '会员日九折', ratio: 0.1, ratioMaxAmt: 5000, require: 0, target: 1, isOpen: 1, validityType: 2, startTime: day(2), endTime: day(9), left: 999, remark: '每月会员日可用，最高减50元。' },
]

/** What friends get for helping somebody with a coupon. */
export const friendGift: Coupon = { sendId: 508, type: 1, name: '助力谢礼', amt: 1000, require: 5900, target: 1, isOpen: 1, validityType: 3, validityDay: 7, left: 999, remark: '谢谢你帮了朋友一把。' }

/** Something that the counter hands out for a code; `status` 0 is unused, 1 used, 2 out of date. */
export interface ExchangeCode { id: number, status: number, name: string, code: string, beginTime?: string, endTime?: string, remark: string }

export const codes: ExchangeCode[] = [
  { id: 1, status: 0, name: '手冲咖啡一杯', code: '690588201742', beginTime: day(-3).slice(0, 10), endTime: day(27).slice(0, 10), remark: '到店出示券码，现场现冲。\n豆子可选：云南水洗或埃塞日晒。' },
  { id: 2, status: 0, name: '生日小蛋糕', code: '690588316604', remark: '请提前一天致电门店。' },
  { id: 3, status: 1, name: '帆布购物袋', code: '690588105937', beginTime: day(-60).slice(0, 10), endTime: day(-10).slice(0, 10), remark: '颜色随机。' },
  { id: 4, status: 2, name: '采茶体验名额', code: '690588097713', beginTime: day(-90).slice(0, 10), endTime: day(-20).slice(0, 10), remark: '含往返接驳车。' },
]
