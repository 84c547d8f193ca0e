/*
 * Handles members' money and the accounts it is paid out to. Balance changes made here go through
 * book with an account type, 1 for cash and 3 for stored value, in cents. Recharge orders and
 * withdrawals are kept newest first on the member, and the lists read those same arrays page by
 * page. A code by SMS is checked before money is transferred or an account is bound.
 */
import { book, rechargeProducts, type AccountType } from '../accounts'
import { caller, type Call, type Endpoints } from '../call'
import { checkSms } from '../members'
import { pageOf, Refusal } from '../protocol'
import { moment } from '../time'

/**
 * The wallet's requests call the page pageNum, where pageOf expects page.
 */
const paged = <T>(all: T[], { data }: Call) => pageOf(all, { page: data.pageNum, pageSize: data.pageSize })

let lastOrder = 0
/**
 * The running counter keeps two numbers apart that are made in the same millisecond. All kinds of
 * numbers share it; the letter tells them apart.
 */
const nextNumber = (letter: string) => `${letter}${Date.now()}${++lastOrder}`

/**
 * Records an order for a recharge and answers with the query that leads on to paying it. No
 * balance changes here.
 */
function orderRecharge(call: Call, accountType: AccountType) {
  // Product ids are strings, while the request may bring a number.
  const product = rechargeProducts[accountType].find(({ oemProductId }) => oemProductId === String(call.data.oemProductId))
  if (!product) throw new Refusal('200410', '充值商品已下架')
  const orderId = nextNumber('R')
  // Products are priced in yuan and orders kept in cents. A product of 100 with 10 on top gives
  // orderAmt 10000 and credit 11000; the member pays the first and is due the second.
  caller(call).recharges.unshift({
    orderId, accountType, orderAmt: product.orderAmt * 100, credit: (product.orderAmt + Number(product.giveNumber)) * 100, orderStatus: '00', createTime: moment(Date.now()),
  })
  return { url: `?order=${orderId}&type=${accountType}` }
}

/**
 * The 0.6% that the withdrawal text below promises; change both together.
 */
const FEE = 0.006

/** Members' money: what came and went, recharges, withdrawals, and the accounts these go to. */
export default {
  'POST /oem/app/getOemAuthList': () => ({
    walletStatus: '0',
    data: {
      CHECK_CASH_AUTH1: '1', CHECK_CASH_AUTH2: '1', CHECK_CASH_AUTH3: '1', CHECK_VIRTUAL_CASH_AUTH2: '1', CHECK_VIRTUAL_CASH_AUTH4: '1',
      INPUT_CASH_WITHDRAW_DESC: '提现将收取0.6%手续费，工作日17:00前申请，当日处理。',
      INPUT_CASH_ARRIVAL_DESC: '支付宝预计2小时内到账，银行卡预计1至3个工作日到账，节假日顺延。',
      INPUT_ACCOUNT_RECHARGE_DESC: '充值金额实时到账，可用于商城消费，也可申请提现。',
      INPUT_VIRTUAL_ACCOUNT_RECHARGE_DESC: '储值余额长期有效，可在下单时抵扣订单金额，不可提现或转让。',
    },
  }),
  'POST /merchantAccount/app/virtuaAccountDescription': () => ({ Description: '储值余额来自现金充值、礼品卡和兑换码。\n\n下单时选择“储值余额”即可抵扣订单金额，余额不足时可与微信支付或支付宝组合支付。\n\n订单退款时，余额支付的部分原路退回储值余额。' }),

  'POST /userAccount/app/getAccountList': call => {
    const { accountType, changeAmtType } = call.data
    // Type 0 or a missing type lets all changes through. Type 1 keeps amounts above zero, any
    // other type those at or below it: for type 2 and -500, false equals false, so the change is
    // kept.
    const wanted = (amount: number) => !Number(changeAmtType) || (Number(changeAmtType) === 1) === amount > 0
    return paged(caller(call).changes.filter(change => change.accountType === Number(accountType) && wanted(change.changeAmt)), call)
  },
  'POST /userAccount/app/getRechargeList': call => paged(caller(call).recharges.filter(({ accountType }) => accountType === Number(call.data.accountType)), call),
  'POST /userAccountRecharge/app/getCashRechargeProductList': () => ({ list: rechargeProducts[1] }),
  'POST /userAccountRecharge/app/getVirtualRechargeProductList': () => ({ list: rechargeProducts[3] }),
  'POST /userAccountRecharge/app/createRechargeOrder': call => orderRecharge(call, 1),
  'POST /userAccountRecharge/app/createVirtualRechargeOrder': call => orderRecharge(call, 3),

  'POST /merchantAccount/app/transferAccount': call => {
    const { receiveMobile, smsCode, amt } = call.data
    const member = caller(call)
    const receiver = call.shop.members.byMobile(receiveMobile)
    // A missing receiver and the member's own number share one check, and the message tells which
    // it was.
    if (!receiver || receiver === member) throw new Refusal('200430', receiver ? '不能转给自己' : '对方账户不存在')
    // Stands before both bookings, so that a refused code moves no money.
    checkSms(smsCode)
    // The minus turns text into a number by itself; the receiver's side needs Number for the same
    // effect. Each side's note names the other's mobile number.
    book(member, 1, -amt, '转赠', `转给${receiveMobile}`)
    book(receiver, 1, Number(amt), '转赠', `来自${member.mobile}`)
  },

  'POST /merchantAccount/app/getMerchantCashTypeList': () => ({ list: [{ cashMode: '0' }, { cashMode: '1' }] }),
  'POST /merchantAccount/app/merchantCashWithdrawApply': call => {
    const member = caller(call)
    const cashAmt = Number(call.data.cashAmt)
    // The request does not say which kind of account it means, so the id is looked up among both;
    // a card wins when naming the way of payment.
    const card = member.bankCards.find(({ bankId }) => bankId === call.data.accountId)
    const alipay = member.alipays.find(({ accountId }) => accountId === call.data.accountId)
    if (!card && !alipay) throw new Refusal('200431', '提现账户不存在')
    // Amounts are in cents, so 100 is the one yuan that the message speaks of, and exactly 100 is
    // accepted.
    if (cashAmt < 100) throw new Refusal('200432', '单笔提现不能少于1元')
    const cashModeName = card ? '银行卡' : '支付宝'
    // The whole sum leaves the balance, and the fee comes out of what is paid out. Booking
    // precedes the entry below, so if it throws, no withdrawal is listed.
    book(member, 1, -cashAmt, '提现', `提现至${cashModeName}`)
    // The entry holds the amount before the fee, as text in yuan: 12345 cents become 123.45.
    member.withdrawals.unshift({
      cashId: nextNumber('T'), cashAmt: (cashAmt / 100).toFixed(2), cashModeName, cashStatusName: '处理中',
      bankAccountNo: card ? `${card.bankName}${card.cardNo.slice(-4)}` : alipay!.accountInfo, createTime: moment(Date.now()),
    })
    // Rounded to whole cents: for 10000 the fee is 60 and 9940 arrive; for 150 it is 0.9, rounded
    // to 1, and 149 arrive.
    const cashFee = Math.round(cashAmt * FEE)
    return { cashAmt, cashFee, cashActualAmt: cashAmt - cashFee }
  },
  'POST /merchantAccount/app/getAccountCashList': call => paged(caller(call).withdrawals, call),

  'POST /bindBank/app/getBindBankList': call => {
    const { bankCards, alipays } = caller(call)
    // Without an Alipay account the key is left out altogether instead of holding an empty list.
    return { bankList: bankCards, ...alipays.length && { thirdAccountList: alipays } }
  },
  'POST /bindBank/app/unBindBank': call => {
    const member = caller(call)
    // An unknown bankId changes nothing, as the filter then keeps all cards.
    member.bankCards = member.bankCards.filter(({ bankId }) => bankId !== call.data.bankId)
  },
  'POST /bindBank/app/cashierBankCardSet': call => {
    // Sets the flag on every card, not just the chosen one, so that no more than the chosen bankId
    // stays marked. An id that matches no card clears them all.
    for (const card of caller(call).bankCards) card.isQrcodeCard = card.bankId === call.data.bankId ? '1' : '0'
  },
  'POST /bindBank/app/getBankInf': ({ data }) => {
    // Numbers of credit cards start with a 5 here.
    const isDebit = !data.cardNo.startsWith('5')
    return { bankName: data.cardNo.startsWith('621') ? '中国邮政储蓄银行' : '杭州银行', bankTypeName: isDebit ? '借记卡' : '信用卡', bankCode: 'HZCB', bankType: isDebit ? '1' : '2' }
  },
  'POST /bindBank/app/sendBindBankSms': () => ({ ticket: 'demo' }),
  'POST /bindBank/app/bindDebitCard': call => {
    const { bankName, cardNo, smsCode, bankType } = call.data
    checkSms(smsCode)
    caller(call).bankCards.push({ bankId: nextNumber('B'), bankName, cardNo, cardType: bankType })
  },
  'POST /bindZfb/app/sendBindSms': call => { caller(call) },
  'POST /bindZfb/app/bindZfb': call => {
    const { accountId, accountInfo, accountName, smsCode } = call.data
    checkSms(smsCode)
    const member = caller(call)
    const known = member.alipays.find(alipay => alipay.accountId === accountId)
    // A known account id means a change: its accountInfo is replaced, while its id and name stay.
    // Otherwise a new account with an id of its own is added.
    if (known) known.accountInfo = accountInfo
    else member.alipays.push({ accountId: nextNumber('A'), accountInfo, accountName })
  },
  'POST /bindZfb/app/delThirdAccount': call => {
    const member = caller(call)
    member.alipays = member.alipays.filter(({ accountId }) => accountId !== call.data.accountId)
  },
  'POST /api/faceVerity/twoIdentify': call => { caller(call).identity = { name: call.data.name, number: call.data.idcardNum } },
} satisfies Endpoints
