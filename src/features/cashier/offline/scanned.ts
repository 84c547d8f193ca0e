import type { Here } from '@/kit/here'
import { handOff } from '@/store/handOff'

/** The code that was scanned on this phone a moment ago. */
const scanned = handOff('scannedCode', '')

/** The page that acts on a code which was just scanned. */
export function scannedPage(page: 'UnderCashierThirdPay?qrcodeId=' | 'UnderCashierWriteOff?code=', code: string): string {
  scanned.give(code)
  return `/pages/under-cashier/${page}${encodeURIComponent(code)}`
}

/**
 * Lets a page act on the code in its address: at once where that was just scanned here. Anybody may have sent the address,
 * so otherwise the shopper is asked first, and the page closes when they don't want it.
 */
export function useConsent(here: Here, code: string) {
  let isGiven = scanned.take() === code
  return async (message: string, confirmButtonText: string) => {
    isGiven ||= !!await here.confirm({ message, confirmButtonText })
    if (!isGiven) here.back()
    return isGiven
  }
}
