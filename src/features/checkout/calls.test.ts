/*
 * Checks the method, address and body with which checkout calls reach the gateway.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { fetchAddresses } from './addresses'
import { applyForInvoice, createOrder, fetchStores } from './api'
import { fetchIdentity, saveIdentity } from './realName'

/**
 * Calls made by `deed` take this ahead of their data.
 */
const here = { isHere: () => true, confirm: async () => true }

// `goods` only names the order, so the body is `data` alone; an undefined `taxNo` is left out of
// the form.
tryCalls([
  [() => fetchAddresses(), 'GET /api/shop/addressList/0/30'],
  [() => fetchStores(), 'GET /api/shopStore/list/17'],
  [() => createOrder(here, { goods: '1,2', data: { num: 3 } }), 'POST /api/shop/creatShopOrder3', { json: { num: 3 } }],
  [() => fetchIdentity(), 'POST /api/shop/getIdentity'],
  [() => saveIdentity({ name: '小山', cardNo: '1' }), 'POST /api/shop/setIdentity', { form: { name: '小山', cardNo: '1' } }],
  [() => applyForInvoice(here, { orderId: '5', titleType: '1', invoiceTitle: '山野', taxNo: undefined }), 'POST /api/invoice/applyOrderInvoice', { form: { orderId: '5', titleType: '1', invoiceTitle: '山野' } }],
])
