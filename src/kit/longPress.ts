const TIME = 500

/** What `v-bind` gives an element that answers a long press. Some phones tell of one by themselves, others don't. */
export function longPress(act: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isDone = false

  function press() {
    clearTimeout(timer)
    if (!isDone) act()
    isDone = true
  }
  const letGo = () => clearTimeout(timer)

  return {
    style: { userSelect: 'none', webkitTouchCallout: 'none' } as const,
    onPointerdown() {
      isDone = false
      timer = setTimeout(press, TIME)
    },
    onPointerup: letGo,
    onPointercancel: letGo,
    onPointerleave: letGo,
    onContextmenu(event: Event) {
      event.preventDefault()
      press()
    },
    // The finger that lets go would tap on whatever has opened below it.
    onTouchend(event: Event) { if (isDone) event.preventDefault() },
  }
}
