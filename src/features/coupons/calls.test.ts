import { tryCalls } from '@/gateway/tryCalls'
import { getReceiveCouponListByIdAction, getStoreCouponListAction, getStoreCouponPopupListAction, getStoreCouponSelfAction, getStoreExchangeCodeSelfAction, giveCouponAction, listGoodsForCouponAction, shareCouponAction } from './api'

tryCalls([
  [() => listGoodsForCouponAction({ sendId: 3, ucId: 5 }), 'POST /api/shop/product/searchProductListByCoupon', { json: { couponSendId: 3, userCouponId: 5, page: 1, pageSize: 10 } }],
  [() => getStoreCouponListAction(), 'POST /api/market/coupon/getReceiveListV2', { json: { page: 0, pageSize: 200 } }],
  [() => getReceiveCouponListByIdAction({ componentId: 'w1' }), 'POST /api/market/coupon/getReceiveListV2', { json: { ids: null, page: 1, pageSize: 10, oemId: '' } }],
  [() => getStoreCouponSelfAction({ status: 0 }), 'GET /api/market/coupon/getSelfList/0/10/0'],
  [() => getStoreExchangeCodeSelfAction({ status: 0 }), 'GET /api/market/coupon/exchangeCodeList/1/10/0'],
  [() => giveCouponAction({ coupons: [3], mobile: '13800138000' }), 'POST /api/market/coupon/giveCoupon', { json: { coupons: [3], mobile: '13800138000' } }],
  [() => shareCouponAction({ ucId: 3 }), 'POST /api/market/coupon/shareCoupon/3'],
  [() => getStoreCouponPopupListAction(), 'GET /api/market/coupon/getPopupList/10007'],
])
