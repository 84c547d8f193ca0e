import { appEvents } from '@/lib/events'

/** Tells the app how much of it the keyboard covers, whenever that changes. */
export function watchKeyboard() {
  let height = 0
  visualViewport?.addEventListener('resize', () => {
    const covered = Math.max(0, Math.round(innerHeight - visualViewport!.height * visualViewport!.scale))
    if (covered !== height) appEvents.emit('onKeyboardHeightChange', height = covered)
  })
}
