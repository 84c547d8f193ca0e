import { anySort, goodsPage, searchBody, type GoodsPage, type Search } from '@/features/catalogue'
import type { Id } from '@/lib/id'
import { hold } from '@/lib/shape'
import { action } from '@/store/action'
import { PAGED, type Page, type Paging } from '@/store/pages'

/** A coupon as every list of the gateway gives it. Amounts are in cents; ids and codes may be numbers or their texts. */
export interface Coupon {
  sendId: number
  /** 1 an amount off, 2 a part off, 5 goods for nothing, 6 free postage. */
  type: Id
  name: string
  amt?: number
  ratio?: number
  /** The most that a part off may come to. */
  ratioMaxAmt?: number
  /** The order that it needs. */
  require?: number
  /** 1 for all goods. */
  target?: number
  prodName?: string
  /** 2 when friends have to help first. */
  isOpen?: number
  limitSource?: number
  /** 1 some days from tomorrow on, 2 from start to end, 3 some days from today on. */
  validityType?: number
  validityDay?: number
  startTime?: Id
  endTime?: Id
  beginTime?: string
  /** The goods that it is exchanged for. */
  clickValue?: Id
  /** Where the merchant wants it to be used. */
  oemPictureNavDetail?: object
  /** How it is used, with line breaks. */
  remark?: string
}

/** All coupons that the coupon centre offers. */
export const getStoreCouponListAction = action<object, Page<Coupon>>('POST /api/market/coupon/getReceiveListV2', {
  fill: () => ({ data: { page: 0, pageSize: 200 } }),
})

/** The coupons of a page's widget: those picked, or the gateway's own choice. */
export const getReceiveCouponListByIdAction = action<Paging & { ids?: Id[] | null, componentId: Id, oemId?: string }, Page<Coupon>>(
  'POST /api/market/coupon/getReceiveListV2',
  {
    entry: 'receiveCouponListById', key: ['componentId'], defaults: { ...PAGED, ids: null, oemId: '' }, guest: true,
    fill: ({ componentId: _, ...data }) => ({ data }),
  },
)

/** 0 to be used, 1 used, 2 expired. */
export type Status = 0 | 1 | 2

/** A coupon that the shopper holds. */
export interface OwnCoupon extends Coupon {
  ucId: number
  /** A picture of the code that the counter reads, in base64. */
  couponCodeBase64?: string
}

/** The shopper's coupons, whose first page is 0. */
export const getStoreCouponSelfAction = action<Paging & { status: Status }, Page<OwnCoupon>>(
  'GET /api/market/coupon/getSelfList/{page}/{pageSize}/{status}',
  { defaults: { ...PAGED, page: 0 } },
)

/** What the shopper shows at the counter, and gets something for. */
export interface ExchangeCode {
  id: number
  name: string
  code: string
  beginTime?: string
  endTime?: string
  /** It can't be used before. */
  startTime?: string
  remark?: string
}

export const getStoreExchangeCodeSelfAction = action<Paging & { status: Status }, Page<ExchangeCode>>(
  'GET /api/market/coupon/exchangeCodeList/{page}/{pageSize}/{status}',
  { defaults: PAGED },
)

/** Gives coupons, by their `ucId`, to the member with a mobile number. */
export const giveCouponAction = action<{ coupons: number[], mobile: string }>('POST /api/market/coupon/giveCoupon')

export const shareCouponAction = action<{ ucId: Id }, { shareId: Id }>('POST /api/market/coupon/shareCoupon/{ucId}')

/** The coupons that greet a visitor of the home page. */
export const getStoreCouponPopupListAction = action<object, { list: Coupon[] }>(
  'GET /api/market/coupon/getPopupList/10007',
  { guest: true },
)

/** What a coupon is, in texts for its goods' page; `discount` is in yuan or tenths, and `remark` is markup. */
interface CouponTexts { type: Id, name: string, discount?: string, require?: string, validTime?: string, remark?: string }

/** Goods that a coupon can be used for: the issue `sendId`, of which the shopper holds `ucId`. */
export const listGoodsForCouponAction = action<Search & { sendId: Id, ucId: Id }, GoodsPage & { coupon: CouponTexts }>(
  'POST /api/shop/product/searchProductListByCoupon',
  {
    defaults: PAGED,
    fill: ({ sendId, ucId, sort, isAsc, ...search }) => ({
      data: { ...searchBody({ couponSendId: sendId, userCouponId: ucId }, search), ...anySort(sort, isAsc) },
    }),
    read(answer) {
      const { list, ...page } = hold(goodsPage, answer)
      return { ...answer, ...page, list: list.map(goods => ({ ...goods, selectAct: 0 })) }
    },
  },
)
