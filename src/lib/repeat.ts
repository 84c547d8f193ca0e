import { watch } from 'vue'
import { useSight } from './sight'

/** Does a job again and again while the shopper may see what comes of it, and at once when they see it again. */
export function repeat(job: () => void, milliseconds: number) {
  watch(useSight(), (isSeen, before, onCleanup) => {
    if (!isSeen) return
    if (before === false) job()
    const timer = setInterval(job, milliseconds)
    onCleanup(() => clearInterval(timer))
  }, { immediate: true })
}
