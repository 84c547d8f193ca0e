import { ORDER_DETAIL_PRODUCT_STATUS as LINE, type DetailGoods } from '@/features/orders'
import type { Id } from '@/lib/id'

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
