import { watch } from 'vue'
import { back, backPageHandle, jumpTo, leaveFolder, stack, topPage, usePage } from '@/navigation'
import { toast } from '@/platform/toast'
import { JUMP_TYPE } from '@/store/cashier'

const HOME = '/pages/index/index'
const USER_CENTER = '/pages/user-defined/user-center'

/** What is paid must not be offered for payment again. */
export const leaveCashier = () => leaveFolder('/pages/cashier/')

/** Opens a page in place of the cashier, or goes back to it where it still lies open. */
function leaveTo(path: string) {
  leaveCashier()
  if (stack.value.some(page => page.path === path)) backPageHandle(path)
  else jumpTo(path)
}

/** Where each payment came from. */
const ORIGINS: Record<string, () => void> = {
  '': () => {
    back(2)
    leaveCashier()
  },
  [JUMP_TYPE.virtualIndex]: () => leaveTo('/pages/virtual/virtualIndex'),
  [JUMP_TYPE.walletIndex]: () => leaveTo('/pages/wallet/walletIndex'),
  [JUMP_TYPE.vipCenter]: () => jumpTo(USER_CENTER),
  [JUMP_TYPE.mine]: () => jumpTo(USER_CENTER),
}

export const returnToOrigin = (jumpType: string) => (ORIGINS[jumpType] ?? (() => jumpTo(HOME)))()

export const openGiftCards = () => leaveTo('/pages/gift-card/my-card-list')

/** Tells who closes the page without having paid where the order is; among their orders they see it. */
export function useReminder(isOrdered: () => boolean) {
  const page = usePage()
  // The page is gone before a later watcher would run.
  watch(topPage, (next, before) => {
    const isClosed = before === page && !stack.value.includes(page)
    if (isClosed && isOrdered() && !/^\/pages\/(cashier|store-order)\//.test(next!.path)) toast('订单已保留，可在“我的订单”中继续付款')
  }, { flush: 'sync' })
}
