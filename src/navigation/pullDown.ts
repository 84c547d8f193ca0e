import { ref, watch, type Ref } from 'vue'
import type { Page } from './stack'

const TRIGGER = 60

/** The pull at the top of a page: how far it is pulled, and whether the page is refreshing. */
export function usePullDown(body: Ref<HTMLElement | undefined>, page: Page) {
  const pulled = ref(0)
  const refreshing = ref(false)
  let from: number | undefined

  function start(event: TouchEvent) {
    from = !refreshing.value && body.value!.scrollTop <= 0 ? event.touches[0]!.clientY : undefined
  }

  function move(event: TouchEvent) {
    if (from === undefined) return
    const way = event.touches[0]!.clientY - from
    if (way <= 0 && !pulled.value) return void (from = undefined)
    pulled.value = Math.max(0, way) * 0.4
    if (event.cancelable) event.preventDefault()
  }

  async function end() {
    if (from === undefined) return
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
    element.addEventListener('touchend', end)
    element.addEventListener('touchcancel', end)
  })

  return { pulled, refreshing }
}
