import { centToYuan } from '@/lib/money'
import { usePage } from '@/navigation'
import { useAccountFigures } from '@/store/accountFigures'
import { ofMember, renew, sharedAnswer } from '@/store/sharedAnswer'
import { ACCOUNT, fetchRules, type AccountType } from './api'

/** The account that a page is about. Both have the same pages, at addresses of their own. */
export const accountOfPage = (): AccountType => usePage().path.startsWith('/pages/virtual/') ? ACCOUNT.storedValue : ACCOUNT.earnings

const useRules = sharedAnswer(ofMember(fetchRules))

/** For pages about money. */
export function renewAccounts() {
  const answers = [useAccountFigures(), useRules()]
  answers.forEach(renew)
  return answers
}

export const BALANCE_UNKNOWN = '余额没有加载成功，请稍后重试'

/** What an account holds, in yuan. Nobody is told 0 while it isn't known. */
export function heldIn(account: AccountType): string {
  const { data } = useAccountFigures()
  return data ? centToYuan(account === ACCOUNT.earnings ? data.cashAmt : data.virtualAmt) : '--'
}

/** What the tenant allows with the accounts, and what it says about them. */
export function useAccountRules() {
  const rules = useRules()
  return {
    /** What the tenant allows has come, or won't. */
    isSettled: () => !!(rules.data || rules.problem),
    allows: (name: string) => rules.data?.data[name] === '1',
    textOf: (name: string) => rules.data?.data[name] ?? '',
    isFrozen: () => rules.data?.walletStatus !== '0',
  }
}
