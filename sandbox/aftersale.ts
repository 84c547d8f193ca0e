import { codesOf, goodsOf, type Order } from './orders'
import { DAY, moment } from './time'

/** Steps of a request, by the codes of its log. */
const LOG = { applied: 1, refunded: 2, returnAgreed: 4, refused: 6, sentBack: 8, expired: 9, changed: 10, withdrawn: 11, received: 14, pickUp: 15 }

interface LogEntry { opType: number, opTime: string, opUserName: string, opParam: string }

/** A shopper's request for money back; `serviceType` 2 also sends the goods back. */
export interface Service {
  orderServiceId: string
  order: Order
  lineIds: number[]
  serviceType: number
  serviceAmt: number
  /** No line of the order was left, so the postage came with it. */
  isLast?: boolean
  reason: string
  buyerRemark: string
  expressText: string
  /** 1 waits for the merchant, 3 agreed, 4 refused, 5 closed. */
  status: number
  /** The newest first. */
  log: LogEntry[]
  /** Where a courier fetches the goods. */
  sender?: { senderName: string, senderTel: string, senderAddress: string }
  /** When the merchant looks at it again. */
  answerAt: number
}

const RETURN = 2
const MERCHANT_TAKES = 20_000

export function note(service: Service, step: keyof typeof LOG, opUserName: string, opParam: object = {}) {
  service.log.unshift({ opType: LOG[step], opTime: moment(Date.now()), opUserName, opParam: JSON.stringify(opParam) })
  service.answerAt = Date.now() + MERCHANT_TAKES
}

const lastStep = ({ log }: Service) => log[0]!.opType
const isRefunded = (service: Service) => [LOG.refunded, LOG.received].includes(lastStep(service))

/** When the step that a request waits for runs out. */
const endOf = ({ answerAt }: Service) => answerAt + 2 * DAY

export const returnAddress = { linkman: '山野集售后组', contact: '400-800-1234', address: '浙江省杭州市余杭区良渚街道 9 号仓', remark: '请勿使用到付，寄出后填写运单号。' }

export const CLOSED = 5
export const isRunning = (service: Service) => service.status < CLOSED && !isRefunded(service)

/** Ends a request without the money. The goods can be asked for again. */
export function close(service: Service, step: 'withdrawn' | 'expired', who: string) {
  service.status = CLOSED
  note(service, step, who)
  markLines(service, 0)
}

/** The merchant doesn't believe everything at once; whoever insists gets the money. */
const DOUBTED = '协商一致退款'
const refusal = { failReason: '未查询到协商记录', sellerRemark: '请补充聊天截图或换一个原因，我们会尽快处理。' }

/** The merchant is a quick one: he answers while the shopper still looks. True when he gives the money back. */
export function letMerchantAnswer(service: Service): boolean {
  if (Date.now() < service.answerAt || service.status === CLOSED || isRefunded(service)) return false
  const last = lastStep(service)
  const amt = { amt: service.serviceAmt }
  if (last === LOG.sentBack || last === LOG.pickUp) note(service, 'received', '系统消息', amt)
  else if (last === LOG.applied && service.reason === DOUBTED) {
    service.status = 4
    note(service, 'refused', '山野集', refusal)
  } else if (last === LOG.applied || last === LOG.changed) {
    service.status = 3
    if (service.serviceType === RETURN) note(service, 'returnAgreed', '山野集', returnAddress)
    else note(service, 'refunded', '山野集', amt)
  } else if ((last === LOG.returnAgreed || last === LOG.refused) && Date.now() >= endOf(service)) close(service, 'expired', '系统消息')
  if (!isRefunded(service)) return false
  markLines(service, 3)
  if (service.order.lines.every(line => line.service === 3)) service.order.step = 'closed'
  return true
}

export function markLines({ order, lineIds }: Service, state: number) {
  for (const line of order.lines) if (lineIds.includes(line.id)) line.service = state
}

/** The request in the list of requests. */
export function serviceRow(service: Service) {
  const { id, logo, name, skuName, num, actualAmt } = goodsOf(service.order).find(({ id }) => id === service.lineIds[0])!
  const { orderServiceId, serviceType, serviceAmt, status } = service
  return {
    orderServiceId, serviceType, serviceAmt, status, id, logo, name, skuName, num, actualAmt, prodStatus: codesOf(service.order).line,
    logOpType: lastStep(service), refundStatus: isRefunded(service) ? 3 : 0, autoTime: endOf(service),
  }
}

/** The whole request, for its own page. */
export function serviceRecord(service: Service) {
  const { orderServiceId, serviceType, serviceAmt, status, reason, buyerRemark, expressText, order, log } = service
  const sentBack = log.find(({ opType }) => opType === LOG.sentBack)
  const time = log[0]!.opTime
  return {
    serInfo: { orderServiceId, serviceType, serviceAmt, status, reason, buyerRemark, expressText, autoTime: endOf(service), modifyTime: time, ...status === 4 ? refusal : {}, isLast: service.isLast ? 1 : 0 },
    refundInfo: isRefunded(service) ? [{ refundStatus: 3, refundAmt: serviceAmt, refundPic: '', createTime: time, modifyTime: time }] : [],
    logList: log,
    deliveryInfo: serviceType === RETURN && status === 3 ? { ...returnAddress, ...service.sender, expressNo: sentBack ? JSON.parse(sentBack.opParam).expressNo : '' } : {},
    orderInf: { status: codesOf(order).status, deliveryAmt: order.deliveryAmt },
    cfg: { isPickUp: 1 },
    payInfo: { payType: order.payType },
  }
}
