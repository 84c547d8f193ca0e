import { computed, reactive, watch } from 'vue'
import { useLoaded, type Loaded } from '@/lib/loaded'
import { fetchFreight, type OrderPreview, type Shipment } from './api'
import { useCouponChoice } from './coupons'
import type { useDestination } from './destination'
import type { useAddress } from './useAddress'

const asked = ({ type, sign, supplierCode, importPlace, isSelfPick, goods }: Shipment) => ({
  type, sign, supplierCode, importPlace, isSelfPick,
  goods: goods.map(({ amt, haitaoHelpAmt, actList, isGive, num, prodId, skuId, otherPayPrice }) =>
    ({ amt, haitaoAmt: haitaoHelpAmt, actList, isGive, num, productId: prodId, skuId, otherPayPrice })),
})

/** What the way to the shopper costs, asked for anew whenever the goods or the destination change. */
export function useFreight(preview: Loaded<OrderPreview | undefined>, destination: ReturnType<typeof useDestination>, home: ReturnType<typeof useAddress>) {
  /** Nothing where the goods can't go. */
  const question = computed(() => {
    const { isKnown, isFetched, id: addressId, outOfRange, way: deliveryType } = destination
    if (!preview.data || !isKnown || outOfRange || isFetched && !addressId) return undefined
    const { orders, bInf } = preview.data
    // An address that was changed is another one, though it keeps its id.
    return { home: home.address, data: { addressId, deliveryType, orders: orders.map(asked), bInf } }
  })
  const answer = useLoaded(async () => question.value && { question: question.value, freight: await fetchFreight(question.value.data) })
  watch(question, answer.load)

  const known = computed(() => answer.data?.freight)
  return reactive({
    known,
    isAsked: computed(() => question.value ? !answer.problem && answer.data?.question !== question.value : !destination.isKnown),
    /** Why it couldn't be told, in the gateway's own words. */
    problem: computed(() => question.value && answer.problem),
    load: answer.load,
    /** The coupon that pays it. */
    coupon: useCouponChoice(() => known.value?.postageCouponList ?? [], () => known.value?.postageCouponList[0]?.ucId),
  })
}
