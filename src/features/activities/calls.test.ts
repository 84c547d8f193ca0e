/*
 * Pins the method, path and JSON body that the three goods searches send, including their default
 * pages.
 */
import { vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { searchActivity, searchForPostage, searchInternal } from './api'

// A fixed pvId lets the first body be compared exactly; the other two searches add no visit
// fields.
vi.mock('@/statistics', async original => ({ ...await original<object>(), visitFields: () => ({ pvId: 'view' }) }))

tryCalls([
  [() => searchActivity({ id: 7, actType: 20 }), 'POST /api/shop/product/searchProductListByKeyName', { json: { page: 1, pageSize: 10, actId: [7], actType: 20, pvId: 'view' } }],
  [() => searchForPostage({ tempId: 401, sort: 'orderPrice', grid: false }), 'POST /api/shop/product/searchProductListByKeyName',
    { json: { tempId: 401, grid: false, page: 1, pageSize: 10, orderPrice: 'desc' } }],
  [() => searchInternal({}), 'POST /api/shop/product/getUserGroupProductList', { json: { actType: 13, page: 1, pageSize: 15, actId: [] } }],
])
