import { vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { getCategoryAdAction, getSearchAdAction, getStoreHomeAdAction, getStoreSwipeAction } from './adverts'
import { fetchPicked, getBrandListAction, getCategoryListAction, getGoodsCollectAction, getGroupByConditionAction, getMerchantProfitInfo, getProdMarketData, getRecommendProductListAction, listCategoryAction, listGoodsByConditionAction, listGoodsByGroupAction, listSideBarCategoryAction, listStoreGoodsInCategoryAction, listUserLikeAction, qvAddUserSelectionAction, qvCheckUserTagAction, qvRemoveUserSelectionAction, qvSelectionListAction } from './api'
import { getHotKeyNameListAction, listStoreGoodsInGroupAction, sortGoodsInCategoryAction, storeGoodsSearchAction } from './search'

vi.mock('@/statistics', async original => ({ ...await original<object>(), getStatisticsDate: () => ({ pvId: 'view' }) }))
const view = { pvId: 'view' }

tryCalls([
  [() => listUserLikeAction(), 'GET /api/shop/product/getUserLikeProductList/1/10'],
  [() => listStoreGoodsInCategoryAction({ categoryId: 8, page: 2 }), 'GET /api/shop/product/getProductList/8/2/10'],
  [() => getRecommendProductListAction({ prodId: 8 }), 'GET /api/shop/product/getRecommendProductList/8/1/10'],
  [() => listGoodsByConditionAction({ queryId: 8, pageSize: 4 }), 'GET /api/shop/product/getProductListByCondition/8/1/4?oemId='],
  [() => listGoodsByGroupAction({ groupId: 8, sortType: '2', integralRange: '100,500' }), 'GET /api/shop/getProductListByGroupId/8/1/10/2/100,500'],
  [() => fetchPicked([3, 5]), 'POST /api/shop/product/getIntegralProductListByProdIds', { form: { prodIdsStr: '[3,5]', sortType: '', integralRange: '' } }],
  [() => getGroupByConditionAction({ queryIds: '3,5', componentId: 'w1' }), 'GET /api/shop/getGroupByCondition/3,5'],
  [() => getProdMarketData({ prodIds: [3, 5], componentId: 'w1' }), 'POST /api/shop/getProdMarketData', { json: { prodIds: [3, 5], actType: 3 } }],
  [() => getGoodsCollectAction({ flag: 1 }), 'GET /api/shop/getFavoritesList/1/1/10'],
  [() => listCategoryAction(), 'GET /api/shop/getCategoryList/2'],
  [() => listSideBarCategoryAction(), 'GET /api/shop/getCategoryList/3'],
  [() => getCategoryListAction({ keyword: '茶' }), 'POST /api/shop/getNewCategoryList', { json: { keyword: '茶' } }],
  [() => getBrandListAction({ keyword: '茶' }), 'POST /api/shop/getNewBrandList', { json: { keyword: '茶' } }],
  [() => storeGoodsSearchAction({ keyword: '茶', sort: 'orderPrice', isAsc: true, minPrice: 10, maxPrice: 99.9, brandId: 4, pvId: 'own' }), 'POST /api/shop/product/searchProductListByKeyName',
    { json: { keywordRedirect: 0, keyName: '茶', page: 1, pageSize: 10, orderPrice: 'asc', minPrice: '1000', maxPrice: '9990', brandId: 4, ...view } }],
  [() => listStoreGoodsInGroupAction({ groupId: '12', sort: 'zh', minPrice: 0, maxPrice: '', keyName: '酒' }), 'POST /api/shop/product/searchProductListByKeyName',
    { json: { keyName: '酒', groupId: 12, page: 1, pageSize: 10, minPrice: 0, maxPrice: '', ...view } }],
  [() => sortGoodsInCategoryAction({ categoryId: '2', below: [201], sort: 'orderPrice', isAsc: true }), 'POST /api/shop/product/searchProductListByKeyName',
    { json: { categoryIds: [2, 201], page: 1, pageSize: 10, orderPrice: 'asc', ...view } }],
  [() => getHotKeyNameListAction({ querySize: 8 }), 'GET /api/shop/getHotKeyNameList/8'],
  [() => getStoreSwipeAction(), 'GET /api/content/advertiseList/1/0/10007/1'],
  [() => getStoreHomeAdAction(), 'GET /api/content/advertiseList/1/0/10007/2'],
  [() => getCategoryAdAction(), 'GET /api/content/advertiseList/1/0/10007/3'],
  [() => getSearchAdAction(), 'GET /api/content/advertiseList/1/0/10007/4'],
  [() => qvAddUserSelectionAction({ prodId: 8 }), 'POST /api/selection/addUserSelection', { form: { prodId: '8' } }],
  [() => qvRemoveUserSelectionAction({ prodIds: '8,9' }), 'POST /api/selection/removeUserSelection', { form: { prodIds: '8,9' } }],
  [() => qvSelectionListAction(), 'POST /api/selection/selectionList', { form: { page: '1', pageSize: '10' } }],
  [() => qvCheckUserTagAction({ tagName: '茶客' }), 'POST /api/selection/checkUserTag', { form: { tagName: '茶客' } }],
  [() => getMerchantProfitInfo(), 'POST /merchantAccount/app/getMerchantAccountProfitInf', { envelope: {} }],
])
