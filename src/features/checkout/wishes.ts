import type { Wish } from './api'

interface Line { skuId?: unknown, isGive?: unknown }

/** Which wish each line of an order answers. Two lines may be of one SKU, and gifts answer none. */
export function answered<Item extends Line>(lines: Item[], wishes: Wish[]): Map<Item, Wish> {
  const open = [...wishes]
  return new Map(lines.filter(({ isGive }) => !Number(isGive)).flatMap(line => {
    const index = open.findIndex(({ skuId }) => String(skuId) === String(line.skuId))
    return index < 0 ? [] : [[line, open.splice(index, 1)[0]!]]
  }))
}
