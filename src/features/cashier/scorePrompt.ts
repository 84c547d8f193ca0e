import { hold } from '@/lib/shape'
import { storage } from '@/platform/storage'

const SCORED = 'KX_has_scoreapp'
const SHOWN = 'KX_shown_appscore_pop_times'
const ORDERS = 'KX_order_times'
const MOST = 4

const count = (key: string) => hold(0, storage.get(key))

/** Counts one more paid order; true when it is time to ask for a review: at the first, and at every third. */
export function countPaidOrder(): boolean {
  const orders = count(ORDERS) + 1
  storage.set(ORDERS, orders)
  return !count(SCORED) && count(SHOWN) < MOST && (orders === 1 || orders % 3 === 0)
}

export const markShown = () => storage.set(SHOWN, count(SHOWN) + 1)
export const markScored = () => storage.set(SCORED, 1)
