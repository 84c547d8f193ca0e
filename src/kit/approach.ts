import { onBeforeUnmount } from 'vue'

/**
 * Scrolls to a part of the page, and anew as pictures on the way take their room, which they do only when they come. The
 * shopper ends that by moving the page. `growing()` gives the elements that may grow.
 */
export function useApproach(growing: () => Element[], scrollTo: (part: number) => void) {
  let goal: number | undefined
  const sizes = new ResizeObserver(() => { if (goal !== undefined) scrollTo(goal) })

  function end() {
    goal = undefined
    sizes.disconnect()
  }
  const moves = new AbortController()
  for (const move of ['pointerdown', 'wheel', 'keydown'])
    document.addEventListener(move, end, { capture: true, passive: true, signal: moves.signal })
  onBeforeUnmount(() => {
    end()
    moves.abort()
  })

  return {
    isUnderway: () => goal !== undefined,
    begin(part: number) {
      end()
      goal = part
      // Each is told of at once, which begins the way.
      growing().forEach(element => sizes.observe(element))
    },
  }
}
