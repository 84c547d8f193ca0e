import { tryCalls } from '@/gateway/tryCalls'
import { createVirtualOrderAction, fetchRegions, getMerchantAccountInfoAction, getStoreCouponAction } from './calls'
import { askVersions } from './update'

tryCalls([
  [() => fetchRegions(0), 'POST /api/shop/getAreaList', { form: { id: '0' } }],
  [() => getStoreCouponAction({ sendId: 5 }), 'GET /api/market/coupon/getCoupon/5?couponCode='],
  [() => getMerchantAccountInfoAction(), 'POST /merchantAccount/app/getMerchantAccountInf', { envelope: {} }],
  [() => createVirtualOrderAction({ oemProductId: 4 }), 'POST /userAccountRecharge/app/createVirtualRechargeOrder', { envelope: { oemProductId: 4 } }],
  [() => askVersions('0.1'), 'POST /login/app/updataApp', { envelope: { appVersion: '0.1' } }],
])
