import { ref, watch, type Ref } from 'vue'
import { onRelease, placeOf, type Place } from '@/lib/touch'
import type { Page } from './stack'

const TRIGGER = 60

/** The pull at the top of a page: how far it is pulled, and whether the page is refreshing. */
export function usePullDown(body: Ref<HTMLElement | undefined>, page: Page) {
  const pulled = ref(0)
  const refreshing = ref(false)
  let from: Place | undefined

  function start(event: TouchEvent) {
    from = !refreshing.value && body.value!.scrollTop <= 0 ? placeOf(event) : undefined
    onRelease(event, end)
  }

  function move(event: TouchEvent) {
    if (!from) return
    const { x, y } = placeOf(event)
    const way = y - from.y
    // A finger that goes aside moves what lies there: a banner, a row of the cart.
    if (!pulled.value && (way <= 0 || Math.abs(x - from.x) > way)) return void (from = undefined)
    pulled.value = Math.max(0, way) * 0.4
    if (event.cancelable) event.preventDefault()
  }

  async function end() {
    if (!from) return
    from = undefined
    try {
      if (pulled.value < TRIGGER) return
      refreshing.value = true
      pulled.value = TRIGGER
      await Promise.all([...page.refreshes].map(refresh => refresh()))
    } finally {
      refreshing.value = false
      pulled.value = 0
    }
  }

  // Only pages that refresh pay for a touch listener that can hold the scroll.
  watch(() => body.value && page.refreshes.size, canRefresh => {
    if (!canRefresh) return
    const element = body.value!
    element.addEventListener('touchstart', start, { passive: true })
    element.addEventListener('touchmove', move, { passive: false })
  })

  return { pulled, refreshing }
}
