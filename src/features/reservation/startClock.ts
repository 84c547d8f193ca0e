import { ref, watch } from 'vue'
import { byPhoneClock } from '@/features/activities'
import { useCountDown } from '@/lib/countDown'

/** Counts to the start of a reservation by the server's clock, and calls `onStart` when it has come. */
export function useStartClock(onStart: () => void) {
  const start = ref<number>()
  const left = useCountDown(start, true)
  watch(() => left.value.isDone, isDone => { if (isDone && start.value) onStart() })

  return {
    left,
    set(startTime?: string, currentTime?: string) {
      start.value = startTime && currentTime ? byPhoneClock(startTime, currentTime) : undefined
    },
  }
}
