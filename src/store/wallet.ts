/*
 * Declares the gateway calls behind the shopper's money: account figures and ledgers, recharges,
 * withdrawals and bound cards, with a few for the merchant's relations and invitations at the end.
 * The calls are built by `action`, and the lists that come page by page share `PAGED` and
 * `pageNum`. A recharge order answers with a query, from which `payOrderOf` takes what the cashier
 * needs. Changes to bound cards flow back into `bindCardListAction`: choosing a card rewrites the
 * answer it holds, while unbinding one asks for the list again.
 */
import { envelope } from '@/gateway'
import { parseUrl } from '@/navigation'
import { action, type Id } from './action'
import { PAGED, type Page, type Paging } from './pages'
import type { AccountInfo } from './user'

/**
 * Shared by the actions below through the shorthand `body`. Only `sendInvitationAuthSmsAction`
 * differs: it goes out as a form and wraps its fields itself.
 */
const body = 'envelope'

export interface AccountFigures extends AccountInfo { couponNum?: number, virtualName?: string, unread?: number }
export const getMerchantAccountInfoAction = action<object, AccountFigures>(
  'POST /merchantAccount/app/getMerchantAccountInf',
  { entry: 'merchantAccountInfo', body },
)

/** What the tenant lets its shoppers do with their money; they may withdraw while `walletStatus` is "0". */
export const getOemAuthListAction = action<object, { walletStatus: string, data: Record<string, string> }>(
  'POST /oem/app/getOemAuthList',
  { entry: 'oemAuthList', body },
)

/** An agent's profit, in cents. */
export const getMerchantProfitInfo = action<object, { profitAmt: number, todayProfitAmt: number, frozAmt: number }>(
  'POST /merchantAccount/app/getMerchantAccountProfitInf',
  { entry: 'getMerchantProfitInfo', body },
)

/** 1 holds the shopper's earnings, 3 the stored value. */
export type AccountType = 1 | 3

/**
 * The app counts pages in `page`, the gateway reads `pageNum`; whatever else was asked passes
 * through unchanged. `{ page: 2, accountType: 3 }` becomes `{ data: { accountType: 3, pageNum: 2 }
 * }`.
 */
const pageNum = ({ page, ...rest }: Paging) => ({ data: { ...rest, pageNum: page } })

export interface Change { changeType: Id, changeDesc: string, changeTime: string, changeAmt: number, availableBalance: number }

/** What came (1) and went (2), or both (0). */
export const getAccountListAction = action<Paging & { accountType: AccountType, changeAmtType: 0 | 1 | 2 }, Page<Change>>(
  'POST /userAccount/app/getAccountList',
  { entry: 'getAccountList', key: ['accountType', 'changeAmtType'], defaults: PAGED, body, fill: pageNum },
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
  { entry: 'getRechargeList', key: ['accountType'], defaults: PAGED, body, fill: pageNum },
)

export interface Withdrawal {
  cashId: Id
  cashAmt: string
  cashModeName: string
  cashStatusName: string
  bankAccountNo: string
  createTime: string
}

/**
 * Paging is all that this list can be asked for, so it names no `key` as the two lists above do.
 */
export const getAccountCashListAction = action<Paging, Page<Withdrawal>>('POST /merchantAccount/app/getAccountCashList', {
  entry: 'getAccountCashList', defaults: PAGED, body, fill: pageNum,
})

/**
 * Both recharge lists below, the cash one and the virtual one, answer with products of this shape,
 * and `oemProductId` is what either order is created with.
 */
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
  { entry: 'getCashRechargeProductList', body },
)
export const getVirtualRechargeListAction = action<object, { list: RechargeProduct[] }>(
  'POST /userAccountRecharge/app/getVirtualRechargeProductList',
  { entry: 'getVirtualRechargeProductList', body },
)

/** `url` is a query whose `order` opens the cashier. */
interface RechargeOrder { url: string }
/**
 * The gateway's query may or may not begin with a question mark, so one is taken off before one is
 * put on: `?order=A1` and `order=A1` both give `A1`. A missing `url` is read as an empty query,
 * and callers must be ready for `undefined`.
 */
export const payOrderOf = ({ url = '' }: RechargeOrder): string | undefined => parseUrl(`?${url.replace(/^\?/, '')}`).query.order

export const createRechargeOrderAction = action<{ oemProductId: Id }, RechargeOrder>(
  'POST /userAccountRecharge/app/createRechargeOrder',
  { entry: 'createRechargeOrder', body },
)
/**
 * Differs from the order above in its path and entry alone; the answer has the same shape, so
 * `payOrderOf` reads both.
 */
export const createVirtualOrderAction = action<{ oemProductId: Id }, RechargeOrder>(
  'POST /userAccountRecharge/app/createVirtualRechargeOrder',
  { entry: 'createVirtualOrder', body },
)

/**
 * `isQrcodeCard` is "1" on the card that pays in shops. `choose` keeps that to one card at a time.
 */
export interface BankCard { bankId: Id, bankName: string, cardNo: string, cardType: string, isQrcodeCard?: '0' | '1' }

export interface Alipay { accountId: Id, accountInfo: string, accountName?: string }

export interface Cards { bankList: BankCard[], thirdAccountList?: Alipay[] }

/** The shopper's bank cards and accounts elsewhere; an empty `cardType` asks for all. */
export const bindCardListAction = action<{ cardType: string }, Cards>(
  'POST /bindBank/app/getBindBankList',
  { entry: 'bindCardList', body },
)

/**
 * Marks the chosen card and unmarks all others in the list already held, without asking the
 * gateway again. With cards 11 and 12, choosing 12 leaves "0" on 11 and "1" on 12. The ids are
 * compared strictly, so `bankId` has to be passed just as the list gave it: the text "12" would
 * not match the number 12, and no card would be marked. Cards and list are copied, not changed in
 * place, and `thirdAccountList` is carried over.
 */
const choose = (bankId: Id) => bindCardListAction.update(cards => ({
  ...cards,
  bankList: cards.bankList.map(card => ({ ...card, isQrcodeCard: card.bankId === bankId ? '1' : '0' })),
}))

/** Chooses the card that pays in shops. */
export const cashierBankCardSetAction = action<{ bankId: Id }>('POST /bindBank/app/cashierBankCardSet', {
  entry: 'cashierBankCardSet', body, after: (_, { bankId }) => choose(bankId),
})

/**
 * Asks for cards of all kinds afterwards, so the list comes from the gateway and no card has to be
 * taken out of it here.
 */
export const unBindBankAction = action<{ bankId: Id }>(
  'POST /bindBank/app/unBindBank',
  { entry: 'unBindBank', body, after: () => bindCardListAction({ cardType: '' }) },
)

export const bindCardBankInfoAction = action<{ cardNo: string }, { bankName: string, bankTypeName: string, bankCode: string, bankType: string }>(
  'POST /bindBank/app/getBankInf',
  { entry: 'bindCardBankInfo', key: ['cardNo'], body },
)

/** The whole answer goes back as `extData` when the card is bound. */
export const sendBindBankSmsAction = action<{ userMobile: string }>(
  'POST /bindBank/app/sendBindBankSms',
  { entry: 'sendBindBankSms', body },
)

/**
 * `bankName`, `bankCode` and `bankType` bear the names under which `bindCardBankInfoAction`
 * answers; its `bankTypeName` has no place here.
 */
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

export const bindCreditCardAction = action<NewCard>('POST /bindBank/app/bindDebitCard', { entry: 'bindCreditCard', body })
export const bindAliPaySendBindSmsAction = action<{ userMobile: string }>(
  'POST /bindZfb/app/sendBindSms',
  { entry: 'bindAliPaySendBindSms', body },
)

export const merchantRelationCountAction = action('POST /merchant/app/getMerchantRelationCountInf', { entry: 'merchantRelationCount', body })
export const merchantRecommendListAction = action<Paging & { type: Id }, Page<object>>(
  'POST /merchant/app/getMerchantRecommendList',
  { entry: 'merchantRecommendList', key: ['type'], defaults: PAGED, body, fill: pageNum },
)
/**
 * `envelope` is called by hand because the body is a form. `appVersion` stands after the spread,
 * so nothing in `data` can replace it.
 */
export const sendInvitationAuthSmsAction = action<Record<'merchantId' | 'accessId' | 'appCode' | 'userId' | 'oemId' | 'userMobile', string>>(
  'POST /merchant/app/sendInvitationAuthSms',
  // The endpoint takes these fields alone, and knows them by this version.
  { entry: 'sendInvitationAuthSms', body: 'form', fill: data => ({ data: envelope({ ...data, appVersion: '1.0.3' }) }) },
)
