/*
 * Fixes the endpoint and the envelope that each listed wallet call sends, so that a renamed field
 * or a swapped argument shows up here. Calls that take loose arguments, such as `fetchRecharges(3,
 * 1, 10)`, must send them under the names the gateway reads.
 */
import { tryCalls } from '@/gateway/tryCalls'
import { bindCard, choosePayCard, fetchCards, fetchChanges, fetchRecharges, fetchRules, fetchWithdrawals, findBank, sendAlipaySms, sendCardSms, unbindCard, withdraw } from './api'

/**
 * `withdraw` is made with `deed` and takes this ahead of its data: a page that is still in front
 * and a shopper who says yes to any question.
 */
const here = { isHere: () => true, confirm: async () => true }

// `fetchRules` has no data and still sends an empty envelope. The cast lets `bindCard` go with two
// fields, enough to see that the nested `extData` arrives as an object.
tryCalls([
  [() => fetchRules(), 'POST /oem/app/getOemAuthList', { envelope: {} }],
  [() => fetchChanges({ accountType: 3, changeAmtType: 1, pageNum: 2, pageSize: 10 }), 'POST /userAccount/app/getAccountList', { envelope: { accountType: 3, changeAmtType: 1, pageNum: 2, pageSize: 10 } }],
  [() => fetchRecharges(3, 1, 10), 'POST /userAccount/app/getRechargeList', { envelope: { accountType: 3, pageNum: 1, pageSize: 10 } }],
  [() => fetchWithdrawals(1, 10), 'POST /merchantAccount/app/getAccountCashList', { envelope: { pageNum: 1, pageSize: 10 } }],
  [() => withdraw(here, { cashAmt: '2000', cashMode: '1', accountId: 'A1' }), 'POST /merchantAccount/app/merchantCashWithdrawApply', { envelope: { cashAmt: '2000', cashMode: '1', accountId: 'A1' } }],
  [() => fetchCards(), 'POST /bindBank/app/getBindBankList', { envelope: { cardType: '' } }],
  [() => choosePayCard('12'), 'POST /bindBank/app/cashierBankCardSet', { envelope: { bankId: '12' } }],
  [() => unbindCard('12'), 'POST /bindBank/app/unBindBank', { envelope: { bankId: '12' } }],
  [() => findBank('6222'), 'POST /bindBank/app/getBankInf', { envelope: { cardNo: '6222' } }],
  [() => sendCardSms('138'), 'POST /bindBank/app/sendBindBankSms', { envelope: { userMobile: '138' } }],
  [() => bindCard({ cardNo: '6222', extData: { a: 1 } } as never), 'POST /bindBank/app/bindDebitCard', { envelope: { cardNo: '6222', extData: { a: 1 } } }],
  [() => sendAlipaySms('138'), 'POST /bindZfb/app/sendBindSms', { envelope: { userMobile: '138' } }],
])
