import { computed } from 'vue'
import { centToYuan } from '@/lib/money'
import { onShopperChanged } from '@/lib/shopper'
import { usePage } from '@/navigation'
import { getMerchantAccountInfoAction } from '@/store/calls'
import { getOemAuthListAction, type AccountType } from './api'

/** The account that a page is about. Both have the same pages, at addresses of their own. */
export const accountOfPage = (): AccountType => usePage().path.startsWith('/pages/virtual/') ? 3 : 1

export const accountFigures = () => getMerchantAccountInfoAction.entry().data ?? {}

/** What an account holds, in yuan. Nobody is told 0 while it isn't known. */
export function heldIn(account: AccountType): string {
  const { data } = getMerchantAccountInfoAction.entry()
  return data ? centToYuan(account === 1 ? data.cashAmt : data.virtualAmt) : '--'
}

/** What the tenant allows with the accounts, and what it says about them. */
export function useAccountRules() {
  void getOemAuthListAction()
  onShopperChanged(() => void getOemAuthListAction())
  const rules = computed(() => getOemAuthListAction.entry().data)
  return {
    allows: (name: string) => rules.value?.data?.[name] === '1',
    textOf: (name: string) => rules.value?.data?.[name] ?? '',
    isFrozen: () => rules.value?.walletStatus !== '0',
  }
}
