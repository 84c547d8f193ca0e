/*
 * Pairs calls of the orders API with the method, path and JSON body they should send.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { cancelOrder, fetchOrders, joinOrders, saveComments } from './api'

const here = { isHere: () => true, confirm: async () => true }
const comment = { orderProductId: 3, commentGrade: 5, commentContent: '好', imgsStr: '' }

// The list path ends in status, isComment, deliveryStatus, page and page size, hence 3/0/1/1/10.
tryCalls([
  [() => fetchOrders({ status: 3, isComment: 0, deliveryStatus: 1 }, 1, 10), 'GET /api/shop/orderList/3/0/1/1/10'],
  [() => cancelOrder(here, '5'), 'PUT /api/shop/orderStatus/2/5'],
  [() => joinOrders(['5', '6']), 'POST /api/shop/orderPay', { json: { ids: '5,6' } }],
  [() => saveComments(here, { orderId: '5', comments: [comment] }), 'POST /api/shop/saveProductCommment', { json: [comment] }],
])
