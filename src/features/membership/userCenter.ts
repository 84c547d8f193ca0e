import { computed } from 'vue'
import { handleMultiRoleLink } from '@/builder/links'
import { guardLogin, isLoggedIn } from '@/gateway'
import { hereOnTop } from '@/kit/here'
import { jumpTo } from '@/navigation'
import { useAccountFigures, type AccountFigures } from '@/store/accountFigures'
import { fetchSpecialPage } from '@/store/specialPages'
import { useUser } from '@/store/user'
import { has } from '@/tenant/template'

/** The shopper's balances, points and coupons; nothing while a member's aren't known. A guest has none, also right after a logout. */
export const useAccount = () =>
  computed<AccountFigures | undefined>(() => isLoggedIn() ? useAccountFigures().data : {})

/** Does what a tap in the user centre is for; who has to log in first is asked to. */
export const answerTap = (act: () => unknown) => void (has('guardedUserCenter') ? guardLogin(act) : act())

/** The member centre of the scheme that the shopper is in. */
export const openMemberCentre = () =>
  jumpTo(useUser().hasOemLevels ? '/pages/belong-to-mine/VipCenter' : '/pages/vip-center/VipCenter')

/** Where points are spent, if the tenant has such a shop. */
export async function openPointsShop() {
  const here = hereOnTop()
  const integralShopHomeUrl = await fetchSpecialPage('integralShopHomeUrl')
  here.go(() => handleMultiRoleLink(integralShopHomeUrl))
}
