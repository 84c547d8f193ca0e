import { jumpMpPage } from '@/builder/links'
import { addToCart } from '@/features/cart'
import { confirm, type DialogOptions } from '@/kit/dialog'
import type { Id } from '@/lib/id'
import { fromHere, jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import { analytics } from '@/statistics'
import { cashierPage } from '@/store/cashier'
import { handOff } from '@/store/handOff'
import { has } from '@/tenant/template'
import { applyOrderPayAction, getInquiry, orderExpressDetailAction, updateOrderStatusAction } from './api'
import type { OrderDetail } from './detail'
import type { Deed } from './order'
import { parcelsPath } from './parcel'

/** Makes one payment of the orders and takes the shopper to the cashier. */
export async function payOrders(ids: Id[]) {
  const here = fromHere()
  const { orderNo } = await applyOrderPayAction({ ids: ids.join(',') })
  analytics.emit('QHFOrderDetailPaySubmit', { action_type: '1', element_name: '去支付', element_type: 'button' })
  here.jumpTo(cashierPage(orderNo, 'orderList'))
}

/** Resolves with true once the order is another than it was. */
async function change(id: Id, type: '1' | '2' | '3', question: DialogOptions, onSure?: () => void) {
  if (!await confirm(question)) return
  onSure?.()
  if (type === '2') analytics.emit('QHFOrderDetailCannelSubmit', { action_type: '1', element_name: '取消订单', element_type: 'button' })
  await updateOrderStatusAction({ id, type })
  return true
}

async function track(orderId: Id) {
  const here = fromHere()
  const { express = [] } = await orderExpressDetailAction({ orderId })
  const path = parcelsPath(orderId, express)
  if (path) here.jumpTo(path)
  else toast('暂无物流信息')
}

async function openInquiry(orderId: Id) {
  const here = fromHere()
  const { jump, patientId, id, success, chatRoom, orgAppId } = (await getInquiry(orderId)).data
  if (Number(jump) === 1 && has('drugTypes')) return here.jumpTo(`/pages/prescription/IM?orderId=${orderId}&patientId=${patientId}&id=${id}&isOver=${success}`)
  await jumpMpPage({ path: chatRoom, originalWxId: orgAppId, dialogMsg: '准备打开互联网小程序与医生进行问诊' })
}

type Order = { orderId: Id, newStatus?: number }

/** The kind of medicine that information is asked for. */
const drugType = ({ newStatus }: Order) => ({ 10: 2, 11: 3 })[newStatus!] ?? 0

const evaluate = ({ orderId }: Order) => jumpTo(`/pages/store-order/order-evaluation?id=${orderId}`)

/** The deeds that lists and an order's own page share. */
const SIMPLE: Partial<Record<Deed, (order: Order, onSure?: () => void) => Promise<boolean | void> | void>> = {
  pay: ({ orderId }) => payOrders([orderId]),
  cancel: ({ orderId }, onSure) => change(orderId, '2', { message: '确认取消该订单吗', cancelButtonText: '再想想' }, onSure),
  delete: ({ orderId }) => change(orderId, '3', { message: '确认删除该订单吗' }),
  receive: ({ orderId }) => change(orderId, '1', { message: '是否确认收货' }),
  track: ({ orderId }) => track(orderId),
  inquire: ({ orderId }) => openInquiry(orderId),
  supplement: order => jumpTo(`/pages/prescription/index?orderId=${order.orderId}${has('drugTypes') ? `&drugType=${drugType(order)}` : ''}`),
  evaluate,
  comment: evaluate,
  applyInvoice: ({ orderId }) => jumpTo(`/pages/e-invoice/apply-e-invoice?id=${orderId}`),
  seeInvoice: ({ orderId }) => jumpTo(`/pages/e-invoice/e-invoice-result?id=${orderId}`),
  seeGiftCards: () => jumpTo('/pages/gift-card/my-card-list'),
}

/**
 * Does what a button of an order says. Resolves when it is done, with true where that changed the order, or when the shopper
 * changed their mind; `onSure` hears before that of a cancellation.
 */
export const runDeed = async (deed: Deed, order: Order, onSure?: () => void) => SIMPLE[deed]?.(order, onSure)

/** Puts an order's goods into the cart once more; the gateway says of each that can't be had. */
async function buyAgain({ goods }: OrderDetail) {
  const here = fromHere()
  const lines = goods.filter(({ isGive, skuId }) => isGive !== 1 && skuId)
  const added = await Promise.allSettled(lines.map(({ prodId, skuId, num, productAmt }) =>
    addToCart({ productId: prodId!, skuId: skuId!, num, actId: 0, amt: productAmt })))
  if (added.some(({ status }) => status === 'fulfilled')) here.jumpTo('/pages/cart/cart')
}

function refundSeveral({ order }: OrderDetail) {
  if (order.actualAmt === 0) return toast('实付金额为0，无法申请退款!')
  jumpTo(`/pages/after-sale/goods-return?id=${order.orderId}`)
}

/** The invoices of an order, for the page that lists them. */
export const orderInvoices = handOff('goodsInvoice', [{ name: '', url: '' }])

function openInvoices({ invoices = [] }: OrderDetail) {
  orderInvoices.give(invoices)
  jumpTo('/pages/store-order/invoices')
}

const DETAILED: Partial<Record<Deed, (detail: OrderDetail) => Promise<void> | void>> = { buyAgain, refund: refundSeveral, openInvoices }

export async function runDetailDeed(deed: Deed, detail: OrderDetail) {
  const own = DETAILED[deed]
  return own ? own(detail) : runDeed(deed, detail.order)
}
