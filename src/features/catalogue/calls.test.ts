/*
 * Holds the requests of the catalogue against the address and body expected of them. Each row
 * gives a call, its address and, for a POST, the form or JSON that it sends. The last test loads
 * the search again under an older template, because the path of the goods is fixed when the module
 * loads.
 */
import { expect, test, vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { fetchByCondition, fetchGroupBuying, fetchOlderGroup, fetchPicked, removeFromSelection } from './api'
import { fetchCategories } from './categories'
import { searchCategories, searchGoods, searchGroup } from './search'

// The visit's fields are replaced by a constant, so that bodies can be compared whole.
vi.mock('@/statistics', async original => ({ ...await original<object>(), visitFields: () => ({ pvId: 'view' }) }))
const view = { pvId: 'view' }
const SEARCH = 'POST /api/shop/product/searchProductListByKeyName'

// A search for goods turns prices into hundredths as text, 99.9 into "9990", and the visit's
// `pvId` wins over the caller's own. A search in a group leaves 0 and an empty price as they are.
// Picked ids travel as JSON text within a form, removed ones joined by commas.
tryCalls([
  [() => fetchByCondition(8, { pageSize: 4 }), 'GET /api/shop/product/getProductListByCondition/8/1/4?oemId='],
  [() => fetchOlderGroup(8, { sortType: 2, integralRange: '100,500' }), 'GET /api/shop/getProductListByGroupId/8/1/10/2/100,500'],
  [() => fetchPicked([3, 5]), 'POST /api/shop/product/getIntegralProductListByProdIds', { form: { prodIdsStr: '[3,5]', sortType: '', integralRange: '' } }],
  [() => fetchGroupBuying([3, 5]), 'POST /api/shop/getProdMarketData', { json: { prodIds: [3, 5], actType: 3 } }],
  [() => fetchCategories(2), 'GET /api/shop/getCategoryList/2'],
  [() => searchGoods({ keyword: '茶', sort: 'orderPrice', isAsc: true, minPrice: 10, maxPrice: 99.9, brandId: 4, pvId: 'own' }), SEARCH,
    { json: { keywordRedirect: 0, keyName: '茶', page: 1, pageSize: 10, orderPrice: 'asc', minPrice: '1000', maxPrice: '9990', brandId: 4, ...view } }],
  [() => searchGroup({ groupId: 12, sort: 'zh', minPrice: 0, maxPrice: '', keyName: '酒' }), SEARCH,
    { json: { keyName: '酒', groupId: 12, page: 1, pageSize: 10, minPrice: 0, maxPrice: '', ...view } }],
  [() => searchCategories([2, 201], { sort: 'orderPrice', isAsc: true }), SEARCH,
    { json: { categoryIds: [2, 201], page: 1, pageSize: 10, orderPrice: 'asc', ...view } }],
  [() => removeFromSelection([8, 9]), 'POST /api/selection/removeUserSelection', { form: { prodIds: '8,9' } }],
])

test('older templates have their goods elsewhere and know no keyword links', async () => {
  // Without the reset the import below would give the module already loaded, whose path came from
  // the newer template.
  vi.resetModules()
  vi.doMock('@/tenant/template', () => ({ has: () => false }))
  const { searchGoods } = await import('./search')
  await searchGoods({ keyword: '茶' })
  const [url, call] = vi.mocked(fetch).mock.lastCall!
  expect(url).toContain('/api/shop/searchProductListByKeyName?')
  // The whole body is compared, so a `keywordRedirect` of 0 would fail here.
  expect(JSON.parse(call!.body as string)).toEqual({ keyName: '茶', page: 1, pageSize: 10, ...view })
})
