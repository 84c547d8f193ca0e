import { computed, onScopeDispose, watch } from 'vue'
import { useCountDown } from '@/lib/countDown'
import { toDate } from '@/lib/date'

interface Period {
  /** 1 running, 0 not started, others over. */
  status?: number
  actStartTime?: string
  actEndTime?: string
  /** The server's time when it answered, where it tells; the phone's clock may be wrong. */
  currentDate?: string
}

const time = (text: string) => toDate(text).getTime()

/** A moment of the server's, as the phone's clock will show it. */
export const byPhoneClock = (moment: string, currentDate?: string) => time(moment) + (currentDate ? Date.now() - time(currentDate) : 0)

/** The gateway needs a moment to see for itself that an activity has started or ended. */
const PATIENCE = 3000

/** Counts to an activity's end, or to its start, and calls `onReached` soon after. Without `dayMode` the hours include the days. */
export function useActivityClock(source: () => Period, onReached: () => void, dayMode = false) {
  const period = computed(source)
  const target = computed(() => {
    const { status, actStartTime, actEndTime, currentDate } = period.value
    const next = status === 1 ? actEndTime : status === 0 ? actStartTime : undefined
    return next ? byPhoneClock(next, currentDate) : 0
  })
  const left = useCountDown(target, dayMode)
  const isRunning = computed(() => period.value.status === 1 && !left.value.isDone)
  const label = computed(() => {
    const { status } = period.value
    if (status === 0) return '距离开始还剩'
    if (isRunning.value) return '距离结束还剩'
    return status === 1 ? '已结束' : ''
  })

  let wait: ReturnType<typeof setTimeout> | undefined
  let patience = PATIENCE
  // A phone whose clock is fast asks too early, and again a little later each time.
  watch([() => left.value.isDone, period], ([isDone]) => {
    clearTimeout(wait)
    if (!isDone || !target.value) return
    wait = setTimeout(onReached, patience)
    patience *= 2
  })
  onScopeDispose(() => clearTimeout(wait))

  return { left, isRunning, label }
}
