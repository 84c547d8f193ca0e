/*
 * Holds cart calls, the older ones among them, against the request line and JSON body that they
 * should send.
 */
import { vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { changePromotion, deleteRows } from './api'
import { calcPrices, fetchContentsPage } from './older/api'

// Fixed visit fields let the body of `changePromotion` be compared as a whole; the rest of the
// module stays real.
vi.mock('@/statistics', async original => ({ ...await original<object>(), visitFields: () => ({ pvId: 'view' }) }))
const view = { pvId: 'view' }

// A row without an activity counts as taking coupons, so `isCoupon` is '1' and `actList` is left
// out. `amt` covers all pieces: 2 × 990 = 1980.
tryCalls([
  [() => fetchContentsPage(), 'GET /api/shop/cartList/0/10'],
  [() => deleteRows([12, 45]), 'DELETE /api/shop/cartOperation/12,45'],
  [() => changePromotion({ skuId: 45, productId: 8, actId: 7 }), 'POST /api/shop/addCartCheck', { json: { num: 0, skuId: 45, productId: 8, actId: 7, actType: 0, ...view } }],
  [() => calcPrices([
    { id: 45, prodId: 8, num: 2, sellPrice: 990, isVipRatio: 0 },
    { id: 46, prodId: 9, num: 1, sellPrice: 500, isVipRatio: 1, activity: { id: 7, type: { code: 11, takesCoupons: false } } },
  ]), 'POST /api/shop/calcPrice', { json: { calcList: [
    { isCoupon: '1', isVipRatio: '0', amt: 1980, num: 2, price: 990, productId: 8, skuId: 45 },
    { isCoupon: '0', isVipRatio: '1', amt: 500, num: 1, price: 500, productId: 9, skuId: 46, actList: [{ actId: 7, actType: 11 }] },
  ] } }],
])
