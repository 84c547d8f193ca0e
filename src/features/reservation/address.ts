import { ref } from 'vue'
import { ASKER, fetchAddresses, fetchDefaultAddress, pickedAddress, type Address } from '@/features/checkout'
import { guardLogin, isLoggedIn } from '@/gateway'
import { onShopperChanged } from '@/lib/shopper'
import { jumpTo, onShow } from '@/navigation'

/** The address that a form sends: the shopper's default one until they pick another. */
export function useFormAddress() {
  const address = ref<Address>()
  /** Of several forms on a page one has sent the shopper to the list. */
  let hasAsked = false

  /** What is known may have been mended in the list, or taken out of it; who had none may have added one. */
  async function renew() {
    if (!isLoggedIn()) return
    if (hasAsked || !address.value) address.value = pickedAddress(ASKER.appointment).take() ?? address.value
    hasAsked = false
    const known = address.value
    const found = known ? (await fetchAddresses()).find(({ id }) => id === known.id) : await fetchDefaultAddress()
    if (address.value === known) address.value = found
  }
  const ask = () => void renew().catch(() => {})
  onShow(ask)
  onShopperChanged(() => {
    address.value = undefined
    ask()
  })

  function chooseAddress() {
    hasAsked = true
    jumpTo(`/pages/address/address-list?type=${ASKER.appointment}`)
  }
  return { address, chooseAddress: () => guardLogin(chooseAddress) }
}
