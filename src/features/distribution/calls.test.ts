/*
 * Pins the bodies that promoted goods, recommendations and guided orders are asked for with: JSON,
 * envelope or form.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { fetchRecommended, searchPromotedGoods } from './api'
import { fetchGuidedOrders } from './scores'

// In guided orders, the side that the question leaves out is filled with 7: guide 9 gives merchant
// 7, and customer 9 gives guide 7.
tryCalls([
  [() => searchPromotedGoods({ sort: 'orderUpTime', grid: false }), 'POST /api/shop/product/searchProductListByKeyName',
    { json: { page: 1, pageSize: 10, defaultPartake: 1, orderUpTime: 'desc', grid: false } }],
  [() => fetchRecommended(1, 1, 10), 'POST /merchant/app/getMerchantRecommendList', { envelope: { type: 1, pageNum: 1, pageSize: 10 } }],
  [() => fetchGuidedOrders({ guideId: '9' }, 1, 20), 'POST /api/exclusiveUser/getOrderPage',
    { form: { page: '1', pageSize: '20', merchantId: '7', exclusiveUserId: '9' } }],
  [() => fetchGuidedOrders({ customerId: '9' }, 1, 20), 'POST /api/exclusiveUser/getOrderPage',
    { form: { page: '1', pageSize: '20', merchantId: '9', exclusiveUserId: '7' } }],
])
