import { action, type Id } from './action'
import { PAGED, type Page, type Paging } from './pages'

export interface Coupon {
  sendId: number
  type: Id
  amt: number
  ratio?: number
  name: string
  prodName?: string
  isOpen?: number
  [field: string]: unknown
}

/** All coupons that the coupon centre offers. */
export const getStoreCouponListAction = action<object, Page<Coupon>>('POST /api/market/coupon/getReceiveListV2', {
  entry: 'couponList', fill: () => ({ data: { page: 0, pageSize: 200 } }),
})

/** The coupons of a page's widget: those picked, or the gateway's own choice. */
export const getReceiveCouponListByIdAction = action<Paging & { ids?: Id[] | null, componentId: Id, oemId?: string }, Page<Coupon>>(
  'POST /api/market/coupon/getReceiveListV2',
  {
    entry: 'receiveCouponListById', key: ['componentId'], defaults: { ...PAGED, ids: null, oemId: '' }, guest: true,
    fill: ({ componentId: _, ...data }) => ({ data }),
  },
)

/** Takes a coupon. The code "100000" means that none is left; the caller tells the shopper how it went. */
export const getStoreCouponAction = action<{ sendId: Id, couponCode?: string }>('GET /api/market/coupon/getCoupon/{sendId}', {
  defaults: { couponCode: '' }, quiet: true, fill: ({ couponCode }) => ({ query: { couponCode } }),
})

/** 0 to be used, 1 used, 2 expired. */
type Status = 0 | 1 | 2

export interface OwnCoupon { ucId: number, title: string, shareName?: string, coverPic?: string, [field: string]: unknown }

/** The shopper's coupons, whose first page is 0. */
export const getStoreCouponSelfAction = action<Paging & { status: Status }, Page<OwnCoupon>>(
  'GET /api/market/coupon/getSelfList/{page}/{pageSize}/{status}',
  { entry: 'myCoupon', key: ['status'], defaults: { ...PAGED, page: 0 } },
)

interface ExchangeCode { id: number, name: string, code: string, beginTime: string, endTime: string, startTime: string, remark: string }

export const getStoreExchangeCodeSelfAction = action<Paging & { status: Status }, Page<ExchangeCode>>(
  'GET /api/market/coupon/exchangeCodeList/{page}/{pageSize}/{status}',
  { entry: 'myExchangeCode', key: ['status'], defaults: PAGED },
)

/** Gives coupons, by their `ucId`, to the member with a mobile number. */
export const giveCouponAction = action<{ coupons: number[], mobile: string }>(
  'POST /api/market/coupon/giveCoupon',
  { entry: 'giveCoupon' },
)

export const shareCouponAction = action<{ ucId: Id }, { shareId: Id }>('POST /api/market/coupon/shareCoupon/{ucId}')

/** The coupons that greet a visitor of the home page. */
export const getStoreCouponPopupListAction = action<object, { list: Coupon[] }>(
  'GET /api/market/coupon/getPopupList/10007',
  { entry: 'couponPopopList', guest: true },
)

/** With `code` "000000" it is done, else `msg` says why not. */
interface WriteOff { code: string, type: Id, exchangeCode: string, exchangeTime: string, msg?: string }

/** Writes off a shopper's code in the shop. */
export const cancelExchangeCodeAction = action<{ code: string }, WriteOff>(
  'POST /api/market/coupon/cancelExchangeCode/{code}',
  { entry: 'cancelExchangeCode' },
)
