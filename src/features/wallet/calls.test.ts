import { tryCalls } from '@/gateway/tryCalls'
import { bindAliPaySendBindSmsAction, bindCardBankInfoAction, bindCardListAction, bindCreditCardAction, cashierBankCardSetAction, createRechargeOrderAction, getAccountCashListAction, getAccountListAction, getCashRechargeListAction, getOemAuthListAction, getRechargeListAction, getVirtualRechargeListAction, sendBindBankSmsAction, unBindBankAction } from './api'

tryCalls([
  [() => getOemAuthListAction(), 'POST /oem/app/getOemAuthList', { envelope: {} }],
  [() => getAccountListAction({ accountType: 3, changeAmtType: 1, page: 2 }), 'POST /userAccount/app/getAccountList', { envelope: { accountType: 3, changeAmtType: 1, pageNum: 2, pageSize: 10 } }],
  [() => getRechargeListAction({ accountType: 3 }), 'POST /userAccount/app/getRechargeList', { envelope: { accountType: 3, pageNum: 1, pageSize: 10 } }],
  [() => getAccountCashListAction(), 'POST /merchantAccount/app/getAccountCashList', { envelope: { pageNum: 1, pageSize: 10 } }],
  [() => getCashRechargeListAction(), 'POST /userAccountRecharge/app/getCashRechargeProductList', { envelope: {} }],
  [() => getVirtualRechargeListAction(), 'POST /userAccountRecharge/app/getVirtualRechargeProductList', { envelope: {} }],
  [() => createRechargeOrderAction({ oemProductId: 4 }), 'POST /userAccountRecharge/app/createRechargeOrder', { envelope: { oemProductId: 4 } }],
  [() => bindCardListAction({ cardType: '' }), 'POST /bindBank/app/getBindBankList', { envelope: { cardType: '' } }],
  [() => cashierBankCardSetAction({ bankId: 12 }), 'POST /bindBank/app/cashierBankCardSet', { envelope: { bankId: 12 } }],
  [() => unBindBankAction({ bankId: 12 }), 'POST /bindBank/app/unBindBank', { envelope: { bankId: 12 } }],
  [() => bindCardBankInfoAction({ cardNo: '6222' }), 'POST /bindBank/app/getBankInf', { envelope: { cardNo: '6222' } }],
  [() => sendBindBankSmsAction({ userMobile: '138' }), 'POST /bindBank/app/sendBindBankSms', { envelope: { userMobile: '138' } }],
  [() => bindCreditCardAction({ cardNo: '6222', extData: { a: 1 } } as never), 'POST /bindBank/app/bindDebitCard', { envelope: { cardNo: '6222', extData: { a: 1 } } }],
  [() => bindAliPaySendBindSmsAction({ userMobile: '138' }), 'POST /bindZfb/app/sendBindSms', { envelope: { userMobile: '138' } }],
])
