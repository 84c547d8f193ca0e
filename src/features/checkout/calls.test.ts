import { tryCalls } from '@/gateway/tryCalls'
import { getAddressList, getDefaultAddressAction } from './addresses'
import { applyInvoiceVerifyAction, applyOrderInvoiceAction, getInvoiceDetailAction } from './api'
import { getRealNameInfoAction, setRealNameInfoAction } from './realName'

tryCalls([
  [() => getAddressList(), 'GET /api/shop/addressList/0/30'],
  [() => getDefaultAddressAction(), 'GET /api/shop/getDefaultAddress'],
  [() => getRealNameInfoAction(), 'POST /api/shop/getIdentity'],
  [() => setRealNameInfoAction({ name: '小山', cardNo: '1' }), 'POST /api/shop/setIdentity', { form: { name: '小山', cardNo: '1' } }],
  [() => applyInvoiceVerifyAction({ orderId: 5 }), 'GET /api/invoice/applyOrderInvoiceVerify/5'],
  [() => applyOrderInvoiceAction({ orderId: 5, titleType: 1, invoiceTitle: '山野', taxNo: undefined }), 'POST /api/invoice/applyOrderInvoice', { form: { orderId: '5', titleType: '1', invoiceTitle: '山野' } }],
  [() => getInvoiceDetailAction({ orderId: 5 }), 'GET /api/invoice/getOrderInvoice/5'],
])
