import { vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { activityInternalAction, getActivitiesIdsAction, getActivityDetailAction, getActivityGoodsListAction, listGoodsForPostageAction, popupAction } from './api'

vi.mock('@/statistics', async original => ({ ...await original<object>(), getStatisticsDate: () => ({ pvId: 'view' }) }))
const view = { pvId: 'view' }

tryCalls([
  [() => getActivityGoodsListAction({ id: 7, actType: 20 }), 'POST /api/shop/product/searchProductListByKeyName', { json: { page: 1, pageSize: 10, actId: [7], actType: 20, ...view } }],
  [() => listGoodsForPostageAction({ tempId: 401, sort: 'orderPrice', grid: false }), 'POST /api/shop/product/searchProductListByKeyName',
    { json: { tempId: 401, grid: false, page: 1, pageSize: 10, orderPrice: 'desc' } }],
  [() => activityInternalAction({ actType: 13, actId: [31] }), 'POST /api/shop/product/getUserGroupProductList', { json: { actType: 13, page: 1, pageSize: 15, actId: [31] } }],
  [() => getActivitiesIdsAction({ actType: 11 }), 'GET /api/shop/getUserGroupActs/11'],
  [() => getActivityDetailAction({ id: 7 }), 'GET /api/shop/getMarketDetail/7'],
  [() => popupAction({ place: '3' }), 'GET /api/popup/getPopup/3'],
])
