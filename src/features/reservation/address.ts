import { ref, watch } from 'vue'
import { getAddressList, getDefaultAddressAction } from '@/features/checkout'
import { guardLogin, isLoggedIn } from '@/gateway'
import { jumpTo, onReturn } from '@/navigation'
import { useOrderAddress } from '@/store/orderAddress'
import type { Address } from './form'

/** The address that a form sends: the shopper's default one until they pick another. */
export function useFormAddress() {
  const picked = useOrderAddress()
  const address = ref<Address>()

  async function loadDefault() {
    if (!isLoggedIn() || address.value?.id) return
    const { info } = await getDefaultAddressAction()
    // The shopper may have picked one meanwhile.
    if (!address.value?.id) address.value = info
  }
  watch(() => picked.storeAppointAddress as Address | undefined, found => { if (found?.id) address.value = found })

  /** It may have been mended in the list, or taken out of it. */
  async function renew() {
    const known = address.value
    if (!known?.id) return
    const found = (await getAddressList()).find(({ id }) => String(id) === String(known.id))
    if (address.value === known) address.value = found
  }
  onReturn(() => void renew().catch(() => {}))

  return { address, loadDefault, chooseAddress: () => guardLogin(() => jumpTo('/pages/address/address-list?type=2')) }
}
