import { computed, ref, shallowRef, watch, type Ref } from 'vue'
import type { Id } from '@/lib/id'
import { DELIVERY_TYPE } from '@/store/delivery'
import { getShopStoreList, type OrderPreview, type PickUpStore } from './api'
import { rangeProblem, slotChoices } from './delivery'
import { useAddress } from './useAddress'

/** How, where and when the goods reach the shopper. */
export function useDestination(preview: Ref<OrderPreview | undefined>) {
  const deliveryType = ref(0)
  const places = useAddress()
  const { address } = places

  const stores = shallowRef<PickUpStore[]>()
  const storeId = ref<Id>('')
  const store = computed(() => stores.value?.find(own => own.storeId === storeId.value))
  async function getStores() {
    stores.value = undefined
    stores.value = await getShopStoreList().catch(() => [])
    storeId.value = stores.value[0]?.storeId ?? ''
  }

  const slots = computed(() => slotChoices(preview.value?.orders[0]?.list))
  const slotId = ref<Id>()
  /** The chosen hours, while there is room in them. */
  const slot = computed(() => slots.value.find(({ id, isFull }) => id === slotId.value && !isFull))

  watch(preview, answer => {
    const ways = answer!.deliveryType
    // Where nothing suits all the goods, the range of the couriers says why.
    if (!ways.includes(deliveryType.value)) deliveryType.value = ways[0] ?? DELIVERY_TYPE.intraCity
    if (!stores.value?.length && (ways.includes(DELIVERY_TYPE.selfPick) || ways.includes(DELIVERY_TYPE.intraCity))) void getStores()
  }, { flush: 'sync' })

  const outOfRange = computed(() => preview.value && deliveryType.value === DELIVERY_TYPE.intraCity
    ? rangeProblem(preview.value.orders, address.value) : undefined)

  /** Where the goods go, as the gateway wants it named. */
  const addressId = computed(() => deliveryType.value === DELIVERY_TYPE.selfPick ? storeId.value : address.value?.id ?? '')

  return { ...places, deliveryType, stores, storeId, store, getStores, slots, slotId, slot, outOfRange, addressId }
}
