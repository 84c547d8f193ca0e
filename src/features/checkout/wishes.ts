import type { Id } from '@/lib/id'

interface Line { skuId: Id, isGive?: number }

/** Which wish each line of an order answers. Two wishes may be for one SKU, one may come in several lines, and gifts answer none. */
export function answered<Item extends Line, Wish extends Line>(lines: Item[], wishes: Wish[]): Map<Item, Wish> {
  const open = [...wishes]
  return new Map(lines.filter(({ isGive }) => !isGive).flatMap(line => {
    const index = open.findIndex(({ skuId }) => skuId === line.skuId)
    const wish = index < 0 ? wishes.findLast(({ skuId }) => skuId === line.skuId) : open.splice(index, 1)[0]
    return wish ? [[line, wish]] : []
  }))
}
