import { handleMultiRoleLink } from '@/builder/links'
import { hereOnTop } from '@/kit/here'
import { toast } from '@/platform/toast'
import { fetchSpecialPage } from '@/store/specialPages'

/** Opens the page on which the tenant sells gift cards. */
export async function openGiftCardShop() {
  const here = hereOnTop()
  const cardHomeUrl = await fetchSpecialPage('cardHomeUrl')
  here.go(() => cardHomeUrl ? handleMultiRoleLink(cardHomeUrl) : toast('礼品卡暂未开售'))
}
