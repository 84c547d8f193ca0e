/*
 * Works out from a request's status and its latest logged step what to tell the shopper and what
 * the shopper may do. Small predicates sort the steps into groups such as applied, granted or
 * refused, and the functions for texts, deadlines and actions all build on them. A full record
 * finds its step in its log, while a row of the list carries it as a field, so each has its own
 * functions. Nothing is stored or sent here.
 */
import { STORE_ORDER_STATUS } from '@/features/orders'
import { countDown, type CountDown } from '@/lib/countDown'
import { formatDate } from '@/lib/date'
import { REFUND_ORDER_STATUS, REFUND_SERVICE_STATUS as STEP, REFUNDED, SERVICE_TYPE } from './codes'
import type { ServiceRecord, ServiceRow } from './records'

const { pending, agree, refuse, close } = REFUND_ORDER_STATUS

/**
 * The `!` only quiets the type: an undefined step stands in no list, so the answer is false for an
 * empty log.
 */
const isOneOf = (step: number | undefined, ...steps: number[]) => steps.includes(step!)
const isApplied = (step?: number) => isOneOf(step, STEP.buyerApplyRefund, STEP.buyerApplyRefundAgain)
/**
 * Every step after which the money is due, whether the merchant agreed, time ran out, a group
 * purchase failed or the goods came back.
 */
const isGranted = (step?: number) =>
  isOneOf(step, STEP.sellerAgreeRefund, STEP.sellerOvertimeHandle, STEP.buyerAssembleFail, STEP.sellerOverTime, STEP.sellerReceivingGoods)
const isToSendBack = (step?: number) => isOneOf(step, STEP.sellerAgreeReturnGoods, STEP.systemAgreeRefund)
const isGivenUp = (step?: number) => isOneOf(step, STEP.buyerOvertimeHandle, STEP.buyerRevokeApply, STEP.interceptionFailed)
const isRefused = (step?: number) => isOneOf(step, STEP.sellerRefusedRefund, STEP.sellerRefusedReturnGoods)

/**
 * The log has the newest entry first, so index 0 is the latest step, or undefined when nothing is
 * logged.
 */
const latestStep = ({ logList }: ServiceRecord) => logList[0]?.opType
const refundStatusOf = ({ refundInfo }: ServiceRecord) => refundInfo[0]?.refundStatus

export function statusText(record: ServiceRecord): string {
  const step = latestStep(record)
  // Closing is asked first because the log may still end with an older step: status 5 after an
  // application is closed, not waiting.
  if (record.serInfo.status === close || isGivenUp(step)) return '退款关闭'
  if (isApplied(step)) return '申请已提交，等待商家处理'
  if (isGranted(step)) return refundStatusOf(record) === REFUNDED ? '退款成功' : '商家已同意，退款处理中'
  if (isToSendBack(step)) return '商家已同意，请退货并填写物流信息'
  return {
    [STEP.sellerRefusedRefund]: '商家拒绝退款，请您及时响应',
    [STEP.sellerRefusedReturnGoods]: '商家拒绝收货，请您及时响应',
    [STEP.buyerReturnedGoods]: '买家已退货，等待卖家处理',
    [STEP.waitCourierPickUp]: '上门取件预约成功，请等待快递员上门取件',
  }[step!] ?? ''
}

export const leftText = ({ day, hou, min }: CountDown) => `${day}天${hou}时${min}分`

/** Somebody still has to act, and has time for it until `autoTime`. */
export const isWaiting = (record: ServiceRecord) => {
  // An agreed request waits only while the goods have yet to be sent back. Status 3 with type 2
  // and no waybill number waits; once `expressNo` is 'SF1', or the money is granted, it doesn't.
  const { serInfo: { status, serviceType }, deliveryInfo } = record
  return isOneOf(status, pending, refuse)
    || status === agree && serviceType === SERVICE_TYPE.return && !deliveryInfo.expressNo && !isGranted(latestStep(record))
}

/** How long somebody still has to act, or when the last change was. */
export const timeText = (record: ServiceRecord, left: CountDown) =>
  isWaiting(record) ? `还剩${leftText(left)}` : formatDate(record.serInfo.modifyTime)

export function closeReason(record: ServiceRecord): string {
  const step = latestStep(record)
  // The step was read from the first entry, so that entry exists here.
  if (step === STEP.manualRefund) return record.logList[0]!.opParam.remark
  return {
    [STEP.buyerRevokeApply]: '因您撤销本次退款申请，退款已关闭',
    [STEP.buyerOvertimeHandle]: '因您超时未处理本次退款，退款已自动关闭，如要继续退款，请联系卖家协商处理',
    [STEP.interceptionFailed]: '因货物已经发货，退款已关闭，请关注购买商品物流状态，如还需退款，请重新申请',
  }[step!] ?? ''
}

/** The pictures that both sides gave, the newest first. */
export const evidence = ({ logList }: ServiceRecord) => ({
  buyer: logList.flatMap(({ opParam: { pic1, pic2, pic3 } }) => [pic1, pic2, pic3]).filter(Boolean),
  seller: logList.map(({ opParam }) => opParam.pic).filter(Boolean),
})

export type ServiceAction = 'withdraw' | 'cancelPickUp' | 'change' | 'enterWaybill' | 'bookPickUp'

/** Where the goods go back to matters now, or a courier comes for them. */
export const isReturning = (record: ServiceRecord) => record.serInfo.status !== close && isToSendBack(latestStep(record))
/**
 * Looks at the step alone, not at the status; `serviceActions` has ruled out closed requests
 * before it asks.
 */
export const isPickedUp = (record: ServiceRecord) => latestStep(record) === STEP.waitCourierPickUp

/** The money is on its way or there. */
export const hasMoney = (record: ServiceRecord) => record.serInfo.status !== close && isOneOf(refundStatusOf(record), 1, REFUNDED)

export function serviceActions(record: ServiceRecord): ServiceAction[] {
  const status = record.serInfo.status
  // Status 0 is that of an empty record, so nothing is offered before there is a real one. Nothing
  // can be changed either once money is moving.
  if (!status || status === close || hasMoney(record)) return []
  const step = latestStep(record)
  // The order of the keys is the order of the result. For status 3 after step 5 with pick-up
  // enabled, it is withdraw, enterWaybill, bookPickUp.
  const actions: Record<ServiceAction, boolean> = {
    withdraw: isApplied(step) || isToSendBack(step) || status === refuse || isPickedUp(record),
    cancelPickUp: isPickedUp(record),
    change: status === pending || status === refuse,
    enterWaybill: isToSendBack(step),
    bookPickUp: isToSendBack(step) && record.cfg.isPickUp,
  }
  return (Object.keys(actions) as ServiceAction[]).filter(action => actions[action])
}

/**
 * A booked courier comes first, since withdrawing then cancels the pick-up too. After a refusal
 * the warning is stronger: no new request can follow.
 */
export function withdrawQuestion(record: ServiceRecord): string {
  if (isPickedUp(record)) return '确定撤销退款？撤销退款我们将通知快递员取消收件'
  return isRefused(latestStep(record))
    ? '您将撤销本次退款申请，撤销后将无法再次发起申请，确认撤销吗？'
    : '您将撤销本次退款申请，如未解决问题，您还可以再次发起，确认撤销吗？'
}

/** The postage that a changed request may ask for. */
export const postageOfChange = ({ orderInf, serInfo }: ServiceRecord) =>
  orderInf.status === STORE_ORDER_STATUS.toSend && serInfo.isLast ? orderInf.deliveryAmt : 0

/**
 * Keeps the order of checks in `statusText`, with closing first, but has shorter wording and takes
 * the refund status from the row.
 */
export function rowStatus({ status, logOpType: step, refundStatus }: ServiceRow): string {
  if (status === close || isGivenUp(step)) return '退款关闭'
  if (isApplied(step)) return '待商家处理'
  if (isGranted(step)) return refundStatus === REFUNDED ? '退款成功' : '退款处理中'
  if (isToSendBack(step)) return '商家已同意,请退货'
  return {
    [STEP.sellerRefusedRefund]: '商家已拒绝,请处理',
    [STEP.sellerRefusedReturnGoods]: '商家拒绝收货,请处理',
    [STEP.buyerReturnedGoods]: '已退货',
    [STEP.waitCourierPickUp]: '上门取件预约成功，请等待快递员上门取件',
  }[step] ?? ''
}

/** Who has to act next, and for how long they can. */
export function rowDeadline({ status, logOpType: step, autoTime }: ServiceRow, now: number): { who: string, left: string } | undefined {
  // An `autoTime` of 0 means that no deadline is set; one that has passed still gives a result,
  // with zeros.
  if (status === close || !autoTime) return
  const left = leftText(countDown(autoTime, now, true))
  // Once the goods are on their way back, it is the merchant's turn. Steps in neither group, such
  // as a granted refund, leave the result undefined.
  if (isApplied(step) || step === STEP.buyerReturnedGoods) return { who: '商家将在', left }
  if (isToSendBack(step) || isRefused(step)) return { who: '你需在', left }
}
