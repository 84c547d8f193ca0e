import { isBackHeld } from './backPress'
import { back } from './stack'

/**
 * Draws the top page aside from the strip along the screen's left edge, as phones do.
 * Let go past a third, or with a flick, and it closes. `reveal` is told whether the page below must be in sight.
 */
export function useSwipeBack(reveal: (shown: boolean) => void) {
  let page: HTMLElement | undefined
  let startX = 0
  let startY = 0
  let startTime = 0
  let way = 0

  function start(event: TouchEvent) {
    const { clientX, clientY } = event.touches[0]!
    if (event.touches.length > 1 || isBackHeld()) return
    page = (event.target as Element).parentElement!.querySelector<HTMLElement>('.page-frame[aria-hidden=false]') ?? undefined
    startX = clientX
    startY = clientY
    startTime = event.timeStamp
    way = 0
  }

  function move(event: TouchEvent) {
    if (!page) return
    const { clientX, clientY } = event.touches[0]!
    if (!way && Math.abs(clientY - startY) > Math.abs(clientX - startX)) return void (page = undefined)
    if (!way) reveal(true)
    way = Math.max(1, clientX - startX)
    page.style.transform = `translateX(${way}px)`
  }

  function end(event: TouchEvent) {
    if (!page || !way) return void (page = undefined)
    const moved = page
    page = undefined
    const flick = way / (event.timeStamp - startTime) > 0.5
    const leaves = event.type === 'touchend' && (flick || way > moved.clientWidth / 3)
    // Leaving goes on from where the finger let go: the closing page slides out by itself.
    if (leaves) return back()
    moved.animate([{ transform: moved.style.transform }, { transform: 'none' }], 180).onfinish = () => reveal(false)
    moved.style.transform = ''
  }

  return { onTouchstart: start, onTouchmove: move, onTouchend: end, onTouchcancel: end }
}
