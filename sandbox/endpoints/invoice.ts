/*
 * Handles invoices for a member's orders and the identity used for goods from abroad. Both are
 * kept on the shop's own objects: the invoice on the order, the identity on the member.
 */
import { caller, type Call, type Endpoints } from '../call'
import { dueOf } from '../orders'
import { Refusal } from '../protocol'
import { moment } from '../time'

/**
 * Searches the caller's own orders only, so another member's order is refused as not found. String
 * lets an id sent as a number match.
 */
function orderOf(call: Call, id: unknown) {
  const order = caller(call).orders.find(({ orderId }) => orderId === String(id))
  if (!order) throw new Refusal('200404', '订单不存在')
  return order
}

export default {
  'GET /api/invoice/applyOrderInvoiceVerify/{id}': call => ({ invoiceMoney: dueOf(orderOf(call, call.params.id)) }),
  'POST /api/invoice/applyOrderInvoice': call => {
    const order = orderOf(call, call.data.orderId)
    if (order.invoice) throw new Refusal('200012', '该订单已申请过发票')
    // The fields after the spread replace any of the same name in the data sent, so state and
    // amount are set here.
    order.invoice = { ...call.data, invoiceStatus: 0, invoiceMoney: dueOf(order), applyTime: moment(Date.now()) }
  },
  'GET /api/invoice/getOrderInvoice/{id}': call => ({ shopOrderInvoice: orderOf(call, call.params.id).invoice }),

  // The name under which goods from abroad are cleared.
  'POST /api/shop/getIdentity': call => {
    // Stays undefined until one has been saved; the number is called cardNo towards the app.
    const { identity } = caller(call)
    return { info: identity && { name: identity.name, cardNo: identity.number } }
  },
  'POST /api/shop/setIdentity': call => { caller(call).identity = { name: call.data.name, number: call.data.cardNo } },
} satisfies Endpoints
