import { scrollerOf } from './near'

/**
 * Keeps what is being read in its place when something above it grows, as pictures do that come late. iPhones leave that
 * to the page. Returns the end of it.
 */
export function keepPlace(growing: HTMLElement[]) {
  const scroller = growing[0] && scrollerOf(growing[0])
  if (!scroller || CSS.supports('overflow-anchor: auto')) return () => {}
  const heights = new Map<Element, number>()
  const observer = new ResizeObserver(entries => {
    const screen = scroller.getBoundingClientRect()
    for (const { target } of entries) {
      const { top, height } = target.getBoundingClientRect()
      const before = heights.get(target) ?? height
      heights.set(target, height)
      // Who still sees the end of it reads on below.
      if (top < screen.top && top + before < screen.top + screen.height / 4) scroller.scrollTop += height - before
    }
  })
  growing.forEach(element => observer.observe(element))
  return () => observer.disconnect()
}
