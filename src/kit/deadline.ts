import { onScopeDispose, watch, type Ref } from 'vue'
import type { CountDown } from '@/lib/countDown'
import { lookAgain, topPage, usePage } from '@/navigation'

/**
 * Looks how something stands once its time is up. The gateway needs a moment to end it, and phones' clocks are
 * some seconds off: as long as it still waits, the page looks again, less and less often.
 */
export function lookWhenUp(left: Readonly<Ref<CountDown>>, isWaiting: () => unknown = () => true) {
  const page = usePage()
  let wait: ReturnType<typeof setTimeout> | undefined
  const lookIn = (patience: number) => {
    wait = setTimeout(() => {
      if (!isWaiting()) return
      if (topPage.value === page) lookAgain()
      lookIn(patience * 2)
    }, patience)
  }
  watch(() => left.value.isDone, isDone => {
    clearTimeout(wait)
    if (isDone) lookIn(1000)
  })
  onScopeDispose(() => clearTimeout(wait))
}
