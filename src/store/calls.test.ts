import { tryCalls } from '@/gateway/tryCalls'
import { downLoadImgAction, getMerchantAccountInfoAction, getStoreCouponAction, listAreaAction } from './calls'
import { orderRecharge } from './recharge'
import { askVersions } from './update'

const here = { isHere: () => true, confirm: async () => true, jumpTo: () => {} }

const tenant = { oemId: '100001', appCode: '1000011' }

tryCalls([
  [() => downLoadImgAction(), 'POST /api/login/h5DownLoadConfig', { form: tenant }],
  [() => listAreaAction({ id: 0 }), 'POST /api/shop/getAreaList', { form: { id: '0' } }],
  [() => getStoreCouponAction({ sendId: 5 }), 'GET /api/market/coupon/getCoupon/5?couponCode='],
  [() => getMerchantAccountInfoAction(), 'POST /merchantAccount/app/getMerchantAccountInf', { envelope: {} }],
  [() => orderRecharge(here, { account: 'virtualIndex', oemProductId: '4' }), 'POST /userAccountRecharge/app/createVirtualRechargeOrder', { envelope: { oemProductId: '4' } }],
  [() => orderRecharge(here, { account: 'walletIndex', oemProductId: '4' }), 'POST /userAccountRecharge/app/createRechargeOrder', { envelope: { oemProductId: '4' } }],
  [() => askVersions('0.1'), 'POST /login/app/updataApp', { envelope: { appVersion: '0.1' } }],
])
