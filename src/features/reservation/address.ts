import { ref } from 'vue'
import { ASKER, fetchAddresses, fetchDefaultAddress, pickedAddress } from '@/features/checkout'
import { guardLogin, isLoggedIn } from '@/gateway'
import { jumpTo, onReturn } from '@/navigation'
import type { Address } from './form'

/** The address that a form sends: the shopper's default one until they pick another. */
export function useFormAddress() {
  const address = ref<Address>()

  async function loadDefault() {
    if (!isLoggedIn() || address.value?.id) return
    const usual = await fetchDefaultAddress()
    // The shopper may have picked one meanwhile.
    if (!address.value?.id) address.value = usual
  }

  /** It may have been mended in the list, or taken out of it. */
  async function renew() {
    address.value = pickedAddress(ASKER.appointment).take() ?? address.value
    const known = address.value
    if (!known?.id) return
    const found = (await fetchAddresses()).find(({ id }) => id === known.id)
    if (address.value === known) address.value = found
  }
  onReturn(() => void renew().catch(() => {}))

  return { address, loadDefault, chooseAddress: () => guardLogin(() => jumpTo('/pages/address/address-list?type=2')) }
}
