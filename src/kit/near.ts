import { onBeforeUnmount, onMounted } from 'vue'

/** The element that scrolls `element` up and down; null stands for the window. */
export function scrollerOf(element: HTMLElement): HTMLElement | null {
  for (let parent = element.parentElement; parent; parent = parent.parentElement)
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent
  return null
}

/** Scrolls back to where an element starts, if that lies above the screen. */
export function showStart(element: HTMLElement) {
  const top = scrollerOf(element)?.getBoundingClientRect().top ?? 0
  if (element.getBoundingClientRect().top < top) element.scrollIntoView()
}

/**
 * Calls `onNear` when one of the elements comes within `margin` (a share of the scroller's height) of the screen.
 * The returned function looks again, for elements that may have stayed near.
 */
export function useNear(elements: () => HTMLElement[], onNear: () => void, margin = 1) {
  let observer: IntersectionObserver | undefined

  function look() {
    // An answer may come when the component is gone.
    if (!observer) return
    observer.disconnect()
    for (const element of elements()) observer.observe(element)
  }

  onMounted(() => {
    observer = new IntersectionObserver(
      entries => { if (entries.some(entry => entry.isIntersecting)) onNear() },
      { root: scrollerOf(elements()[0]!), rootMargin: `${margin * 100}% 0px` },
    )
    look()
  })
  onBeforeUnmount(() => {
    observer?.disconnect()
    observer = undefined
  })
  return look
}
