/*
 * Plays three spells of loading on fake timers and checks when the button can be tapped again: a
 * little late after a short one, at once after a long one or one without a tap.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import KitButton from './KitButton.vue'

test('the second tap of a double one isn’t meant for what a button says after its work; who has waited for that is heard at once', async () => {
  vi.useFakeTimers()
  const loading = ref(false)
  const place = document.createElement('div')
  createApp(() => h(KitButton, { loading: loading.value })).mount(place)
  const button = place.querySelector('button')!
  const work = async (duration: number) => {
    loading.value = true
    // The button must have rendered the new `loading` before the clock moves on.
    await nextTick()
    vi.advanceTimersByTime(duration)
    loading.value = false
    await nextTick()
  }

  button.click()
  await work(100)
  expect(button.disabled).toBe(true)
  await vi.advanceTimersByTimeAsync(200)
  expect(button.disabled).toBe(false)

  button.click()
  await work(1000)
  expect(button.disabled).toBe(false)
  // The page has asked anew by itself.
  await work(100)
  expect(button.disabled).toBe(false)
})
