import { ref, watch } from 'vue'
import { getDefaultAddressAction } from '@/features/checkout'
import { guardLogin, isLoggedIn, session } from '@/gateway'
import { jumpTo } from '@/navigation'
import { useOrderAddress } from '@/store/orderAddress'
import type { Address } from './form'

/** The address that a form sends: the shopper's default one until they pick another. */
export function useFormAddress() {
  const picked = useOrderAddress()
  const address = ref<Address>()
  let owner = ''

  /** What the shopper has picked stays, until somebody else logs in. */
  async function loadDefault() {
    if (!isLoggedIn() || address.value?.id && owner === session.merchantId) return
    owner = session.merchantId
    address.value = (await getDefaultAddressAction()).info
  }
  watch(() => picked.storeAppointAddress as Address | undefined, found => { if (found?.id) address.value = found })

  return { address, loadDefault, chooseAddress: () => guardLogin(() => jumpTo('/pages/address/address-list?type=2')) }
}
