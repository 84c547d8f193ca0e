/*
 * Lists, counts and changes the calling member's orders. Reads of these orders go through
 * ordersOf, which first brings them up to date, and single orders are found through findOrder,
 * which refuses unknown ids. The numeric codes clients filter by are derived from an order's step
 * by codesOf. Order details also look among the agency's sales before the caller's own orders.
 */
import { isRunning } from '../aftersale'
import { earnPoints } from '../belongings'
import { caller, type Call, type Endpoints } from '../call'
import { cancel, codesOf, letTimePass, orderCard, orderDetail, parcels, type Order } from '../orders'
import { pointsFor } from '../pricing'
import { pageOf, Refusal } from '../protocol'

function ordersOf(call: Call) {
  const { orders } = caller(call)
  // Runs before any order is read, so that counts, filters and changes see the step that holds
  // now.
  orders.forEach(letTimePass)
  return orders
}

function findOrder(call: Call, id: unknown): Order {
  const order = ordersOf(call).find(({ orderId }) => orderId === String(id))
  if (!order) throw new Refusal('200404', '订单不存在')
  return order
}

const ALL = '-1'

export default {
  'GET /api/shop/orderStatusNum': call => {
    // Orders whose status code is 20 or more are left out even when their step matches.
    const count = (step: string) => ordersOf(call).filter(order => order.step === step && codesOf(order).status < 20).length
    return { initNum: count('toPay'), waitPostNum: count('toSend'), waitGetNum: count('toGet'), waitCommentNum: count('received'), serviceNum: caller(call).services.filter(isRunning).length }
  },
  'GET /api/shop/orderList/{status}/{isComment}/{deliveryStatus}/{page}/{pageSize}': call => {
    const wanted = ['status', 'isComment', 'deliveryStatus'] as const
    // A filter of -1 lets everything through. The others must all match, compared as numbers
    // because path parameters are strings.
    const orders = ordersOf(call).filter(order => wanted.every(name => call.params[name] === ALL || Number(call.params[name]) === codesOf(order)[name]))
    return pageOf(orders.map(orderCard), call.params)
  },
  'GET /api/shop/orderDetail/{id}': call => orderDetail(call.shop.agency.saleBy(call.params.id!) ?? findOrder(call, call.params.id)),
  'GET /api/shop/orderExpress/{id}': call => ({ express: parcels(findOrder(call, call.params.id)) }),

  // 1 is received, 2 cancelled, 3 deleted.
  'PUT /api/shop/orderStatus/{change}/{id}': call => {
    const order = findOrder(call, call.params.id)
    const member = caller(call)
    // Confirms receipt only from toGet and otherwise changes nothing. Spreading the old times
    // keeps the earlier stamps.
    if (call.params.change === '1' && order.step === 'toGet') Object.assign(order, { step: 'received', times: { ...order.times, receiveTime: Date.now() } })
    // A closed order is passed over without an error, so cancelling twice gives the points back
    // once.
    if (call.params.change === '2' && order.step !== 'closed') {
      if (order.step !== 'toPay') throw new Refusal('200414', '订单已付款，不能取消')
      cancel(order)
      if (pointsFor(order.lines)) earnPoints(member, pointsFor(order.lines), '订单取消返还')
    }
    // Drops the order from the member's list by identity, whatever its step.
    if (call.params.change === '3') member.orders = member.orders.filter(other => other !== order)
  },
  'POST /api/shop/orderPay': call => {
    // The ids come as one comma-separated string. One unknown or no longer payable order refuses
    // the whole payment.
    if (call.data.ids.split(',').some((id: string) => findOrder(call, id).step !== 'toPay')) throw new Refusal('200415', '订单已付款或已关闭')
    return { orderNo: call.data.ids }
  },
} satisfies Endpoints
