import { computed } from 'vue'
import { useLoaded } from '@/lib/loaded'
import { onReturn } from '@/navigation'
import { useOrderAddress } from '@/store/orderAddress'
import { getAddressList } from './addresses'

/** Where goods go: to the address picked from the list, else to the default one, or the only one. */
export function useAddress() {
  const picked = useOrderAddress()
  const list = useLoaded(getAddressList)
  // The list's own page may have changed it.
  onReturn(list.load)

  /** `undefined` until the gateway has told them. */
  const addresses = computed(() => list.data)
  /** What depends on the address goes on without one where the gateway can't tell them. */
  const isAnswered = computed(() => !!(list.data || list.problem))
  const address = computed(() => {
    const { value: all = [] } = addresses
    // One that was picked and is gone now is asked for again: the order must not go elsewhere unnoticed.
    if (picked.storeOrderAddressId) return all.find(({ id }) => String(id) === String(picked.storeOrderAddressId))
    return all.findLast(({ isDefault }) => Number(isDefault)) ?? (all.length === 1 ? all[0] : undefined)
  })
  /** What stands where the address should. */
  const noAddress = computed(() => addresses.value ? '点击设置地址' : list.problem ? '地址没有加载成功，点此选择' : '')

  return { addresses, isAnswered, address, noAddress }
}
