import { setTabBadge } from '@/navigation'
import { tenant } from '@/tenant/profile'
import { action } from './action'

interface OrderCounts {
  /** To pay. */
  initNum?: number
  /** To ship. */
  waitPostNum?: number
  /** To receive. */
  waitGetNum?: number
  /** To review. */
  waitCommentNum?: number
  /** After-sale requests. */
  serviceNum?: number
}

/** Unpaid orders put a dot on the last tab. */
export const markUnpaid = (count?: number) => setTabBadge(tenant.tabBar.at(-1)!.path, Number(count) > 0 ? '' : undefined)

/** Counts the shopper's orders. */
export const orderStatusNumAction = action<object, OrderCounts>('GET /api/shop/orderStatusNum', {
  entry: 'orderStatusNum',
  after: ({ initNum }) => markUnpaid(initNum),
})
