import { nextTick, shallowRef, watch } from 'vue'
import { scrollerOf } from './near'

/** Cards dealt before the columns are measured again. */
const BATCH = 4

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
    for (;;) {
      const ends = elements().map(element => element.getBoundingClientRect().bottom)
      const usual = elements().reduce((sum, { offsetHeight }) => sum + offsetHeight, 0) / next || 200
      const dealt = lanes.value.map(lane => [...lane])
      for (let card = 0; card < BATCH && next < count() && Math.min(...ends) < goal; card++) {
        const shortest = ends.indexOf(Math.min(...ends))
        dealt[shortest]!.push(next++)
        ends[shortest]! += usual
      }
      if (dealt.flat().length === lanes.value.flat().length) return true
      lanes.value = dealt
      await nextTick()
    }
  }

  return { lanes, deal }
}
