import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'

export const PAID = '01'

export interface PayState {
  /** "01" when it is paid, "02" when that failed; anything else is still open. */
  orderStatus: string
  /** The order of goods behind the payment. */
  orderId?: Id
  orderTypes?: Id[]
  /** What medicine was bought, if any. */
  prodType?: Id
  isExtraInf?: Id
}

export const fetchPayState = (orderId: Id): Promise<PayState> =>
  oldRequest('POST /api/unifiedOrder/getOrderPayInf', { data: { orderId }, body: 'form' })

/** Pays from the shopper's account, with the code that was texted. */
export const payFromAccount = (data: { payType?: string, busOrderId: string, smsCode: string }) =>
  oldRequest('POST /api/unifiedOrder/configPay', { data })

type WireAccount = Record<`TELEGRAPHIC_TRANSFER_PAY_${'RECEIVE_NAME' | 'RECEIVE_ACCOUNT' | 'ADDRESS' | 'BANK'}`, string>
export const fetchWireAccount = (): Promise<WireAccount> => oldRequest('GET /api/unifiedOrder/getTelegraphicTransferPayAccount')

export const sendVoucher = (payImgUrl: string, unifiedOrderId: string) =>
  oldRequest('POST /api/unifiedOrder/telegraphicTransferPay', { data: { payImgUrl, unifiedOrderId } })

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
  { body: 'form', holds: { payTypeList: [] } },
)

interface OutsidePayment { orderId: Id, payType: string, paySuccessUrl: string, orderSubject?: string, orderDesc?: string }
export const getCashierThirdPayUrlAction = action<OutsidePayment>('POST /api/unifiedOrder/createOrder', { body: 'form' })

/** Texts a code for a payment from the shopper's account. */
export const getCashierSmsCodeAction = action('GET /api/unifiedOrder/sendUserAccountPaySms')

interface AccountPayment { payType: string, busOrderId: Id, smsCode?: string, activeCode?: string, bankId?: Id }
export const cashierApplyPayAction = action<AccountPayment>('POST /api/unifiedOrder/configPay', { quiet: true })
