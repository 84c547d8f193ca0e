import { computed, ref, toValue, type MaybeRefOrGetter } from 'vue'
import { toDate, type DateInput } from './date'
import { repeat } from './repeat'

/** A remaining time for show; each count has at least two digits. */
export interface CountDown { isDone: boolean, day: string, hou: string, min: string, sec: string }

/** Splits the time from `now` to `end`, in milliseconds. Without `dayMode` the hours include the days. */
export function countDown(end: number, now: number, dayMode = false): CountDown {
  // An end that nobody has told is none.
  const left = Math.max(0, end - now) || 0
  const seconds = Math.floor(left / 1000)
  const hours = Math.floor(seconds / 3600)
  const count = (value: number) => String(value).padStart(2, '0')
  return {
    isDone: !left,
    day: count(Math.floor(hours / 24)),
    hou: count(dayMode ? hours % 24 : hours),
    min: count(Math.floor(seconds / 60) % 60),
    sec: count(seconds % 60),
  }
}

/** The time, second by second, as long as its component lives and may be seen. */
export function useNow() {
  const now = ref(Date.now())
  repeat(() => { now.value = Date.now() }, 1000)
  return now
}

/** A countdown to `end` that runs as long as its component lives; done when there is no end. */
export function useCountDown(end: MaybeRefOrGetter<DateInput | undefined>, dayMode = false) {
  const now = useNow()
  return computed(() => countDown(toDate(toValue(end) ?? 0).getTime(), now.value, dayMode))
}
