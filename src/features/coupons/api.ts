import { anySort, listedGoods, searchBody, type Search } from '@/features/catalogue'
import { EVERYBODY, MEMBERS, request } from '@/gateway'
import { Id, type WrittenId } from '@/lib/id'
import { Link } from '@/lib/link'
import { findItem } from '@/lib/paging'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { handOff } from '@/store/handOff'
import { pageOf } from '@/store/pages'

/** What a coupon brings: an amount off, a part off, goods for nothing, free postage. */
export const COUPON_TYPE = { reduction: 1, discount: 2, goods: 5, postage: 6 } as const

/** A coupon as every list of the gateway gives it. Amounts are in cents. */
export const coupon = {
  sendId: Id,
  /** The shopper's own copy, where they hold one. */
  ucId: Id,
  type: 0,
  name: '',
  amt: 0,
  ratio: 0,
  /** The most that a part off may come to. */
  ratioMaxAmt: 0,
  /** The order that it needs. */
  require: 0,
  /** 1 for all goods. */
  target: 0,
  prodName: '',
  /** 2 when friends have to help first. */
  isOpen: 0,
  limitSource: 0,
  /** 1 some days from tomorrow on, 2 from start to end, 3 some days from today on. */
  validityType: 0,
  validityDay: 0,
  startTime: '',
  endTime: '',
  beginTime: '',
  /** The goods that it is exchanged for. */
  clickValue: 0,
  /** Where the merchant wants it to be used. */
  oemPictureNavDetail: Link,
  /** How it is used, with line breaks. */
  remark: '',
}
export interface Coupon extends Held<typeof coupon> {}

const offers = pageOf(coupon)

/** All coupons that the coupon centre offers. */
export const fetchAllOffers = async () =>
  (await request('POST /api/market/coupon/getReceiveListV2', { ...MEMBERS, holds: offers, data: { page: 0, pageSize: 200 } })).list

/** Some of them, or the gateway's own choice. */
export const fetchOffers = async (ids: WrittenId[] | null, { pageSize = 10, oemId = '' } = {}) =>
  (await request('POST /api/market/coupon/getReceiveListV2', { ...EVERYBODY, holds: offers, data: { ids, page: 1, pageSize, oemId } })).list

/** 0 to be used, 1 used, 2 expired. */
export type Status = 0 | 1 | 2

const ownCoupon = {
  ...coupon,
  /** A picture of the code that the counter reads, in base64. */
  couponCodeBase64: '',
}
/** A coupon that the shopper holds. */
export interface OwnCoupon extends Held<typeof ownCoupon> {}

/** The gateway counts these pages from 0. */
export const fetchOwnCoupons = (status: Status, page: number, pageSize: number) =>
  request('GET /api/market/coupon/getSelfList/{page}/{pageSize}/{status}', { ...MEMBERS, holds: pageOf(ownCoupon), params: { status, page: page - 1, pageSize } })

const exchangeCode = {
  id: Id,
  name: '',
  code: '',
  beginTime: '',
  endTime: '',
  /** It can't be used before. */
  startTime: '',
  remark: '',
}
/** What the shopper shows at the counter, and gets something for. */
export interface ExchangeCode extends Held<typeof exchangeCode> {}

/** The one that the shopper has opened. Its page has no address of its own. */
export const openedCode = handOff('exchangeCode', exchangeCode)

export const fetchExchangeCodes = (status: Status, page: number, pageSize: number) =>
  request('GET /api/market/coupon/exchangeCodeList/{page}/{pageSize}/{status}', {
    ...MEMBERS, holds: pageOf(exchangeCode), params: { status, page, pageSize },
  })

/** Gives coupons, by their `ucId`, to the member with a mobile number. */
export const giveCoupons = deed(({ coupons, mobile }) => `coupons ${coupons} ${mobile}`, (data: { coupons: Id[], mobile: string }) =>
  request('POST /api/market/coupon/giveCoupon', { ...MEMBERS, data }), {
  done: '赠送成功',
  // Those that were given are no longer among one's own.
  look: async ({ coupons }) => await findItem((page, pageSize) => fetchOwnCoupons(0, page, pageSize), ({ ucId }) => coupons.includes(ucId)) ? undefined : {},
})

export const shareCoupon = (ucId: Id) =>
  request('POST /api/market/coupon/shareCoupon/{ucId}', { ...MEMBERS, holds: { shareId: '' }, params: { ucId } })

/** The coupons that greet a visitor of the home page. */
export const fetchGranted = async () =>
  (await request('GET /api/market/coupon/getPopupList/10007', { ...EVERYBODY, holds: { list: [coupon] } })).list

/** What a coupon is, in texts for its goods' page; `discount` is in yuan or tenths, and `remark` is markup. */
const texts = { type: 0, name: '', discount: '', require: '', validTime: '', remark: '' }
export interface CouponTexts extends Held<typeof texts> {}

/** Goods that a coupon can be used for: the issue `sendId`, of which the shopper holds `ucId`. */
export async function searchCouponGoods({ sendId, ucId, sort, isAsc, ...search }: Search & { sendId: Id, ucId: Id }) {
  const answer = await request('POST /api/shop/product/searchProductListByCoupon', {
    ...MEMBERS, holds: { ...listedGoods, coupon: texts },
    data: { ...searchBody({ couponSendId: sendId, userCouponId: ucId }, search), ...anySort(sort, isAsc) },
  })
  return { ...answer, list: answer.list.map(goods => ({ ...goods, selectAct: 0 as const })) }
}
