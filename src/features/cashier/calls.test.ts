import { vi } from 'vitest'
import { tryCalls } from '@/gateway/tryCalls'
import { cashierApplyPayAction, getCashierOrderInfoAction, getCashierSmsCodeAction, getCashierThirdPayUrlAction } from './api'
import { cancelExchangeCodeAction, confirmPayAction, createPayOrderAction, getQrcodeAction, offlinePaymentAction, saveOfflinePayCodeAction, saveOfflinePayOrderAction, saveUnifiedPayOrderAction, sendPayCodeAction, underCashierSendMsgAction, underCashierWaitMsgAction } from './offline/api'
import { createCloudPayAction, createWxAppOrderAction, createZfbAppOrderAction } from './payments'

vi.mock('@/platform/pay', async original => ({ ...await original<object>(), pay: async () => false, payByUnion: async () => false }))

tryCalls([
  [() => cancelExchangeCodeAction({ code: 'A1' }), 'POST /api/market/coupon/cancelExchangeCode/A1'],
  [() => getCashierOrderInfoAction({ orderNo: 'U1', payTypes: '5,6', scene: 1001 }), 'POST /api/unifiedOrder/getUnifiedPayOrder/U1', { form: { payTypes: '5,6', scene: '1001' } }],
  [() => getCashierThirdPayUrlAction({ orderId: 'U1', payType: '6', paySuccessUrl: '/done' }), 'POST /api/unifiedOrder/createOrder', { form: { orderId: 'U1', payType: '6', paySuccessUrl: '/done' } }],
  [() => getCashierSmsCodeAction(), 'GET /api/unifiedOrder/sendUserAccountPaySms'],
  [() => cashierApplyPayAction({ payType: '1', busOrderId: 'U1', smsCode: '1' }), 'POST /api/unifiedOrder/configPay', { json: { payType: '1', busOrderId: 'U1', smsCode: '1' } }],
  [() => underCashierSendMsgAction({ orderId: 'Q1', type: 'store', msg: '{}' }), 'POST /api/payment/msgNotify', { form: { orderId: 'Q1', type: 'store', msg: '{}' } }],
  [() => underCashierWaitMsgAction({ orderId: 'Q1', type: 'store' }), 'POST /api/payment/waitMsgNotify', { form: { orderId: 'Q1', type: 'store' } }],
  [() => saveOfflinePayCodeAction({ payAmt: 100, source: 2 } as never), 'POST /api/offlinePay/saveOfflinePayQrcode', { json: { payAmt: 100, source: 2 } }],
  [() => saveOfflinePayOrderAction({ qrcodeId: 'Q1', source: 0 }), 'POST /api/offlinePay/saveOfflinePayOrder', { json: { qrcodeId: 'Q1', source: 0 } }],
  [() => getQrcodeAction({ qrcodeId: 'Q1' }), 'GET /api/offlinePay/getQrcode/Q1'],
  [() => saveUnifiedPayOrderAction({ qrcodeId: 'Q1' }), 'POST /api/offlinePay/saveUnifiedPayOrder?qrcodeId=Q1'],
  [() => sendPayCodeAction({ userId: 7, appCode: '1' }), 'POST /api/payment/sendUserPaySms', { form: { userId: '7', appCode: '1' } }],
  [() => createPayOrderAction({ orderId: 'U1', payType: '6', paySuccessUrl: '/done' }), 'POST /api/payment/createPayOrder', { form: { orderId: 'U1', payType: '6', paySuccessUrl: '/done' } }],
  [() => confirmPayAction({ userId: 7, orderId: 'U1', payType: '1', appCode: '1', param: '123456' }), 'POST /api/payment/confirmPay', { form: { userId: '7', orderId: 'U1', payType: '1', appCode: '1', param: '123456' } }],
  [() => offlinePaymentAction(), 'GET /offlinePayment/getOfflinePaymentConfiguration'],
  [() => createWxAppOrderAction({ orderId: 'U1', wxAppId: 'wx1', jumpType: 1 }), 'POST /api/payment/createWechatAppOrder', { form: { orderId: 'U1', wxAppId: 'wx1', mergePay: '0' } }],
  [() => createZfbAppOrderAction({ orderId: 'U1', jumpType: 1 }), 'POST /api/payment/createZfbAppOrder', { form: { orderId: 'U1' } }],
  [() => createCloudPayAction({ orderId: 'U1', jumpType: 1 }), 'POST /api/payment/createUnionpayAppOrder', { form: { orderId: 'U1' } }],
])
