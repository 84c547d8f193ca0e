import { tryCalls } from '@/gateway/tryCalls'
import { listGoodsDistributionAction, merchantRecommendListAction, merchantRelationCountAction } from './api'

tryCalls([
  [() => listGoodsDistributionAction({ sort: 'orderUpTime', grid: false }), 'POST /api/shop/product/searchProductListByKeyName',
    { json: { page: 1, pageSize: 10, defaultPartake: 1, orderUpTime: 'desc', grid: false } }],
  [() => merchantRelationCountAction(), 'POST /merchant/app/getMerchantRelationCountInf', { envelope: {} }],
  [() => merchantRecommendListAction({ type: 1 }), 'POST /merchant/app/getMerchantRecommendList', { envelope: { type: 1, pageNum: 1, pageSize: 10 } }],
])
