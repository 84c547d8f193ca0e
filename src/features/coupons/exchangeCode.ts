import { jumpTo } from '@/navigation'
import type { ExchangeCode } from './api'

let incoming: ExchangeCode | undefined

/** Opens the page of a code. It has no address of its own, so the code is handed over. */
export function showCouponDetail(code: ExchangeCode) {
  incoming = code
  jumpTo('/pages/store-coupon/coupon-detail')
}

export function popIncomingCouponDetail() {
  const code = incoming
  incoming = undefined
  return code
}
