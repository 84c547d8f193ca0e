import { onBeforeUnmount, onMounted } from 'vue'

/** The scrollers around elements, for as long as one screenful is being drawn: what is drawn together asks for the same ones. */
let found: Map<HTMLElement, HTMLElement | null> | undefined

/** The element that scrolls `element` up and down; null stands for the window. */
export function scrollerOf({ parentElement: parent }: HTMLElement): HTMLElement | null {
  if (!parent) return null
  if (!found) {
    found = new Map()
    queueMicrotask(() => { found = undefined })
  }
  const known = found.get(parent)
  if (known !== undefined) return known
  const scroller = /auto|scroll/.test(getComputedStyle(parent).overflowY) ? parent : scrollerOf(parent)
  found.set(parent, scroller)
  return scroller
}

/** How far below its scroller's upper edge an element that sticks comes to rest. */
export const restOf = (sticky: HTMLElement) => parseFloat(getComputedStyle(sticky).top) || 0

/** Scrolls back to where an element starts, if that lies above the screen. */
export function showStart(element: HTMLElement) {
  const top = scrollerOf(element)?.getBoundingClientRect().top ?? 0
  if (element.getBoundingClientRect().top < top) element.scrollIntoView()
}

/** Tells the elements of one scroller when they come near, all at once: each may measure itself before anything is drawn anew. */
class Surroundings {
  private readonly waiting = new Map<Element, Set<() => void>>()
  private readonly near = new Set<Element>()
  private observer: IntersectionObserver

  constructor(private readonly root: Element | null, private readonly margin: number) {
    this.observer = this.open(isStarting ? 0 : margin)
    if (isStarting) started.push(() => this.widen())
  }

  private open(margin: number) {
    return new IntersectionObserver(entries => {
      for (const { isIntersecting, target } of entries) {
        const isNew = isIntersecting && !this.near.has(target)
        this.near[isIntersecting ? 'add' : 'delete'](target)
        if (isNew) this.waiting.get(target)?.forEach(onNear => onNear())
      }
    }, { root: this.root, rootMargin: `${margin * 100}% 0px` })
  }

  private widen() {
    this.observer.disconnect()
    this.observer = this.open(this.margin)
    for (const element of this.waiting.keys()) this.observer.observe(element)
  }

  watch(element: Element, onNear: () => void) {
    this.waiting.set(element, (this.waiting.get(element) ?? new Set()).add(onNear))
    // An element that is observed anew is told of again.
    this.near.delete(element)
    this.observer.unobserve(element)
    this.observer.observe(element)
  }

  leave(element: Element, onNear: () => void) {
    const others = this.waiting.get(element)
    others?.delete(onNear)
    if (others?.size) return
    this.waiting.delete(element)
    this.near.delete(element)
    this.observer.unobserve(element)
  }
}

/** While the app starts only what is in sight comes: the rest would share the line with it. */
let isStarting = true
const started: (() => void)[] = []
setTimeout(() => {
  isStarting = false
  started.forEach(widen => widen())
}, 2500)

const known = new WeakMap<Element, Map<number, Surroundings>>()

function surroundings(root: Element | null, margin: number) {
  const key = root ?? document.documentElement
  const byMargin = known.get(key) ?? new Map<number, Surroundings>()
  known.set(key, byMargin)
  if (!byMargin.has(margin)) byMargin.set(margin, new Surroundings(root, margin))
  return byMargin.get(margin)!
}

/**
 * Calls `onNear` when one of the elements comes within `margin` (a share of the scroller's height) of the screen.
 * The returned function looks again, for elements that may have stayed near.
 */
export function useNear(elements: () => HTMLElement[], onNear: () => void, margin = 1) {
  let around: Surroundings | undefined
  let watched: HTMLElement[] = []

  function leave() {
    for (const element of watched) around?.leave(element, onNear)
    watched = []
  }

  function look() {
    // An answer may come when the component is gone.
    if (!around) return
    leave()
    watched = elements()
    for (const element of watched) around.watch(element, onNear)
  }

  onMounted(() => {
    around = surroundings(scrollerOf(elements()[0]!), margin)
    look()
  })
  onBeforeUnmount(() => {
    leave()
    around = undefined
  })
  return look
}
