import { request } from '@/gateway'
import type { Id } from '@/store/action'

const envelope = 'envelope' as const

export const fetchAccountDescription = (): Promise<{ Description?: string }> => request('POST /merchantAccount/app/virtuaAccountDescription')

export const giveEarnings = (data: { receiveMobile: string, smsCode: string, amt: string }) =>
  request('POST /merchantAccount/app/transferAccount', { data, body: 'form' })

/** Where earnings can go: "0" a bank card, "1" Alipay. */
export type CashMode = '0' | '1'
export const fetchCashTypes = (): Promise<{ list: { cashMode: CashMode }[] }> =>
  request('POST /merchantAccount/app/getMerchantCashTypeList', { body: envelope })

interface Withdrawn { cashAmt: number, cashFee: number, cashActualAmt: number }
export const withdraw = (data: { cashAmt: string, cashMode: CashMode, accountId: Id }): Promise<Withdrawn> =>
  request('POST /merchantAccount/app/merchantCashWithdrawApply', { data, body: envelope })

interface NewAlipay { userMobile?: string, accountName?: string, accountInfo: string, accountId?: Id, smsCode: string }
export const bindAlipay = (data: NewAlipay) => request('POST /bindZfb/app/bindZfb', { data, body: envelope })
export const unbindAlipay = (accountId: Id) => request('POST /bindZfb/app/delThirdAccount', { data: { accountId }, body: envelope })

/** Compares a name with the number of its identity card. */
export const certify = (name: string, idcardNum: string) =>
  request('POST /api/faceVerity/twoIdentify', { data: { name, idcardNum }, body: 'form' })

/** A card whose value goes to the account of whoever knows its code. */
export interface GiftCard { id?: Id, amt: number, url?: string }
export const findGiftCard = (code: string): Promise<GiftCard> => request('GET /api/market/valueCard/verifyCode/{code}', { params: { code } })
export const creditGiftCard = (code: string) => request('POST /api/market/valueCard/rechargeByCode', { data: { code }, body: 'form' })
