import { ref, shallowRef } from 'vue'
import { appEvents } from '@/lib/events'
import type { Id } from '@/lib/id'
import { shared } from '@/lib/shared'

/** Addresses that the shopper has picked from the list for the page that asked. */
export const useOrderAddress = shared(() => {
  /** For orders and prizes; 0 while none is. */
  const storeOrderAddressId = ref<Id>(0)
  /** The whole record, for the appointment that is being made. */
  const storeAppointAddress = shallowRef<object>()

  appEvents.on('personLeft', () => {
    storeOrderAddressId.value = 0
    storeAppointAddress.value = undefined
  })
  return { storeOrderAddressId, storeAppointAddress }
})
