import { action, type Id } from './action'

/** What an order can be paid with, by the gateway's codes. */
export const CASHIER_PAY_TYPE = {
  balance: '1',
  integral: '2',
  virtual: '3',
  unionPay: '4',
  aliPay: '5',
  wxPay: '6',
  activationCode: '8',
  openAccountCode: '9',
  cloudPay: '11',
  groupPay: '20',
  wireTransfer: '44',
} as const

export interface PayWay {
  payType: string
  payTypeName: string
  logo: string
  availableBalance?: number
  bankList?: { bankId: Id, bankName: string, cardNo: string }[]
}

export interface PayOrder {
  orderId: Id
  orderAmt: number
  integralAmt?: number
  virtualAmt?: number
  virtualMoneyName?: string
  productTypeName?: string
  payTypeList: PayWay[]
}

export const getCashierOrderInfoAction = action<{ orderNo: Id, payTypes?: string, scene?: number }, PayOrder>(
  'POST /api/unifiedOrder/getUnifiedPayOrder/{orderNo}',
  { entry: 'cashierOrder', body: 'form' },
)

interface OutsidePayment { orderId: Id, payType: string, paySuccessUrl: string, orderSubject?: string, orderDesc?: string }
export const getCashierThirdPayUrlAction = action<OutsidePayment>(
  'POST /api/unifiedOrder/createOrder',
  { entry: 'cashierThirdPay', body: 'form' },
)

/** Texts a code for a payment from the shopper's account. */
export const getCashierSmsCodeAction = action('GET /api/unifiedOrder/sendUserAccountPaySms', { entry: 'cashierGetSmsCode' })

interface AccountPayment { payType: string, busOrderId: Id, smsCode?: string, activeCode?: string, bankId?: Id }
export const cashierApplyPayAction = action<AccountPayment>(
  'POST /api/unifiedOrder/configPay',
  { entry: 'cashierApplyPay', quiet: true },
)

/** What the phones of a shop and of its customer tell each other while a code is paid. */
interface Channel { orderId: Id, type: 'payCode' | 'payStatus' | 'store' }

export const underCashierSendMsgAction = action<Channel & { msg?: string }>(
  'POST /api/payment/msgNotify',
  { entry: 'sendMsg', body: 'form' },
)

/** Waits for a message. The code "100000" means that none came yet: ask again. */
export const underCashierWaitMsgAction = action<Channel, { msg: string }>('POST /api/payment/waitMsgNotify', {
  entry: 'waitMsg', body: 'form', quiet: true, fill: () => ({ timeout: 40_000 }),
})

export interface PayCode { qrcodeId: Id, payAmt: number, payType: string, remark?: string, orderId?: Id, updateTime?: string }

/** 2 comes from the shop's phone, 0 from the customer's. */
type Source = 0 | 2

interface Asked { source: Source, payAmt?: number, remark?: string }

export const saveOfflinePayCodeAction = action<Asked & { payType?: string }, { qrcode: PayCode }>(
  'POST /api/offlinePay/saveOfflinePayQrcode',
  { entry: 'saveOfflinePayCode' },
)
export const saveOfflinePayOrderAction = action<Asked & { qrcodeId: Id }, { orderId: Id, payType: string }>(
  'POST /api/offlinePay/saveOfflinePayOrder',
  { entry: 'saveOfflinePayOrder', quiet: true },
)
export const getQrcodeAction = action<{ qrcodeId: Id }, { qrcode: PayCode }>(
  'GET /api/offlinePay/getQrcode/{qrcodeId}',
  { entry: 'getQrcode' },
)

export const saveUnifiedPayOrderAction = action<{ qrcodeId: Id }, { payOrderId: Id }>(
  'POST /api/offlinePay/saveUnifiedPayOrder',
  { entry: 'saveUnifiedOrder', fill: query => ({ query, data: undefined }) },
)

export const sendPayCodeAction = action<{ userId: Id, appCode: string }>(
  'POST /api/payment/sendUserPaySms',
  { entry: 'sendPayCode', body: 'form' },
)

/** Leaves for the page of the payment provider, which returns to `paySuccessUrl`. */
export const createPayOrderAction = action<{ orderId: Id, payType: string, paySuccessUrl: string }, { redirectUrl: string }>(
  'POST /api/payment/createPayOrder',
  { entry: 'createPayOrder', body: 'form', after: ({ redirectUrl }) => /^https?:/.test(redirectUrl) && location.assign(redirectUrl) },
)

/** `param` is the texted code. */
export const confirmPayAction = action<{ userId: Id, orderId: Id, payType: string, appCode: string, param: string }>(
  'POST /api/payment/confirmPay',
  { entry: 'confirmPay', body: 'form' },
)

/** A shop's clerk shows a code (1), scans the customer's (2), or takes in an exchange coupon (3). */
export interface Receiving { paymentType: '1' | '2' | '3', openStatus: string, modePayment: string }
export const offlinePaymentAction = action<object, { receivingList: Receiving[] }>(
  'GET /offlinePayment/getOfflinePaymentConfiguration',
  { entry: 'offlinePayment', guest: true },
)
