/*
 * Pins the method, address and JSON body of coupon requests, one row for each call.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { fetchAllOffers, fetchExchangeCodes, fetchOffers, fetchOwnCoupons, searchCouponGoods } from './api'

// Page 1 of the shopper's own coupons goes out as 0 in the address, while exchange codes keep 1.
tryCalls([
  [() => searchCouponGoods({ sendId: 3, ucId: 5 }), 'POST /api/shop/product/searchProductListByCoupon', { json: { couponSendId: 3, userCouponId: 5, page: 1, pageSize: 10 } }],
  [() => fetchAllOffers(), 'POST /api/market/coupon/getReceiveListV2', { json: { page: 0, pageSize: 200 } }],
  [() => fetchOffers(null), 'POST /api/market/coupon/getReceiveListV2', { json: { ids: null, page: 1, pageSize: 10, oemId: '' } }],
  [() => fetchOwnCoupons(0, 1, 10), 'GET /api/market/coupon/getSelfList/0/10/0'],
  [() => fetchExchangeCodes(0, 1, 10), 'GET /api/market/coupon/exchangeCodeList/1/10/0'],
])
