import type { ShallowRef } from 'vue'
import { onRelease, placeOf, type Place } from '@/lib/touch'

const FLICK = 0.5

/** Whether everything between the finger and the sheet is scrolled to its top, so that a pull moves the sheet. */
function atTop(touched: Element, sheet: Element) {
  for (let element: Element | null = touched; element && element !== sheet; element = element.parentElement)
    if (element.scrollTop > 0) return false
  return true
}

/**
 * Lets a finger pull a bottom sheet down. Let go past a third, or with a flick, and it is dismissed.
 * What moves by itself under a finger, as a wheel does, keeps its `touchstart` from the sheet.
 */
export function useSheetDrag(sheet: Readonly<ShallowRef<HTMLElement | null>>, dismiss: () => void) {
  let from: Place | undefined
  let startTime = 0
  let way = 0

  function start(event: TouchEvent) {
    // Another finger doesn't end a pull.
    if (from && way) return
    from = event.touches.length === 1 && atTop(event.target as Element, sheet.value!) ? placeOf(event) : undefined
    startTime = event.timeStamp
    way = 0
    onRelease(event, end)
  }

  function move(event: TouchEvent) {
    if (!from || !event.cancelable) return
    const { x, y } = placeOf(event)
    const down = y - from.y
    if (!way && (down <= 0 || Math.abs(x - from.x) > down)) return void (from = undefined)
    event.preventDefault()
    way = Math.max(1, down)
    sheet.value!.style.transform = `translateY(${way}px)`
  }

  function end(event: Event) {
    if (!from || !way) return
    from = undefined
    const { style, clientHeight } = sheet.value!
    const leaves = event.type === 'touchend' && (way > clientHeight / 3 || way / (event.timeStamp - startTime) > FLICK)
    // Leaving goes on from where the finger let go.
    if (leaves) return dismiss()
    sheet.value!.animate([{ transform: style.transform }, { transform: 'none' }], { duration: 200, easing: 'ease-out' })
    style.transform = ''
  }

  return { onTouchstartPassive: start, onTouchmove: move }
}
