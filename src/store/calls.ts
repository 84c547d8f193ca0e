import { EVERYBODY, oldRequest, request } from '@/gateway'
import type { Id } from '@/lib/id'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'
import { action } from './action'
import { sharedAnswer } from './sharedAnswer'

/** The regions within one; 0 is the whole country. */
export const fetchRegions = async (id: Id) => (await request('POST /api/shop/getAreaList', {
  ...EVERYBODY, body: 'form', data: { id }, holds: { list: [{ id: 0, name: '' }] },
})).list

const { PACK_OEM_ID: oemId, PACK_APP_CODE: appCode } = tenant.profile

/** The tenant's logo. */
export const useLogo = sharedAnswer(() => request('POST /api/login/h5DownLoadConfig', {
  ...EVERYBODY, body: 'form', data: { oemId, appCode }, holds: { logoImg: '' },
}))

/** Takes a coupon. The code "100000" means that none is left; the caller tells the shopper how it went. */
export const getStoreCouponAction = action<{ sendId: Id, couponCode?: string }>('GET /api/market/coupon/getCoupon/{sendId}', {
  defaults: { couponCode: '' }, quiet: true, fill: ({ couponCode }) => ({ query: has('couponCodes') ? { couponCode } : {} }),
})

/** Whether the shopper takes part already in sharing a coupon; rejects when they may not. */
export const takesPart = async (sendId: Id) => (await oldRequest<{ data?: { isParticipate?: number } }>(
  'GET /api/market/coupon/receiveQualifications/{sendId}', { params: { sendId }, mustLogin: true })).data?.isParticipate === 1
