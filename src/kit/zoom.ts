import { ref } from 'vue'

const MOST = 3

const distance = ([a, b]: TouchList | Touch[]) => Math.hypot(a!.clientX - b!.clientX, a!.clientY - b!.clientY)

/**
 * Lets two fingers, or two taps, make what is in a scrolling box larger. The box itself is scrolled then,
 * so that moving about feels as everywhere on the phone.
 */
export function useZoom() {
  const scale = ref(1)
  let pinch: { distance: number, scale: number } | undefined
  let lastTap = 0

  /** Changes the size so that what lies under a point of the screen stays there. */
  function zoom(box: HTMLElement, to: number, x: number, y: number) {
    const { left, top } = box.getBoundingClientRect()
    const next = Math.max(1, Math.min(MOST, to))
    const grown = next / scale.value
    const [oldX, oldY] = [box.scrollLeft + x - left, box.scrollTop + y - top]
    scale.value = next
    requestAnimationFrame(() => box.scrollTo({ left: oldX * grown - x + left, top: oldY * grown - y + top, behavior: 'instant' }))
  }

  const handlers = {
    onTouchstartPassive({ touches }: TouchEvent) {
      pinch = touches.length === 2 ? { distance: distance(touches), scale: scale.value } : undefined
    },
    onTouchmove(event: TouchEvent) {
      const { touches } = event
      if (!pinch || touches.length !== 2) return
      if (event.cancelable) event.preventDefault()
      const [a, b] = [touches[0]!, touches[1]!]
      zoom(event.currentTarget as HTMLElement, pinch.scale * distance(touches) / pinch.distance, (a.clientX + b.clientX) / 2, (a.clientY + b.clientY) / 2)
    },
  }

  /** A second tap soon after the first one zooms; true when this one did. */
  function tap(event: MouseEvent): boolean {
    const isSecond = event.timeStamp - lastTap < 300
    lastTap = isSecond ? 0 : event.timeStamp
    if (isSecond) zoom(event.currentTarget as HTMLElement, scale.value > 1 ? 1 : 2.5, event.clientX, event.clientY)
    return isSecond
  }

  return { scale, handlers, tap, reset: () => { scale.value = 1 } }
}
