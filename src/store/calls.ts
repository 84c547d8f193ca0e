import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'
import { action } from './action'

export interface Region { id: number, name: string, code: string }

/** The regions within one; 0 is the whole country. */
export const listAreaAction = action<{ id: Id }, { list: Region[] }>('POST /api/shop/getAreaList', { body: 'form', guest: true })

const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile

/** The tenant's logo. */
export const downLoadImgAction = action<object, { logoImg?: string }>('POST /api/login/h5DownLoadConfig', {
  entry: 'downLoadImg', guest: true, body: 'form', fill: () => ({ data: { oemId, appCode } }),
})

/** Takes a coupon. The code "100000" means that none is left; the caller tells the shopper how it went. */
export const getStoreCouponAction = action<{ sendId: Id, couponCode?: string }>('GET /api/market/coupon/getCoupon/{sendId}', {
  defaults: { couponCode: '' }, quiet: true, fill: ({ couponCode }) => ({ query: has('couponCodes') ? { couponCode } : {} }),
})

/** Whether the shopper takes part already in sharing a coupon; rejects when they may not. */
export const takesPart = async (sendId: Id) => (await oldRequest<{ data?: { isParticipate?: number } }>(
  'GET /api/market/coupon/receiveQualifications/{sendId}', { params: { sendId }, mustLogin: true })).data?.isParticipate === 1

/** What the shopper has: balances in cents, points and coupons. */
export interface AccountFigures {
  virtualAmt?: number
  cashAmt?: number
  integralAmt?: number
  couponNum?: number
  virtualName?: string
  unread?: number
}

export const getMerchantAccountInfoAction = action<object, AccountFigures>(
  'POST /merchantAccount/app/getMerchantAccountInf',
  { entry: 'merchantAccountInfo', body: 'envelope' },
)
