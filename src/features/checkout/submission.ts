import { computed, toRef } from 'vue'
import { useCart } from '@/features/cart'
import type { Failure } from '@/gateway'
import { useOnce } from '@/kit/once'
import { useBusy } from '@/lib/busy'
import { fromHere, topPage } from '@/navigation'
import { storage } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { analytics, getStatisticsDate } from '@/statistics'
import { DELIVERY_TYPE } from '@/store/delivery'
import { cashierPage } from '@/store/cashier'
import { useDraft } from '@/store/draft'
import { has } from '@/tenant/template'
import { creatShopOrder } from './api'
import type { Order } from './order'
import { isNameKnown } from './realName'
import { answered } from './wishes'

const GOODS_COUPON = 5

/** Makes the order, once. `ask` leads the shopper to what is still missing. */
export function useSubmission(order: Order, ask: Record<'address' | 'slot' | 'realName', () => void>) {
  const goods = order.handOff.goods.map(({ skuId }) => skuId).join()
  const { form, finish } = useDraft('order', goods, { remark: '' })
  const { busy, run } = useBusy()
  const once = useOnce(`order ${goods}`, '刚才网络中断，订单可能已经提交成功。\n请先到“我的订单”看看，以免重复下单。', '仍要提交')

  const needsSlot = computed(() => order.deliveryType.value === DELIVERY_TYPE.selfPick || order.deliveryType.value === DELIVERY_TYPE.intraCity)
  const needsAddress = computed(() => order.deliveryType.value === DELIVERY_TYPE.intraCity || order.deliveryType.value === DELIVERY_TYPE.express)

  function body() {
    const { handOff, wishes, preview, coupon, prodCoupon, packageMail, deliveryType, addressId, slot, freight, totals } = order
    const shipments = freight.value!.orders
    const wishOf = answered(shipments.flatMap(({ goods }) => goods), wishes.value)
    const isForGoods = Number(coupon.value?.type) === GOODS_COUPON
    return {
      addressId: addressId.value,
      deliveryType: deliveryType.value,
      deliveryTimeId: slot.value?.id,
      deliveryTime: slot.value?.text,
      orders: shipments.map(({ goods, ...shipment }) => ({
        ...shipment,
        goods: goods.map(item => ({ ...item, actList: wishOf.get(item)?.actList ?? item.actList })),
      })),
      bInf: preview.value!.bInf,
      remark: form.remark,
      num: totals.value.totalGoods,
      iscar: handOff.isCart,
      couponId: isForGoods ? '' : coupon.value?.ucId ?? '',
      prodCouponId: (isForGoods ? coupon : prodCoupon).value?.ucId ?? '',
      postageCouponId: packageMail.value?.ucId ?? '',
      groupId: handOff.groupId,
      shareUserId: handOff.shareUserId ?? '',
      openId: storage.get('openId') ?? '',
      ...getStatisticsDate(),
    }
  }

  async function create() {
    const page = topPage.value
    const here = fromHere()
    if (!await isNameKnown()) return ask.realName()
    if (needsAddress.value && !order.address.value) {
      toast('请确认地址')
      return ask.address()
    }
    if (order.deliveryType.value === DELIVERY_TYPE.selfPick && !order.store.value) return toast('暂无可自提的门店')
    if (needsSlot.value && !order.slot.value) {
      if (order.slots.value.every(({ isFull }) => isFull)) return toast('暂时没有可约的时段，请更换配送方式或联系客服')
      toast('请选择时段')
      return ask.slot()
    }

    try {
      const made = await once(async () => {
        analytics.emit('QHFCreateSubmit', { action_type: '1', element_name: '提交订单', element_type: 'button' })
        return creatShopOrder(has('gatewayCart') ? body() : (await import('./olderOrder')).olderBody(body()))
      })
      if (!made) return
      finish()
      // What was ordered has left the cart.
      if (order.handOff.isCart) void useCart().getCartList()
      if (topPage.value !== page) return toast('订单已提交，可在“我的订单”中查看')
      here.jumpTo(cashierPage(made.orderNo, 'orderList'), 'instead')
    } catch (error) {
      // A refusal may mean that prices or stocks have changed.
      if ((error as Failure).code) await order.getPreview()
    }
  }

  return { remark: toRef(form, 'remark'), busy, needsSlot, onCreateOrder: () => run(create) }
}
