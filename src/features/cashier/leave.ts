import { back, backPageHandle, JUMP_TYPE, jumpTo, stack } from '@/navigation'

const HOME = '/pages/index/index'
const USER_CENTER = '/pages/user-defined/user-center'

/** Where each payment came from. */
const ORIGINS: Record<string, () => void> = {
  '': () => back(2),
  [JUMP_TYPE.virtualIndex]: () => backPageHandle('/pages/virtual/virtualIndex'),
  [JUMP_TYPE.walletIndex]: () => backPageHandle('/pages/wallet/walletIndex'),
  [JUMP_TYPE.vipCenter]: () => jumpTo(USER_CENTER),
  [JUMP_TYPE.mine]: () => jumpTo(USER_CENTER),
}

export const returnToOrigin = (jumpType: string) => (ORIGINS[jumpType] ?? (() => jumpTo(HOME)))()

/** Goes back past the cashier's own pages: what is paid must not be offered for payment again. */
export function leaveCashier() {
  const origin = stack.value.findLastIndex(({ path }) => !path.startsWith('/pages/cashier/'))
  back(stack.value.length - 1 - origin)
}
