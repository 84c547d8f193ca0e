import { computed, ref, shallowRef, watch, type Ref } from 'vue'
import type { Id } from '@/store/action'
import { useOrderAddress } from '@/store/orderAddress'
import { getAddressList, type Address } from './addresses'
import { getShopStoreList, type OrderPreview, type PickUpStore } from './api'
import { DELIVERY_TYPE, rangeProblem, slotChoices, type SlotChoice } from './delivery'

/** How, where and when the goods reach the shopper. */
export function useDestination(preview: Ref<OrderPreview | undefined>) {
  const deliveryType = ref(0)

  const picked = useOrderAddress()
  /** `undefined` until the gateway has told them. */
  const addresses = shallowRef<Address[]>()
  const address = computed(() => {
    const all = addresses.value ?? []
    return all.find(({ id }) => String(id) === String(picked.storeOrderAddressId))
      ?? all.findLast(({ isDefault }) => Number(isDefault))
      ?? (all.length === 1 ? all[0] : undefined)
  })
  async function getAddresses() {
    try {
      addresses.value = await getAddressList()
    } catch {
      addresses.value ??= []
    }
  }

  const stores = shallowRef<PickUpStore[]>()
  const storeId = ref<Id>('')
  const store = computed(() => stores.value?.find(own => own.storeId === storeId.value))
  const slots = computed(() => slotChoices(preview.value?.orders[0]?.list))
  const slot = shallowRef<SlotChoice>()

  watch(preview, async answer => {
    const ways = answer!.deliveryType
    if (!ways.includes(deliveryType.value)) deliveryType.value = ways[0]!
    if (stores.value || !ways.includes(DELIVERY_TYPE.selfPick) && !ways.includes(DELIVERY_TYPE.intraCity)) return
    stores.value = await getShopStoreList()
    storeId.value = stores.value[0]?.storeId ?? ''
  }, { flush: 'sync' })

  const outOfRange = computed(() => preview.value && deliveryType.value === DELIVERY_TYPE.intraCity
    ? rangeProblem(preview.value.orders, address.value) : undefined)

  /** Where the goods go, as the gateway wants it named. */
  const addressId = computed(() => deliveryType.value === DELIVERY_TYPE.selfPick ? storeId.value : address.value?.id ?? '')

  return { deliveryType, addresses, address, getAddresses, stores, storeId, store, slots, slot, outOfRange, addressId }
}
