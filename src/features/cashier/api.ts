import { request } from '@/gateway'
import type { Id } from '@/store/action'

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
  request('POST /api/unifiedOrder/getOrderPayInf', { data: { orderId }, body: 'form' })

/** Pays from the shopper's account, with the code that was texted. */
export const payFromAccount = (data: { payType?: string, busOrderId: string, smsCode: string }) =>
  request('POST /api/unifiedOrder/configPay', { data })

type WireAccount = Record<`TELEGRAPHIC_TRANSFER_PAY_${'RECEIVE_NAME' | 'RECEIVE_ACCOUNT' | 'ADDRESS' | 'BANK'}`, string>
export const fetchWireAccount = (): Promise<WireAccount> => request('GET /api/unifiedOrder/getTelegraphicTransferPayAccount')

export const sendVoucher = (payImgUrl: string, unifiedOrderId: string) =>
  request('POST /api/unifiedOrder/telegraphicTransferPay', { data: { payImgUrl, unifiedOrderId } })
