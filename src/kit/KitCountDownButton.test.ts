/*
 * Drives the button on fake timers through sending, counting down and failing, and with a sending
 * time given from outside. Time left follows from the clock, not from the number of ticks.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import KitCountDownButton from './KitCountDownButton.vue'

beforeEach(() => { vi.useFakeTimers() })
afterEach(() => { vi.useRealTimers() })

function show(props: object) {
  const place = document.createElement('div')
  createApp(KitCountDownButton, { send: async () => {}, ...props }).mount(place)
  const button = place.querySelector('button')!
  return { button, text: () => button.textContent!.trim() }
}

test('after a code is sent the button waits a minute, whatever the timers do', async () => {
  const { button, text } = show({})
  expect(text()).toBe('获取验证码')
  button.click()
  await vi.advanceTimersByTimeAsync(0)
  expect(text()).toBe('重新获取（60）')
  expect(button.disabled).toBe(true)
  await vi.advanceTimersByTimeAsync(1000)
  expect(text()).toBe('重新获取（59）')
  // A phone that sleeps stops the timers, not the time.
  vi.setSystemTime(Date.now() + 40_000)
  // 1 + 40 + 1 seconds have passed since the sending, which leaves 60 − 42 = 18.
  await vi.advanceTimersByTimeAsync(1000)
  expect(text()).toBe('重新获取（18）')
  await vi.advanceTimersByTimeAsync(18_000)
  expect(text()).toBe('获取验证码')
  expect(button.disabled).toBe(false)
  // The countdown has to stop its own timer once it is over.
  expect(vi.getTimerCount()).toBe(0)
})

test('a failed request frees the button at once', async () => {
  const { button, text } = show({ send: () => Promise.reject({ code: '999999' }) })
  button.click()
  // This renders the waiting state; the rejection shows only after the timers' advance below.
  await nextTick()
  expect(button.disabled).toBe(true)
  await vi.advanceTimersByTimeAsync(0)
  expect(text()).toBe('获取验证码')
  expect(button.disabled).toBe(false)
})

// 39.6 seconds left read as 40, while 0.3 count as none.
test.each([[20_400, '重新获取（40）'], [59_700, '获取验证码'], [61_000, '获取验证码']])(
  'a code sent %i ms ago is still waited for',
  (ago, label) => expect(show({ launchTime: Date.now() - ago }).text()).toBe(label),
)
