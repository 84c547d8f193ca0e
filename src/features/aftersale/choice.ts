import { ORDER_DETAIL_PRODUCT_STATUS as LINE, ORDER_PRODUCT_SERVICE_STATUS as SERVICE, type DetailGoods } from '@/features/orders'
import type { Id } from '@/lib/id'

/** The lines that may go into one request: gifts come back with what they were given for. */
export const bought = (goods: DetailGoods[]) => goods.filter(({ isGive, isDirect, serviceStatus }) =>
  isGive === 0 && !isDirect && [SERVICE.noSales, SERVICE.refuse].includes(serviceStatus as never))

export const isSent = ({ status = 0 }: { status?: number }) => status > LINE.awaitSend

/**
 * What is ticked after a tap. Sent and unsent goods can't share a request: the first ticked line decides.
 * `isMixed` tells that something was left out.
 */
export function choose(goods: DetailGoods[], before: Id[], wanted: Id[]): { chosen: Id[], isMixed: boolean } {
  const find = (ids: Id[]) => ids.flatMap(id => goods.find(line => line.id === id) ?? [])
  const [first] = [...find(before.filter(id => wanted.includes(id))), ...find(wanted)]
  const chosen = find(wanted).filter(line => isSent(line) === isSent(first!)).map(({ id }) => id)
  return { chosen, isMixed: chosen.length < wanted.length }
}

export const LINE_TEXTS: Record<number, string> = {
  [LINE.awaitSend]: '待发货', [LINE.send]: '已发货', [LINE.comment]: '待评价', [LINE.completed]: '已完成',
}
