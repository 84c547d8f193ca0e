import { oldRequest, request } from '@/gateway'
import type { Id } from '@/lib/id'
import { action } from '@/store/action'
import type { RechargeOrder } from '@/store/calls'
import { deed } from '@/store/deed'
import { PAGED, type Page, type Paging } from '@/store/pages'

const body = 'envelope' as const

export const fetchAccountDescription = (): Promise<{ Description?: string }> => oldRequest('POST /merchantAccount/app/virtuaAccountDescription')

export const giveEarnings = deed('giving', (data: { receiveMobile: string, smsCode: string, amt: string }) =>
  request('POST /merchantAccount/app/transferAccount', { data, body: 'form' }), {
  done: '收益转赠成功~',
  again: ['收益可能已经转出。\n请先到“收支明细”看看，以免重复转账。', '仍要转账'],
})

/** Where earnings can go: "0" a bank card, "1" Alipay. */
export type CashMode = '0' | '1'
export const fetchCashTypes = (): Promise<{ list: { cashMode: CashMode }[] }> =>
  oldRequest('POST /merchantAccount/app/getMerchantCashTypeList', { holds: { list: [] }, body })

export const withdraw = deed('withdrawal', (data: { cashAmt: string, cashMode: CashMode, accountId: Id }) =>
  request('POST /merchantAccount/app/merchantCashWithdrawApply', { data, body, holds: { cashAmt: 0, cashFee: 0, cashActualAmt: 0 } }), {
  done: '提现申请已提交',
  again: ['提现申请可能已经提交成功。\n请先到“提现明细”看看，以免重复提现。', '仍要提现'],
})

interface NewAlipay { userMobile?: string, accountName?: string, accountInfo: string, accountId?: Id, smsCode: string }
export const bindAlipay = (data: NewAlipay) => oldRequest('POST /bindZfb/app/bindZfb', { data, body })
export const unbindAlipay = (accountId: Id) => oldRequest('POST /bindZfb/app/delThirdAccount', { data: { accountId }, body })

/** Compares a name with the number of its identity card. */
export const certify = (name: string, idcardNum: string) =>
  oldRequest('POST /api/faceVerity/twoIdentify', { data: { name, idcardNum }, body: 'form' })

/** A card whose value goes to the account of whoever knows its code. */
export interface GiftCard { id?: Id, amt: number, url?: string }
export const findGiftCard = (code: string): Promise<GiftCard> => oldRequest('GET /api/market/valueCard/verifyCode/{code}', { params: { code } })
export const creditGiftCard = (code: string) => oldRequest('POST /api/market/valueCard/rechargeByCode', { data: { code }, body: 'form' })

/** What the tenant lets its shoppers do with their money; they may withdraw while `walletStatus` is "0". */
export const getOemAuthListAction = action<object, { walletStatus: string, data: Record<string, string> }>(
  'POST /oem/app/getOemAuthList',
  { entry: 'oemAuthList', body },
)

/** 1 holds the shopper's earnings, 3 the stored value. */
export type AccountType = 1 | 3

const pageNum = ({ page, ...rest }: Paging) => ({ data: { ...rest, pageNum: page } })

export interface Change { changeType: Id, changeDesc: string, changeTime: string, changeAmt: number, availableBalance: number }

/** What came (1) and went (2), or both (0). */
export const getAccountListAction = action<Paging & { accountType: AccountType, changeAmtType: 0 | 1 | 2 }, Page<Change>>(
  'POST /userAccount/app/getAccountList',
  { defaults: PAGED, body, fill: pageNum },
)

export interface RechargeRecord {
  orderId: Id
  orderAmt: number
  orderStatus: '00' | '01' | '02'
  createTime: string
  payType?: string
}

export const getRechargeListAction = action<Paging & { accountType: AccountType }, Page<RechargeRecord>>(
  'POST /userAccount/app/getRechargeList',
  { defaults: PAGED, body, fill: pageNum },
)

export interface Withdrawal {
  cashId: Id
  cashAmt: string
  cashModeName: string
  cashStatusName: string
  bankAccountNo: string
  createTime: string
}

export const getAccountCashListAction = action<Paging, Page<Withdrawal>>('POST /merchantAccount/app/getAccountCashList', {
  defaults: PAGED, body, fill: pageNum,
})

export interface RechargeProduct {
  oemProductId: Id
  /** Prices and credits are texts of the gateway's, to be shown as they are. */
  orderAmt: string
  rechargeMoney?: string
  giveNumber?: string
  /** The member level it takes, and what a shopper below it reads. */
  memberConditions?: string
  productMemberDesc?: string
}
export const getCashRechargeListAction = action<object, { list: RechargeProduct[] }>(
  'POST /userAccountRecharge/app/getCashRechargeProductList',
  { body },
)
export const getVirtualRechargeListAction = action<object, { list: RechargeProduct[] }>(
  'POST /userAccountRecharge/app/getVirtualRechargeProductList',
  { body },
)

export const createRechargeOrderAction = action<{ oemProductId: Id }, RechargeOrder>(
  'POST /userAccountRecharge/app/createRechargeOrder',
  { body },
)

export interface BankCard { bankId: Id, bankName: string, cardNo: string, cardType: string, isQrcodeCard?: '0' | '1' }

export interface Alipay { accountId: Id, accountInfo: string, accountName?: string }

export interface Cards { bankList: BankCard[], thirdAccountList?: Alipay[] }

/** The shopper's bank cards and accounts elsewhere; an empty `cardType` asks for all. */
export const bindCardListAction = action<{ cardType: string }, Cards>(
  'POST /bindBank/app/getBindBankList',
  { entry: 'bindCardList', body },
)

const choose = (bankId: Id) => bindCardListAction.update(cards => ({
  ...cards,
  bankList: cards.bankList.map(card => ({ ...card, isQrcodeCard: card.bankId === bankId ? '1' : '0' })),
}))

/** Chooses the card that pays in shops. */
export const cashierBankCardSetAction = action<{ bankId: Id }>('POST /bindBank/app/cashierBankCardSet', {
  body, after: (_, { bankId }) => choose(bankId),
})

export const unBindBankAction = action<{ bankId: Id }>(
  'POST /bindBank/app/unBindBank',
  { body, after: () => bindCardListAction({ cardType: '' }) },
)

export const bindCardBankInfoAction = action<{ cardNo: string }, { bankName: string, bankTypeName: string, bankCode: string, bankType: string }>(
  'POST /bindBank/app/getBankInf',
  { entry: 'bindCardBankInfo', key: ['cardNo'], body },
)

/** The whole answer goes back as `extData` when the card is bound. */
export const sendBindBankSmsAction = action<{ userMobile: string }>('POST /bindBank/app/sendBindBankSms', { body })

interface NewCard {
  bankName: string
  bankCode: string
  bankType: string
  cardNo: string
  accountName: string
  userMobile: string
  smsCode: string
  extData?: object
}

export const bindCreditCardAction = action<NewCard>('POST /bindBank/app/bindDebitCard', { body })
export const bindAliPaySendBindSmsAction = action<{ userMobile: string }>(
  'POST /bindZfb/app/sendBindSms',
  { entry: 'bindAliPaySendBindSms', body },
)
