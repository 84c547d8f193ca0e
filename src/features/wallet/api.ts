import { MEMBERS, request } from '@/gateway'
import { Id } from '@/lib/id'
import { personal } from '@/lib/personal'
import { byName, maybe, type Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'

const CALL = { ...MEMBERS, body: 'envelope' } as const

/** What the tenant lets its shoppers do with their money, and says about it. They may withdraw while `walletStatus` is "0". */
export const fetchRules = () => request('POST /oem/app/getOemAuthList', { ...CALL, holds: { walletStatus: '', data: byName('') } })

/** What the tenant says of stored value. */
export const fetchDescription = () => request('POST /merchantAccount/app/virtuaAccountDescription', { holds: { Description: '' } })

export const giveEarnings = deed('giving', (data: { receiveMobile: string, smsCode: string, amt: string }) =>
  request('POST /merchantAccount/app/transferAccount', { data, body: 'form' }), {
  done: '收益转赠成功~',
  again: ['收益可能已经转出。\n请先到“收支明细”看看，以免重复转账。', '仍要转账'],
})

/** Where earnings can go, by the gateway's codes. */
export const CASH_MODE = { bankCard: '0', alipay: '1' } as const

export const fetchCashTypes = () => request('POST /merchantAccount/app/getMerchantCashTypeList', { body: 'envelope', holds: { list: [{ cashMode: '' }] } })

const withdrawn = { cashAmt: 0, cashFee: 0, cashActualAmt: 0 }

export const withdraw = deed('withdrawal', (data: { cashAmt: string, cashMode: string, accountId: string }) =>
  request('POST /merchantAccount/app/merchantCashWithdrawApply', { data, body: 'envelope', holds: withdrawn }), {
  done: '提现申请已提交',
  again: ['提现申请可能已经提交成功。\n请先到“提现明细”看看，以免重复提现。', '仍要提现'],
})

const giftCard = { id: maybe(Id), amt: 0, url: String }
/** A card whose value goes to the account of whoever knows its code. */
export interface GiftCard extends Held<typeof giftCard> {}

export const findGiftCard = (code: string) =>
  request('GET /api/market/valueCard/verifyCode/{code}', { params: { code }, holds: giftCard })

/** The card may also be among the shopper's own, which are credited by their `id`. */
export const creditGiftCard = deed(({ id }) => `gift card ${id}`, ({ code }: Pick<GiftCard, 'id'> & { code: string }) =>
  request('POST /api/market/valueCard/rechargeByCode', { data: { code }, body: 'form' }), {
  done: '礼品卡已充值到余额',
  again: ['礼品卡可能已经充值到余额。\n请先看看余额。', '再次充值'],
})

/** The shopper's accounts, by what they hold. */
export const ACCOUNT = { earnings: 1, storedValue: 3 } as const
export type AccountType = typeof ACCOUNT[keyof typeof ACCOUNT]

const change = { changeType: '', changeDesc: '', changeTime: '', changeAmt: 0, availableBalance: 0 }

/** What came (1) and went (2), or both (0). */
export const fetchChanges = (data: { accountType: AccountType, changeAmtType: 0 | 1 | 2, pageNum: number, pageSize: number }) =>
  request('POST /userAccount/app/getAccountList', { ...CALL, data, holds: pageOf(change) })

const recharge = { orderId: '', orderAmt: 0, orderStatus: '', createTime: '', payType: String }

export const fetchRecharges = (accountType: AccountType, pageNum: number, pageSize: number) =>
  request('POST /userAccount/app/getRechargeList', { ...CALL, data: { accountType, pageNum, pageSize }, holds: pageOf(recharge) })

/** The amount comes in yuan. */
const withdrawal = { cashId: '', cashAmt: '', cashModeName: '', cashStatusName: '', bankAccountNo: '', createTime: '' }

export const fetchWithdrawals = (pageNum: number, pageSize: number) =>
  request('POST /merchantAccount/app/getAccountCashList', { ...CALL, data: { pageNum, pageSize }, holds: pageOf(withdrawal) })

const rechargeProduct = {
  oemProductId: '',
  /** Prices and credits are texts of the gateway's, to be shown as they are. */
  orderAmt: '',
  rechargeMoney: '',
  giveNumber: '',
  /** The member level it takes, and what a shopper below it reads. */
  memberConditions: '',
  productMemberDesc: '',
}
export interface RechargeProduct extends Held<typeof rechargeProduct> {}

const products = { ...CALL, holds: { list: [rechargeProduct] } } as const
export const fetchEarningsProducts = () => request('POST /userAccountRecharge/app/getCashRechargeProductList', products)
export const fetchStoredValueProducts = () => request('POST /userAccountRecharge/app/getVirtualRechargeProductList', products)

const alipay = { accountId: '', accountInfo: '', accountName: '' }
export interface Alipay extends Held<typeof alipay> {}

const cards = {
  bankList: [{ bankId: '', bankName: '', cardNo: '', cardType: '', isQrcodeCard: '' }],
  /** Missing where the shopper has never had one. */
  thirdAccountList: maybe([alipay]),
}
export interface Cards extends Held<typeof cards> {}

/** The shopper's bank cards and accounts elsewhere. */
export const fetchCards = () => request('POST /bindBank/app/getBindBankList', { ...CALL, data: { cardType: '' }, holds: cards })

/** Chooses the card that pays in shops. */
export const choosePayCard = (bankId: string) => request('POST /bindBank/app/cashierBankCardSet', { ...CALL, data: { bankId } })

export const unbindCard = (bankId: string) => request('POST /bindBank/app/unBindBank', { ...CALL, data: { bankId } })

const bank = { bankName: '', bankTypeName: '', bankCode: '', bankType: '' }
export const findBank = (cardNo: string) => request('POST /bindBank/app/getBankInf', { ...CALL, data: { cardNo }, holds: bank })

/** What the gateway says of the code goes back to it, whatever that is, when the card is bound. */
const ticket = (reply: unknown) => {
  const { RSPCOD: _, RSPMSG: __, ...fields } = reply as Record<string, unknown>
  return fields
}
export const sendCardSms = (userMobile: string) => request('POST /bindBank/app/sendBindBankSms', { ...CALL, data: { userMobile }, holds: ticket })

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
export const bindCard = (data: NewCard) => request('POST /bindBank/app/bindDebitCard', { ...CALL, data })

/** When the last code went out. The next has to wait, also where the page is opened anew. */
export const alipaySmsSentAt = personal(() => 0)

export async function sendAlipaySms(userMobile: string) {
  await request('POST /bindZfb/app/sendBindSms', { ...CALL, data: { userMobile } })
  alipaySmsSentAt.value = Date.now()
}

interface NewAlipay { userMobile?: string, accountName?: string, accountInfo: string, accountId?: string, smsCode: string }
export const bindAlipay = (data: NewAlipay) => request('POST /bindZfb/app/bindZfb', { data, body: 'envelope' })
export const unbindAlipay = (accountId: string) => request('POST /bindZfb/app/delThirdAccount', { data: { accountId }, body: 'envelope' })

/** Compares a name with the number of its identity card. */
export const certify = (name: string, idcardNum: string) =>
  request('POST /api/faceVerity/twoIdentify', { data: { name, idcardNum }, body: 'form' })
