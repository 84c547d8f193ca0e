import { computed } from 'vue'
import { countDown, useNow } from '@/lib/countDown'
import { addDays, toDate } from '@/lib/date'
import type { Held } from '@/lib/shape'

/** The start and the end of an activity as texts, and whether only their times of day count, every day. */
export const activityWindow = { activeTime: [''], isRepeat: false }
export interface ActivityWindow extends Held<typeof activityWindow> {}

export const STATUS = { coming: 0, running: 1, over: 2 } as const

/** How an activity stands at a time, and the moment that its clock counts down to: the start, and from then on the end. */
export function activityAt({ activeTime, isRepeat }: ActivityWindow, now: number) {
  let [start = NaN, end = NaN] = activeTime.map(text => {
    const date = toDate(text)
    const today = new Date(now)
    if (isRepeat) date.setFullYear(today.getFullYear(), today.getMonth(), today.getDate())
    return date.getTime()
  })
  // Without a readable window the clock stands still.
  if (Number.isNaN(start + end)) return { status: STATUS.coming, target: undefined }
  // A sale by night ends on the next day.
  if (isRepeat && end <= start) {
    if (now < end) start = addDays(start, -1).getTime()
    else end = addDays(end, 1).getTime()
  }
  if (end <= now) return { status: STATUS.over, target: end }
  return start > now ? { status: STATUS.coming, target: start } : { status: STATUS.running, target: end }
}

/** An activity, second by second, with what is left on its clock. */
export function useActivity(activity: ActivityWindow, dayMode = false) {
  const now = useNow()
  return computed(() => {
    const { status, target } = activityAt(activity, now.value)
    return { status, target, clock: countDown(target ?? 0, now.value, dayMode) }
  })
}
