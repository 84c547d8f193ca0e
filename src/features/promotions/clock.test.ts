/*
 * Drives `useActivityClock` under fake time, which moves `Date.now()` and the timers together.
 * `run` starts a clock inside an effect scope; `pass` lets seconds go by and then the watchers
 * catch up.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope, nextTick, shallowRef } from 'vue'
import { formatDate } from '@/lib/date'
import { useActivityClock } from './clock'

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-01T10:00:00') }))
afterEach(() => void vi.useRealTimers())

const text = (seconds: number) => formatDate(Date.now() + seconds * 1000)
const run = (fields: object) => {
  const period = shallowRef({ status: 1, actStartTime: text(-60), actEndTime: text(60), currentDate: text(0), ...fields })
  const onReached = vi.fn()
  return { period, onReached, ...effectScope().run(() => useActivityClock(() => period.value, onReached))! }
}
const pass = async (seconds: number) => {
  vi.advanceTimersByTime(seconds * 1000)
  await nextTick()
}

// The 600 seconds cancel out, so 51:04:05 is left, and two days and three hours read as 51.
it('counts by the server’s clock, days as hours', () => {
  // The server is ten minutes ahead of the phone.
  const { left, label } = run({ currentDate: text(600), actEndTime: text(600 + 51 * 3600 + 4 * 60 + 5) })
  expect([left.value.hou, left.value.min, left.value.sec, label.value]).toEqual(['51', '04', '05', '距离结束还剩'])
})

it('tells once when the end is reached, and goes on with what comes then', async () => {
  const { period, onReached, label, left } = run({ status: 0, actStartTime: text(5) })
  expect(label.value).toBe('距离开始还剩')
  await pass(6)
  // The start came after 5 seconds, but the callback waits 3 more once the watcher has seen it.
  expect(onReached).not.toHaveBeenCalled()
  await pass(10)
  expect(onReached).toHaveBeenCalledTimes(1)
  // The ref is shallow, so a change inside the old object would go unnoticed.
  period.value = { ...period.value, status: 1, actEndTime: text(60), currentDate: text(0) }
  expect([label.value, left.value.isDone]).toEqual(['距离结束还剩', false])
})

it('asks for nothing when the end had passed before', async () => {
  // The watcher isn't immediate, so a clock that is done from the start sets no timer while its
  // period stays the same.
  const { onReached, label, left } = run({ actEndTime: text(-5) })
  expect([label.value, left.value.hou]).toEqual(['已结束', '00'])
  await pass(30)
  expect(onReached).not.toHaveBeenCalled()
})
