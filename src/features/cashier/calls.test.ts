/*
 * Pins down the requests that the cashier's calls make. Each row pairs a call with the method and
 * path it should ask for and, where there is one, the body, as a form or as JSON. A renamed field,
 * a moved path or a body sent in the other format shows up here.
 */
import { vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { hereOnTop } from '@/kit/here'
import { fetchPayOrder } from './api'
import { awaitLetter, createPayCode, createPayOrder, openProvider, orderByCode, payAtTill, sendLetter, sendTillSms, writeOff } from './offline/api'
import { payByApp, payFromAccount, payOutside } from './payments'

// Keeps the rest of the module and replaces just the two functions that would open another app.
// Both answer `false`, so the rows can run without a phone.
vi.mock('@/platform/pay', async original => ({ ...await original<object>(), pay: async () => false, payByUnion: async () => false }))

const here = hereOnTop()
/**
 * Shared by the three rows that pay by app. `jumpType` stands in none of their expected forms: it
 * is for the way back, not for the gateway.
 */
const payment = { orderId: 'U1', jumpType: '1' }

// Numbers become text in a form, as `scene` 1001 becomes "1001", but stay numbers in JSON, as
// `source` 2 does. Without a merge the WeChat row still expects `mergePay` "0", while the UnionPay
// row expects the order's id alone.
tryCalls([
  [() => fetchPayOrder('U1', { payTypes: '5,6', scene: 1001 }), 'POST /api/unifiedOrder/getUnifiedPayOrder/U1', { form: { payTypes: '5,6', scene: '1001' } }],
  [() => payFromAccount(here, { orderId: 'P1', busOrderId: 'U1', payType: '1', smsCode: '1' }), 'POST /api/unifiedOrder/configPay', { json: { busOrderId: 'U1', payType: '1', smsCode: '1' } }],
  [() => payOutside(here, { orderId: 'U1', payType: '6', paySuccessUrl: '/done' }), 'POST /api/unifiedOrder/createOrder', { form: { orderId: 'U1', payType: '6', paySuccessUrl: '/done' } }],
  [() => payByApp(here, { ...payment, app: 'wxpay' }), 'POST /api/payment/createWechatAppOrder', { form: { orderId: 'U1', wxAppId: 'wx0123456789abcdef', mergePay: '0' } }],
  [() => payByApp(here, { ...payment, app: 'alipay', mergePay: 1, balanceAmt: 500 }), 'POST /api/payment/createZfbAppOrder', { form: { orderId: 'U1', mergePay: '1', balanceAmt: '500' } }],
  [() => payByApp(here, { ...payment, app: 'unionpay' }), 'POST /api/payment/createUnionpayAppOrder', { form: { orderId: 'U1' } }],
  [() => sendLetter({ orderId: 'Q1', type: 'store', msg: '{}' }), 'POST /api/payment/msgNotify', { form: { orderId: 'Q1', type: 'store', msg: '{}' } }],
  [() => awaitLetter({ orderId: 'Q1', type: 'store' }), 'POST /api/payment/waitMsgNotify', { form: { orderId: 'Q1', type: 'store' } }],
  [() => createPayCode({ payAmt: '100', source: 2 }), 'POST /api/offlinePay/saveOfflinePayQrcode', { json: { payAmt: '100', source: 2 } }],
  [() => orderByCode({ qrcodeId: 'Q1', source: 0 }), 'POST /api/offlinePay/saveOfflinePayOrder', { json: { qrcodeId: 'Q1', source: 0 } }],
  [() => createPayOrder('Q1'), 'POST /api/offlinePay/saveUnifiedPayOrder?qrcodeId=Q1'],
  [() => sendTillSms({ userId: '7', appCode: '1' }), 'POST /api/payment/sendUserPaySms', { form: { userId: '7', appCode: '1' } }],
  [() => openProvider(here, { orderId: 'U1', payType: '6', paySuccessUrl: '/done' }), 'POST /api/payment/createPayOrder', { form: { orderId: 'U1', payType: '6', paySuccessUrl: '/done' } }],
  [() => payAtTill(here, { userId: '7', orderId: 'U1', payType: '1', appCode: '1', param: '123456' }), 'POST /api/payment/confirmPay', { form: { userId: '7', orderId: 'U1', payType: '1', appCode: '1', param: '123456' } }],
  [() => writeOff(here, 'A1'), 'POST /api/market/coupon/cancelExchangeCode/A1'],
])
