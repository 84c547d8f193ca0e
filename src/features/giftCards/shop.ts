import { handleMultiRoleLink } from '@/builder/links'
import { topPage } from '@/navigation'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'

/** Opens the page on which the tenant sells gift cards. */
export async function openGiftCardShop() {
  const page = topPage.value
  const link = await useOemConfig().getSpecialPagesUrl('gift_card_store')
  if (topPage.value !== page) return
  if (link) handleMultiRoleLink(link)
  else toast('礼品卡暂未开售')
}
