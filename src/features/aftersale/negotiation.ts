/*
 * Turns one entry of a request's log into something to show: who acted, a sentence, and perhaps
 * facts and pictures. `talkOf` looks up the step's `opType` in `TALKS`, which pairs an actor with
 * a function that builds the rest from the entry's details. Small factories make those functions,
 * so that steps of the same shape differ in their wording alone.
 */
import { centToYuan } from '@/lib/money'
import { REFUND_SERVICE_STATUS as STEP, SERVICE_TYPE } from './codes'
import type { Negotiation } from './records'

type Actor = 'buyer' | 'seller' | 'system'

/** A step of the talk between shopper and merchant: a sentence, facts below it, and pictures. */
interface Talk { actor: Actor, text: string, facts?: [name: string, value: string][], pictures?: string[], canOpen?: boolean }

const money = (cents: number) => `￥${centToYuan(cents)}`
/**
 * Picture fields that were not filled are empty strings, so they are dropped here: 'a', '', 'c'
 * gives two pictures.
 */
const picturesOf = (...pictures: string[]) => pictures.filter(Boolean)

/**
 * A teller leaves the actor out because the table holds it; `talkOf` joins the two.
 */
type Teller = (step: Negotiation) => Omit<Talk, 'actor'>

/**
 * Serves the first application and the changed one alike. Any `serviceType` but the plain refund
 * is told as a return with goods.
 */
const application = (deed: string): Teller => ({ opUserName, opParam: { serviceType, reason, serviceAmt, buyerRemark, pic1, pic2, pic3 } }) => ({
  text: `买家${opUserName}${deed}`,
  facts: [
    ['退款类型', serviceType === SERVICE_TYPE.refund ? '仅退款' : '退货退款'],
    ['退款原因', reason],
    ['退款金额', money(serviceAmt)],
    ['退款说明', buyerRemark],
  ],
  pictures: picturesOf(pic1, pic2, pic3),
  canOpen: true,
})

/**
 * Used whether the merchant agreed or the system did so after the time ran out; both steps carry
 * the address for the return.
 */
const returnAddress = (text: string): Teller => ({ opParam: { linkman, contact, address, remark } }) =>
  ({ text, facts: [['退货地址', `${linkman} ${contact} ${address}`], ['退款说明', remark]] })

const refusal = (text: string): Teller => ({ opParam: { failReason, sellerRemark, pic } }) =>
  ({ text, facts: [['拒绝原因', failReason], ['拒绝说明', sellerRemark]], pictures: picturesOf(pic) })

const plain = (text: string): Teller => () => ({ text })

/**
 * The actor is the side that the step is shown for, not a name from the entry. Two steps,
 * `interceptionFailed` and `manualRefund`, have no wording of their own and show the text that
 * came with them.
 */
const TALKS: Record<number, [Actor, Teller]> = {
  [STEP.buyerApplyRefund]: ['buyer', application('申请了退款')],
  [STEP.sellerAgreeRefund]: ['seller', ({ opParam }) => ({ text: `商家已同意了仅退款申请，退款给买家 ${money(opParam.amt)}元` })],
  [STEP.sellerOvertimeHandle]: ['system', ({ opParam }) =>
    ({ text: `由于商家超时未处理，系统已默认达成了本次退款申请，商家超时系统打款给买家 ${money(opParam.amt)}元` })],
  [STEP.sellerAgreeReturnGoods]: ['seller', returnAddress('商家已同意退货退款')],
  [STEP.systemAgreeRefund]: ['system', returnAddress('由于商家超时未处理，系统已默认达成了本次退款申请')],
  [STEP.sellerRefusedRefund]: ['seller', refusal('商家拒绝退款')],
  [STEP.sellerRefusedReturnGoods]: ['seller', refusal('商家拒绝退货退款')],
  [STEP.buyerReturnedGoods]: ['buyer', ({ opParam: { expressName, expressNo, remark, pic1, pic2, pic3 } }) => ({
    text: '买家已退货',
    facts: [['物流公司', expressName], ['物流单号', expressNo], ['退货说明', remark]],
    pictures: picturesOf(pic1, pic2, pic3),
    canOpen: true,
  })],
  [STEP.buyerOvertimeHandle]: ['system', plain('由于买家超时未处理，系统已撤销了本次时退款申请')],
  [STEP.buyerApplyRefundAgain]: ['buyer', application('已修改退款申请，重新发起了退款申请')],
  [STEP.buyerRevokeApply]: ['buyer', plain('用户已主动撤销了本次退款申请')],
  [STEP.buyerAssembleFail]: ['system', plain('拼团失败，系统自动退款')],
  [STEP.sellerOverTime]: ['system', plain('由于商家超时未处理，系统已默认达成了本次退款申请')],
  [STEP.sellerReceivingGoods]: ['system', ({ opParam }) => ({ text: `商家确认收货，退款给买家${money(opParam.amt)}元` })],
  [STEP.waitCourierPickUp]: ['system', plain('上门取件预约成功，请等待快递员上门取件')],
  [STEP.interceptionFailed]: ['system', ({ opParam }) => ({ text: opParam.sellerRemark })],
  [STEP.manualRefund]: ['system', ({ opParam }) => ({ text: opParam.remark })],
}

export function talkOf(step: Negotiation): Talk {
  // A step without an entry still yields a talk, of the system with an empty text, so a new
  // `opType` doesn't break the list.
  const [actor, tell] = TALKS[step.opType] ?? ['system', plain('')]
  return { actor, ...tell(step) }
}
