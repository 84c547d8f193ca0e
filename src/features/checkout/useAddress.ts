import { computed, shallowRef } from 'vue'
import { useOrderAddress } from '@/store/orderAddress'
import { getAddressList, type Address } from './addresses'

/** Where goods go: to the address picked from the list, else to the default one, or the only one. */
export function useAddress() {
  const picked = useOrderAddress()
  /** `undefined` until the gateway has told them. */
  const addresses = shallowRef<Address[]>()

  const address = computed(() => {
    const { value: all = [] } = addresses
    // One that was picked and is gone now is asked for again: the order must not go elsewhere unnoticed.
    if (picked.storeOrderAddressId) return all.find(({ id }) => String(id) === String(picked.storeOrderAddressId))
    return all.findLast(({ isDefault }) => Number(isDefault)) ?? (all.length === 1 ? all[0] : undefined)
  })

  async function getAddresses() {
    try {
      addresses.value = await getAddressList()
    } catch {
      addresses.value ??= []
    }
  }

  return { addresses, address, getAddresses }
}
