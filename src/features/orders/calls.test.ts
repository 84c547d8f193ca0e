import { tryCalls } from '@/gateway/tryCalls'
import { applyOrderPayAction, groupOrderInfoAction, groupOrderListAction, listStoreOrderAction, orderExpressDetailAction, updateOrderStatusAction } from './api'

tryCalls([
  [() => listStoreOrderAction({ status: -1, isComment: -1, deliveryStatus: -1 }), 'GET /api/shop/orderList/-1/-1/-1/1/10'],
  [() => updateOrderStatusAction({ id: 5, type: '2' }), 'PUT /api/shop/orderStatus/2/5'],
  [() => applyOrderPayAction({ ids: '5,6' }), 'POST /api/shop/orderPay', { json: { ids: '5,6' } }],
  [() => orderExpressDetailAction({ orderId: 5 }), 'GET /api/shop/orderExpress/5'],
  [() => groupOrderInfoAction({ orderId: 5 }), 'GET /api/groupShop/groupOrderInfo/5'],
  [() => groupOrderListAction(), 'GET /api/groupShop/groupShopOrderList/1/10'],
])
