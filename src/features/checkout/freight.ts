import { computed, ref, shallowRef, watch, type Ref } from 'vue'
import { DELIVERY_TYPE } from '@/store/delivery'
import { getFreightList, type Freight, type OrderPreview, type Shipment } from './api'
import type { useDestination } from './destination'

const asked = ({ type, sign, supplierCode, importPlace, isSelfPick, goods }: Shipment) => ({
  type, sign, supplierCode, importPlace, isSelfPick,
  goods: goods.map(({ amt, haitaoHelpAmt, actList, isGive, num, prodId, skuId, otherPayPrice }) =>
    ({ amt, haitaoAmt: haitaoHelpAmt, actList, isGive, num, productId: prodId, skuId, otherPayPrice })),
})

/** What the way to the shopper costs, asked for anew whenever the goods or the destination change. */
export function useFreight(preview: Ref<OrderPreview | undefined>, destination: ReturnType<typeof useDestination>) {
  const { deliveryType, addresses, isAnswered, stores, addressId, outOfRange } = destination
  const freight = shallowRef<Freight>()
  const freightState = ref<'known' | 'asked' | 'failed'>('asked')
  /** The coupon that pays the freight; 0 for none. */
  const packageMailId = ref(0)
  const packageMail = computed(() => freight.value?.postageCouponList?.find(({ ucId }) => ucId === packageMailId.value))

  let newest = 0
  async function getFreight() {
    const isFetched = deliveryType.value === DELIVERY_TYPE.selfPick
    if (!preview.value || !(isFetched ? stores : isAnswered).value) return
    const call = ++newest
    if (outOfRange.value || isFetched && !addressId.value) return void (freightState.value = 'known')
    freightState.value = 'asked'
    try {
      const { orders, bInf } = preview.value
      const answer = await getFreightList({ addressId: addressId.value, deliveryType: deliveryType.value, orders: orders.map(asked), bInf })
      if (call !== newest) return
      freight.value = answer
      if (!packageMail.value) packageMailId.value = answer.postageCouponList?.[0]?.ucId ?? 0
      freightState.value = 'known'
    } catch {
      if (call === newest) freightState.value = 'failed'
    }
  }
  watch([preview, deliveryType, addressId, addresses, isAnswered, stores, outOfRange], getFreight)

  return { freight, freightState, getFreight, packageMail, packageMailId }
}
