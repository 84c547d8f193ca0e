import { computed, ref, shallowRef, watch } from 'vue'
import { ACTIVITY_TYPE } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { toast } from '@/platform/toast'
import type { PreviewOrder } from '@/store/previewOrder'
import { has } from '@/tenant/template'
import { getOrderPreview, type OrderCoupon, type OrderPreview, type Wish } from './api'
import { useDestination } from './destination'
import { useFreight } from './freight'
import { totalsOf } from './totals'
import { answered } from './wishes'

/** What the shopper is about to order: the gateway's preview of it, the shopper's choices, and what both come to. */
export function useOrder(handOff: PreviewOrder) {
  const { isCart, couponSendId = 0 } = handOff
  /** The coupon that was found last: by the cart, then by each preview. */
  let { ucId = 0 } = handOff

  const wishes = ref<Wish[]>(handOff.goods.map(({ prodId, skuId, num, roomId, actList }) => ({
    productId: prodId, skuId, num, roomId, actList: (actList ?? []).map(({ actId, actType }) => ({ actId, actType })),
  })))
  const preview = shallowRef<OrderPreview>()
  const isAsking = ref(wishes.value.length > 0)
  const coupon = shallowRef<OrderCoupon>()
  /** The coupon is the shopper's own choice. */
  const isPicked = ref(false)
  /** Before 1.4 goods can be had for a coupon of their own, beside the one for the order. */
  const prodCoupon = shallowRef<OrderCoupon>()

  const destination = useDestination(preview)
  const freight = useFreight(preview, destination)
  const totals = computed(() => totalsOf(preview.value, freight.freight.value, [coupon.value, prodCoupon.value], freight.packageMail.value))

  let newest = 0
  /** Asks what the order looks like now. A coupon that the shopper picked stays if it still fits. */
  async function getPreview() {
    const call = ++newest
    isAsking.value = true
    try {
      // Among several activities the gateway chooses for the shopper.
      const helpChooseAct = !isCart && wishes.value[0]!.actList.length > 1 ? 1 : 0
      const answer = has('gatewayCart')
        ? await getOrderPreview({ goods: wishes.value, helpChooseAct, couponSendId, ucId })
        : await (await import('./olderOrder')).getOlderPreview(wishes.value, helpChooseAct, destination.address.value, prodCoupon.value)
      if (call !== newest) return
      ucId = answer.ucId ?? 0
      const wanted = isPicked.value ? coupon.value?.ucId : ucId
      coupon.value = answer.couponList?.find(own => own.ucId === wanted)
      prodCoupon.value = answer.prodCouponList?.find(own => own.ucId === answer.prodCouponId)
      preview.value = answer
      takeQuantities()
      if (answer.couponReceiveRemark) toast(answer.couponReceiveRemark)
    } catch (failure) {
      if (failure instanceof Error) throw failure
      // The gateway didn't take the new quantities: those of the last good preview count.
      if (call === newest) takeQuantities()
    } finally {
      if (call === newest) isAsking.value = false
    }
  }

  /** The quantities were settled before: in the cart, or by the offer. */
  const isFixed = !!isCart || !!handOff.fixNum || handOff.goods[0]?.actList?.[0]?.actType === ACTIVITY_TYPE.MAKE_GROUP
  const wishFor = (skuId: Id) => wishes.value.find(wish => String(wish.skuId) === String(skuId))

  function updateItem(num: number, skuId: Id) {
    wishFor(skuId)!.num = num
    isPicked.value = false
    void getPreview()
  }

  /** What the gateway gives is what is ordered, which may be less than was asked for. */
  function takeQuantities() {
    const lines = preview.value?.orders.flatMap(({ goods }) => goods) ?? []
    for (const [{ num }, wish] of answered(lines, wishes.value)) wish.num = num
  }

  function pickCoupon(picked?: OrderCoupon) {
    coupon.value = picked
    isPicked.value = true
  }

  if (wishes.value.length) {
    if (has('gatewayCart')) void getPreview()
    // Before 1.4 the preview depends on the address.
    else watch(() => destination.isAnswered.value && String(destination.address.value?.id), id => { if (id) void getPreview() })
  }
  return {
    ...destination, ...freight,
    handOff, wishes, preview, isAsking, coupon, isPicked, prodCoupon, isFixed, totals, getPreview, updateItem, pickCoupon, wishFor,
  }
}

export type Order = ReturnType<typeof useOrder>
