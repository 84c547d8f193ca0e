/*
 * Turns the shopper's order and remark into one order at the gateway. The returned submit runs
 * create, which goes through its checks in turn; the first that fails ends the attempt with a
 * toast or leads the shopper to what is missing. Then bodyOf builds the data, createOrder sends
 * it, and the shopper moves on to the cashier page. A refusal passes through explain, which never
 * returns normally, so nothing after the call runs without an order number.
 */
import { useCart } from '@/features/cart'
import { API_CODE, type Failure } from '@/gateway'
import type { Here } from '@/kit/here'
import { fetchScript } from '@/lib/later'
import { toast } from '@/platform/toast'
import { analytics, visitFields } from '@/statistics'
import { cashierPage } from '@/store/cashier'
import { useDraft } from '@/store/draft'
import { has } from '@/tenant/template'
import { createOrder } from './api'
import type { Order } from './order'
import { isNameKnown } from './realName'
import { answered } from './wishes'

const GOODS_COUPON = 5

/** What the shopper writes to the shop. The order carries it under the same names. */
const words = { remark: '' }

/** The order as the gateway takes it. */
function bodyOf({ wanted, preview, coupons, destination, freight, totals }: Order, form: typeof words) {
  // The assertions here and on preview.data hold because create has just found freight orders and
  // a goods count above zero, with no await in between.
  const shipments = freight.known!.orders
  // The map is keyed by the very objects in read, so the lookup below must use those and not
  // copies.
  const wishOf = answered(shipments.flatMap(({ read }) => read.goods).map(({ read }) => read), wanted.goods)
  // Such a coupon is chosen from the order's list but sent as the goods coupon: with type 5 and
  // ucId 7, couponId is empty and prodCouponId is 7, and the choice in coupons.goods is not sent.
  const isForGoods = coupons.order.chosen?.type === GOODS_COUPON
  return {
    addressId: destination.id,
    deliveryType: destination.way,
    deliveryTimeId: destination.slot?.id,
    deliveryTime: destination.slot?.text,
    orders: shipments.map(({ source, read }) => ({
      ...source,
      goods: read.goods.map(({ source, read }) => {
        // Gifts answer no wish, so they keep whatever their source holds; for other goods the
        // wish's activities replace it.
        const actList = wishOf.get(read)?.actList
        return { ...source, ...actList && { actList } }
      }),
    })),
    bInf: preview.data!.bInf,
    ...form,
    num: totals.totalGoods,
    iscar: wanted.isCart,
    couponId: isForGoods ? '' : coupons.order.chosen?.ucId ?? '',
    prodCouponId: (isForGoods ? coupons.order : coupons.goods).chosen?.ucId ?? '',
    postageCouponId: freight.coupon.chosen?.ucId ?? '',
    groupId: wanted.groupId,
    shareUserId: wanted.shareUserId ?? '',
    // Only mini programs know it.
    openId: '',
    ...visitFields(),
  }
}

/** Makes the order, once. `ask` leads the shopper to what is still missing. */
export function useSubmission(here: Here, order: Order, ask: Record<'address' | 'slot' | 'realName', () => void>) {
  const goods = order.wanted.goods.map(({ skuId }) => skuId).join()
  const { form, finish } = useDraft('order', goods, words)

  async function create() {
    if (!await isNameKnown()) return ask.realName()
    const { destination, freight, home, totals } = order
    if (destination.needsAddress && !home.address) {
      toast('请确认地址')
      return here.go(ask.address)
    }
    if (destination.isFetched && !destination.store) return toast('暂无可自提的门店')
    if (!totals.totalGoods || !freight.known?.orders.length) return toast('系统异常，请稍后重试')
    if (destination.needsSlot && !destination.slot) {
      // An empty list counts as full too, since every is true of no slots.
      if (destination.slots.every(({ isFull }) => isFull)) return toast('暂时没有可约的时段，请更换配送方式或联系客服')
      toast('请选择时段')
      return ask.slot()
    }

    analytics.emit('QHFCreateSubmit', { action_type: '1', element_name: '提交订单', element_type: 'button' })
    const body = bodyOf(order, form)
    const data = has('gatewayCart') ? body : (await fetchScript(() => import('./olderOrder'))).olderBody(body)
    const { orderNo } = await createOrder(here, { goods, data }).catch(explain)
    // Reached only once the order exists, so a refused attempt doesn't finish the draft.
    finish()
    // What was ordered has left the cart.
    if (order.wanted.isCart) void useCart().contents.load()
    here.jumpTo(cashierPage(orderNo, 'orderList'), 'instead')
  }

  async function explain(failure: Failure): Promise<never> {
    if (failure.code === API_CODE.pointsNotEnough) {
      if (await here.confirm({ message: '您的积分不足，是否前往赚取积分' })) here.jumpTo('/pages/integral/integral-work')
    } else if (failure.code) {
      // Prices or stocks may have changed.
      await order.preview.load()
    }
    throw failure
  }

  return { form, submit: () => here.run(create) }
}
