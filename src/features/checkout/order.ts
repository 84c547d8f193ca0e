import { computed, reactive, ref, toRef, watch } from 'vue'
import { ACTIVITY_TYPE } from '@/features/promotions'
import { fetchScript } from '@/lib/later'
import { useLoaded } from '@/lib/loaded'
import { onReturn } from '@/navigation'
import { toast } from '@/platform/toast'
import { keepPreviewOrder, type PreviewLine, type PreviewOrder } from '@/store/previewOrder'
import { has } from '@/tenant/template'
import { fetchPreview, type OrderPreview, type PreviewGoods } from './api'
import { useCouponChoice } from './coupons'
import { useDestination } from './destination'
import { useFreight } from './freight'
import { totalsOf } from './totals'
import { useAddress } from './useAddress'
import { answered } from './wishes'

/** Goods of this activity are sold in the quantity that it says. */
const GIVEN_QUANTITY = 19

/** What the shopper is about to order: the gateway's preview of it, the shopper's choices, and what both come to. */
export function useOrder(order: PreviewOrder) {
  const wanted = reactive(order)
  // What the shopper changes here outlives a reload, also when they have looked at another order meanwhile.
  watch(wanted, keepPreviewOrder, { immediate: true })
  onReturn(() => keepPreviewOrder(wanted))
  const home = useAddress('order', toRef(wanted, 'addressId'))

  /** The coupon that was found last: by the cart, then by each preview. */
  let { ucId = 0 } = order
  const calls = ref(0)
  const preview = useLoaded(async (): Promise<OrderPreview | undefined> => {
    // Before 1.4 the preview depends on the address.
    if (!wanted.goods.length || !has('gatewayCart') && !home.isAnswered) return undefined
    calls.value++
    try {
      const goods = wanted.goods.map(({ prodId, skuId, num, roomId, actList }) => ({ productId: prodId, skuId, num, roomId, actList }))
      // Among several activities the gateway chooses for the shopper.
      const helpChooseAct = !wanted.isCart && goods[0]!.actList.length > 1 ? 1 : 0
      const answer = has('gatewayCart')
        ? await fetchPreview({ goods, helpChooseAct, couponSendId: wanted.couponSendId ?? 0, ucId })
        : await (await fetchScript(() => import('./olderOrder'))).fetchOlderPreview(goods, helpChooseAct, home.address, coupons.goods.chosen)
      ucId = answer.ucId
      toast(answer.couponReceiveRemark)
      return answer
    } finally {
      calls.value--
    }
  })
  if (!has('gatewayCart')) watch(() => home.isAnswered && `${home.address?.id}`, preview.load)

  const coupons = {
    order: useCouponChoice(() => preview.data?.couponList ?? [], () => preview.data?.ucId),
    /** Before 1.4 goods can be had for a coupon of their own, beside the one for the order. */
    goods: useCouponChoice(() => preview.data?.prodCouponList ?? [], () => preview.data?.prodCouponId),
  }
  const destination = useDestination(preview, home)
  const freight = useFreight(preview, destination, home)

  /** The quantities were settled before: in the cart, or by the offer. */
  const isFixed = !!wanted.isCart || !!wanted.fixNum || wanted.goods[0]?.actList[0]?.actType === ACTIVITY_TYPE.MAKE_GROUP
  const lines = computed(() => [...answered(preview.data?.orders.flatMap(({ goods }) => goods) ?? [], wanted.goods)])

  // What the gateway gives is what is ordered, which may be less than was asked for. Where it refuses, what it gave before counts.
  watch(() => [preview.data, preview.problem] as const, ([data, problem], [before]) => {
    if (isFixed || data === before && !problem) return
    const sums = new Map<PreviewLine, number>()
    for (const [{ num }, line] of lines.value) sums.set(line, (sums.get(line) ?? 0) + num)
    sums.forEach((num, line) => { line.num = num })
  })

  return reactive({
    wanted, home, preview, coupons, destination, freight,
    isAsking: computed(() => calls.value > 0 || !home.isAnswered),
    totals: computed(() => totalsOf(preview.data, freight.known, [coupons.order.chosen, coupons.goods.chosen], freight.coupon.chosen)),
    /** What was wanted by these goods, where its quantity can be changed. What comes in several lines is changed in the first. */
    changeable(goods: PreviewGoods) {
      const wish = !isFixed && goods.actType !== GIVEN_QUANTITY && lines.value.find(([own]) => own === goods)?.[1]
      return wish && lines.value.find(([, line]) => line === wish)![0] === goods ? wish : undefined
    },
    change(line: PreviewLine, num: number) {
      line.num = num
      // Another quantity may be worth another coupon, and who wanted none is offered one again.
      coupons.order.forget()
      for (const choice of [coupons.goods, freight.coupon]) if (!choice.chosen) choice.forget()
      // At once: the tap that ends the typing of a number may be the one on the button.
      calls.value++
      void preview.load().finally(() => { calls.value-- })
    },
  })
}

export type Order = ReturnType<typeof useOrder>
