import { tryCalls } from '@/gateway/tryCalls'
import { afterSaleServiceDetailAction, applyOrderServiceAction, cancelSendProdAction, cancelServiceAction, listOrderServiceAction, orderNegotiationHistoryAction, returnProdInfoAction, serviceDetailAction, submitPickUpAction, updateOrderServiceAction, userSaveDeliveryAction } from './api'

const application = { buyerRemark: '破了', reason: '其他', serviceAmt: 990, orderProductIds: [3], orderServiceId: 5, serviceType: '1', expressText: '已收到货' }

tryCalls([
  [() => listOrderServiceAction(), 'GET /api/shop/orderServiceList/1/10'],
  [() => serviceDetailAction({ orderProductId: 7 }), 'POST /api/shop/serviceDetailByProdId', { form: { orderProductId: '7' } }],
  [() => afterSaleServiceDetailAction({ orderServiceId: 7 }), 'POST /api/shop/serviceDetail', { form: { orderServiceId: '7' } }],
  [() => applyOrderServiceAction(application as never), 'POST /api/shop/addOrderService', { json: application }],
  [() => updateOrderServiceAction(application as never), 'POST /api/shop/updOrderService', { json: application }],
  [() => cancelServiceAction({ orderServiceId: 7, userName: '小山' }), 'POST /api/shop/cancelService', { form: { orderServiceId: '7', userName: '小山' } }],
  [() => userSaveDeliveryAction({ orderServiceId: 7, expressNo: 'SF1', expressName: '顺丰', mobile: '1', deliveryPrice: 0 } as never), 'POST /api/shop/userSaveDelivery',
    { form: { orderServiceId: '7', expressNo: 'SF1', expressName: '顺丰', mobile: '1', deliveryPrice: '0' } }],
  [() => submitPickUpAction({ orderServiceId: 7, sendStartTime: '9:00' } as never), 'POST /api/shop/sumbitPickUp', { json: { orderServiceId: 7, sendStartTime: '9:00' } }],
  [() => cancelSendProdAction({ orderServiceId: 7, userName: '小山' }), 'POST /api/shop/cancelSendProd', { form: { orderServiceId: '7', userName: '小山' } }],
  [() => returnProdInfoAction({ orderServiceId: 7 }), 'GET /api/shop/returnProdInfo/7'],
  [() => orderNegotiationHistoryAction({ orderServiceId: 7 }), 'POST /api/shop/orderServiceLogList', { form: { orderServiceId: '7' } }],
])
