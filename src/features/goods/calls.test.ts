/*
 * Checks that both calls carry prodId in the address's query, the POST included.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { fetchGoodsBy, saveReminder } from './api'

tryCalls([
  [() => fetchGoodsBy({ prodId: 8 }), 'GET /api/shop/getProductDetail?prodId=8'],
  [() => saveReminder(8), 'POST /api/shop/saveUserRemind/?prodId=8'],
])
