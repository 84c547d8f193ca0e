/*
 * Hands `tryCalls` a table in which each row sets a call of the aftersale API beside its method,
 * path and body, given as form fields or as JSON. The stub `here` answers yes both to being there
 * and to a confirmation, so calls that take one need no page.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { applyForService, bookPickUp, fetchService, saveWaybill, withdrawService } from './api'

const here = { isHere: () => true, confirm: async () => true }
/**
 * `as const` makes `orderProductIds` a readonly tuple, so the row that sends this puts a fresh
 * array in its place.
 */
const application = {
  buyerRemark: '破了', reason: '其他', serviceAmt: '990', orderProductIds: [3], orderServiceId: '5', serviceType: '1', expressText: '已收到货',
} as const

// The key given to `fetchService` picks the path: `id` goes with the order's line,
// `orderServiceId` with the request itself.
tryCalls([
  [() => fetchService({ id: 7 }), 'POST /api/shop/serviceDetailByProdId', { form: { orderProductId: '7' } }],
  [() => fetchService({ orderServiceId: '7' }), 'POST /api/shop/serviceDetail', { form: { orderServiceId: '7' } }],
  [() => applyForService(here, { application: { ...application, orderProductIds: [3] }, isFirst: true }), 'POST /api/shop/addOrderService', { json: application }],
  [() => withdrawService(here, { orderServiceId: '1', userName: '小山' }), 'POST /api/shop/cancelService', { form: { orderServiceId: '1', userName: '小山' } }],
  [() => saveWaybill(here, { orderServiceId: '2', expressNo: 'SF1', expressName: '顺丰', mobile: '1', deliveryPrice: '0' }), 'POST /api/shop/userSaveDelivery',
    { form: { orderServiceId: '2', expressNo: 'SF1', expressName: '顺丰', mobile: '1', deliveryPrice: '0' } }],
  [() => bookPickUp(here, { orderServiceId: '3', sendStartTime: '9:00', senderAddress: '', senderName: '', senderTel: '' }), 'POST /api/shop/sumbitPickUp',
    { json: { orderServiceId: '3', sendStartTime: '9:00', senderAddress: '', senderName: '', senderTel: '' } }],
])
