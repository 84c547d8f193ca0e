import { computed } from 'vue'
import { guardLogin, isLoggedIn } from '@/gateway'
import { getMerchantAccountInfoAction, type AccountFigures } from '@/store/wallet'
import { has } from '@/tenant/template'

/** The shopper's balances, points and coupons. A guest has none, also right after a logout. */
export const useAccount = () =>
  computed<AccountFigures>(() => isLoggedIn() && getMerchantAccountInfoAction.entry().data || {})

/** Does what a tap in the user centre is for; who has to log in first is asked to. */
export const answerTap = (act: () => unknown) => void (has('guardedUserCenter') ? guardLogin(act) : act())
