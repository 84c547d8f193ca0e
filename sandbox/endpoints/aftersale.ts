/*
 * Handles a member's requests for refunds and returns, from applying to withdrawing. Those that
 * look up a request go through `servicesOf`, which first lets the merchant answer and pays back
 * where that calls for it, so even reading the list can change accounts and orders. Requests hold
 * on to their order, whose `fromAccount` tells how much can still go back to the account.
 */
import { book } from '../accounts'
import { close, CLOSED, letMerchantAnswer, markLines, note, returnAddress, serviceRecord, serviceRow, type Service } from '../aftersale'
import { ACCOUNTS } from '../bills'
import { caller, type Call, type Endpoints } from '../call'
import type { Member } from '../members'
import { goodsOf } from '../orders'
import { pageOf, Refusal } from '../protocol'

/**
 * The status of a new request, and again of a changed one, since `wishes` sets it in both cases.
 */
const PENDING = 1

/** The member's account gets its part back first. What an app has paid goes back there. */
function payBack(member: Member, { order, serviceAmt }: Service) {
  // Of 5000 to refund on an order with 3000 from the account, 3000 are booked here. An order paid
  // without the account ends at the next line.
  const amount = Math.min(order.fromAccount ?? 0, serviceAmt)
  if (!amount) return
  // Lowered along with the booking, so that a later request for the same order can't return the
  // same money again.
  order.fromAccount! -= amount
  // An order paid through an app keeps the app's `payType`, which `ACCOUNTS` doesn't have. The
  // account's part of such a payment came from the stored value, hence the 3.
  book(member, ACCOUNTS[order.payType!]?.accountType ?? 3, amount, '退款', '订单退款返还')
}

const servicesOf = (call: Call) => {
  const member = caller(call)
  // `letMerchantAnswer` may be truthy just once for a refund: each time it is, `payBack` takes
  // another share of what the order has left.
  for (const service of member.services) if (letMerchantAnswer(service)) payBack(member, service)
  return member.services
}

/**
 * Finds by the request's number, from the body or else the path, unless the caller brings another
 * test. The search comes after the merchant's answers, so the request is up to date.
 */
function find(call: Call, fits = (service: Service) => service.orderServiceId === String(call.data.orderServiceId ?? call.params.id)) {
  const service = servicesOf(call).find(fits)
  if (!service) throw new Refusal('200404', '售后单不存在')
  return service
}

/**
 * Picks out the fields that a member may set. `updOrderService` assigns the result onto an
 * existing request, whose order, lines and log therefore stay as they are.
 */
const wishes = ({ data }: Call) => ({
  serviceType: Number(data.serviceType), serviceAmt: Number(data.serviceAmt), reason: data.reason, buyerRemark: data.buyerRemark ?? '', expressText: data.expressText ?? '', status: PENDING,
})

export default {
  'GET /api/shop/orderServiceList/{page}/{pageSize}': call => pageOf(servicesOf(call).map(serviceRow), call.params),
  'POST /api/shop/serviceDetail': call => serviceRecord(find(call)),
  'POST /api/shop/serviceDetailByProdId': call => serviceRecord(find(call, ({ lineIds }) => lineIds.includes(Number(call.data.orderProductId)))),
  'POST /api/shop/orderServiceLogList': call => ({ list: find(call).log }),

  // Here `orderServiceId` is the order's number.
  'POST /api/shop/addOrderService': call => {
    const member = caller(call)
    const order = member.orders.find(({ orderId }) => orderId === String(call.data.orderServiceId))
    if (!order) throw new Refusal('200404', '订单不存在')
    const lineIds: number[] = call.data.orderProductIds.map(Number)
    // Checked for the whole list before the loop, so that a refusal leaves no line with a request
    // already made.
    if (order.lines.some(({ id, service }) => lineIds.includes(id) && service)) throw new Refusal('200409', '商品已申请售后，请勿重复提交')
    const asked = wishes(call)
    let rest = asked.serviceAmt
    // Every line goes its own way from here; the last one takes the postage along.
    for (const id of lineIds) {
      const paid = goodsOf(order).find(line => line.id === id)!.actualAmt
      // Asked for 5500 on lines paid with 2000 and 3000, the first request gets 2000 and the last
      // 3500, which includes 500 of postage.
      const serviceAmt = id === lineIds.at(-1) ? rest : paid
      rest -= serviceAmt
      const service: Service = {
        ...asked, serviceAmt, order, orderServiceId: `T${Date.now()}${id % 100}`, lineIds: [id], log: [], answerAt: 0,
      }
      note(service, 'applied', member.nickname, { ...call.data, serviceAmt: service.serviceAmt })
      markLines(service, 1)
      // Reads the marks on the lines, so it has to follow `markLines`. It is true for the request
      // that leaves no line of the order without one, unless an earlier request that isn't closed
      // already has that role.
      service.isLast = order.lines.every(line => line.service) && !member.services.some(other => other.order === order && other.isLast && other.status !== CLOSED)
      member.services.unshift(service)
    }
  },
  'POST /api/shop/updOrderService': call => {
    // `find` runs first, so an answer that was due is given before the new wishes set the request
    // back to pending.
    const service = Object.assign(find(call), wishes(call))
    note(service, 'changed', caller(call).nickname, call.data)
  },
  'POST /api/shop/cancelService': call => { close(find(call), 'withdrawn', caller(call).nickname) },
  'POST /api/shop/userSaveDelivery': call => { note(find(call), 'sentBack', caller(call).nickname, call.data) },

  'GET /api/shop/returnProdInfo/{id}': call => {
    const { order: { address }, lineIds } = find(call)
    return {
      orderProductInfo: {
        orderProductId: lineIds[0], receiveName: address?.name, receiveMobile: address?.mobile,
        receiveAddress: address && address.areaName1 + address.areaName2 + address.areaName3 + address.address,
        sellerManName: returnAddress.linkman, sellerManMobile: returnAddress.contact, sellerManAddress: returnAddress.address,
      },
    }
  },
  'POST /api/shop/sumbitPickUp': call => {
    const { senderName, senderTel, senderAddress } = call.data
    // Just these three fields are kept on the request; the rest of the body is ignored.
    const service = Object.assign(find(call), { sender: { senderName, senderTel, senderAddress } })
    note(service, 'pickUp', '系统消息')
  },
  'POST /api/shop/cancelSendProd': call => { note(find(call), 'returnAgreed', '山野集', returnAddress) },

  'POST /inviteRegister/app/getSysDictList': ({ data }) => ({
    dictList: (({
      ORDER_SERVICE_REASON_1: ['不想要了', '拍错了/信息填错', '没有使用优惠', '其他原因'],
      ORDER_SERVICE_REASON_2: ['质量问题', '与描述不符', '收到时破损', '七天无理由', '其他原因'],
      ORDER_SERVICE_REASON_3: ['质量问题', '少件/漏发', '生鲜坏果', '协商一致退款', '其他原因'],
      ORDER_SERVICE_REASON_4: ['快递一直未送达', '不想要了', '包裹丢失', '其他原因'],
    } as Record<string, string[]>)[data.dictKey] ?? []).map(reason => ({ dictName: reason, dictDesc: reason, dictValue: reason })),
  }),
} satisfies Endpoints
