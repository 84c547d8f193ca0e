import { computed, reactive, ref, watch } from 'vue'
import type { Id } from '@/lib/id'
import type { OrderCoupon } from './api'

/** The coupon of one kind that an order uses: the gateway's choice until the shopper makes one. */
export function useCouponChoice(offered: () => OrderCoupon[], found: () => Id | undefined) {
  /** 0 for none. */
  const picked = ref<Id>()
  const chosen = computed(() => offered().find(({ ucId }) => ucId === (picked.value ?? found())))
  // Where the page merely asks anew the shopper's choice stays, unless its coupon isn't offered any more.
  watch(offered, () => { if (picked.value && !chosen.value) picked.value = undefined }, { flush: 'sync' })

  return reactive({
    offered: computed(offered),
    chosen,
    isPicked: computed(() => picked.value !== undefined),
    pick: (coupon?: OrderCoupon) => { picked.value = coupon?.ucId ?? 0 },
    forget: () => { picked.value = undefined },
  })
}
export type CouponChoice = ReturnType<typeof useCouponChoice>
