import { nextTick, shallowRef, watch } from 'vue'
import { scrollerOf } from './near'

/**
 * Deals cards to columns, each to the column that is shortest on the screen, and no earlier than needed:
 * only what has been drawn has a height.
 */
export function useWaterfall(count: () => number, columns: number, elements: () => HTMLElement[]) {
  const lanes = shallowRef<number[][]>(Array.from({ length: columns }, () => []))
  let next = 0

  watch(count, now => {
    if (now >= next) return
    lanes.value = lanes.value.map(lane => lane.filter(card => card < now))
    next = now
  })

  /** Fills the columns to a screen below the screen; false when all cards had been dealt before. */
  async function deal() {
    if (next >= count()) return false
    const screen = (scrollerOf(elements()[0]!) ?? document.documentElement).getBoundingClientRect()
    const goal = screen.bottom + screen.height
    for (; next < count(); await nextTick()) {
      const ends = elements().map(element => element.getBoundingClientRect().bottom)
      const end = Math.min(...ends)
      if (end >= goal) break
      const card = next++
      lanes.value = lanes.value.map((lane, column) => column === ends.indexOf(end) ? [...lane, card] : lane)
    }
    return true
  }

  return { lanes, deal }
}
