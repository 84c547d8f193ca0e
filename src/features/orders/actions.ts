import { jumpMpPage } from '@/builder/links'
import { addToCart } from '@/features/cart'
import type { DialogOptions } from '@/kit/dialog'
import type { Here } from '@/kit/here'
import { lookAgain } from '@/navigation'
import { toast } from '@/platform/toast'
import { analytics } from '@/statistics'
import { cashierPage } from '@/store/cashier'
import { handOff } from '@/store/handOff'
import { has } from '@/tenant/template'
import { cancelOrder, deleteOrder, fetchInquiry, fetchParcels, joinOrders, receiveOrder } from './api'
import type { Action } from './order'
import { parcelsPath } from './parcel'
import type { OrderDetail } from './records'

/** Makes one payment of the orders and takes the shopper to the cashier. */
export async function payOrders(here: Here, ids: string[]) {
  const { orderNo } = await joinOrders(ids).catch(failure => {
    // They may have been paid or closed elsewhere.
    lookAgain()
    throw failure
  })
  analytics.emit('QHFOrderDetailPaySubmit', { action_type: '1', element_name: '去支付', element_type: 'button' })
  here.jumpTo(cashierPage(orderNo, 'orderList'))
}

type Order = { orderId: string, newStatus?: number }
/** True where it made the order another than it was. */
type Run = (here: Here, order: Order, onSure?: () => void) => Promise<boolean | void> | void

const change = (save: typeof cancelOrder, question: DialogOptions): Run => async (here, { orderId }, onSure) => {
  if (!await here.confirm(question)) return
  onSure?.()
  await save(here, orderId)
  return true
}

const cancel = change(cancelOrder, { message: '确认取消该订单吗', cancelButtonText: '再想想' })

async function track(here: Here, orderId: string) {
  const path = parcelsPath(orderId, await fetchParcels(orderId))
  if (path) here.jumpTo(path)
  else toast('暂无物流信息')
}

async function openInquiry(here: Here, orderId: string) {
  const { jump, patientId, id, success, chatRoom, orgAppId } = await fetchInquiry(orderId)
  if (jump === 1 && has('drugTypes')) return here.jumpTo(`/pages/prescription/IM?orderId=${orderId}&patientId=${patientId}&id=${id}&isOver=${success}`)
  if (here.isHere()) await jumpMpPage({ path: chatRoom, originalWxId: orgAppId, dialogMsg: '准备打开互联网小程序与医生进行问诊' })
}

/** The kind of medicine that information is asked for. */
const drugType = ({ newStatus }: Order) => ({ 10: 2, 11: 3 })[newStatus!] ?? 0

const evaluate: Run = (here, { orderId }) => here.jumpTo(`/pages/store-order/order-evaluation?id=${orderId}`)

/** The actions that lists and an order's own page share. */
const SIMPLE: Partial<Record<Action, Run>> = {
  pay: (here, { orderId }) => payOrders(here, [orderId]),
  cancel: (here, order, onSure) => cancel(here, order, () => {
    onSure?.()
    analytics.emit('QHFOrderDetailCannelSubmit', { action_type: '1', element_name: '取消订单', element_type: 'button' })
  }),
  delete: change(deleteOrder, { message: '确认删除该订单吗' }),
  receive: change(receiveOrder, { message: '是否确认收货' }),
  track: (here, { orderId }) => track(here, orderId),
  inquire: (here, { orderId }) => openInquiry(here, orderId),
  supplement: (here, order) =>
    here.jumpTo(`/pages/prescription/index?orderId=${order.orderId}${has('drugTypes') ? `&drugType=${drugType(order)}` : ''}`),
  evaluate,
  comment: evaluate,
  applyInvoice: (here, { orderId }) => here.jumpTo(`/pages/e-invoice/apply-e-invoice?id=${orderId}`),
  seeInvoice: (here, { orderId }) => here.jumpTo(`/pages/e-invoice/e-invoice-result?id=${orderId}`),
  seeGiftCards: here => here.jumpTo('/pages/gift-card/my-card-list'),
}

/**
 * Does what a button of an order says. Resolves when it is done, with true where that changed the order, or when the shopper
 * changed their mind; `onSure` hears before that of a cancellation.
 */
export const runAction = async (here: Here, action: Action, order: Order, onSure?: () => void) => SIMPLE[action]?.(here, order, onSure)

/** Puts an order's goods into the cart once more; the gateway says of each that can't be had. */
async function buyAgain(here: Here, { goods }: OrderDetail) {
  const lines = goods.filter(({ isGive, skuId }) => isGive !== 1 && skuId)
  const added = await Promise.allSettled(lines.map(({ prodId, skuId, num, productAmt }) =>
    addToCart({ productId: prodId!, skuId: skuId!, num, actId: 0, amt: productAmt })))
  if (added.some(({ status }) => status === 'fulfilled')) here.jumpTo('/pages/cart/cart')
}

function refundSeveral(here: Here, { order }: OrderDetail) {
  if (order.actualAmt === 0) return toast('实付金额为0，无法申请退款!')
  here.jumpTo(`/pages/after-sale/goods-return?id=${order.orderId}`)
}

/** The invoices of an order, for the page that lists them. */
export const orderInvoices = handOff('goodsInvoice', [{ name: '', url: '' }])

function openInvoices(here: Here, { invoices }: OrderDetail) {
  orderInvoices.give(invoices)
  here.jumpTo('/pages/store-order/invoices')
}

const DETAILED: Partial<Record<Action, (here: Here, detail: OrderDetail) => Promise<void> | void>> = { buyAgain, refund: refundSeveral, openInvoices }

export async function runDetailAction(here: Here, action: Action, detail: OrderDetail) {
  const own = DETAILED[action]
  return own ? own(here, detail) : runAction(here, action, detail.order)
}
