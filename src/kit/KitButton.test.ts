import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import KitButton from './KitButton.vue'

test('the second tap of a double one isn’t meant for what a button says after its work; who has waited for that is heard at once', async () => {
  vi.useFakeTimers()
  const loading = ref(false)
  const place = document.createElement('div')
  createApp(() => h(KitButton, { loading: loading.value })).mount(place)
  const button = place.querySelector('button')!
  for (const [duration, isTaken] of [[100, true], [1000, false]] as const) {
    loading.value = true
    await nextTick()
    vi.advanceTimersByTime(duration)
    loading.value = false
    await nextTick()
    expect(button.disabled).toBe(isTaken)
    await vi.advanceTimersByTimeAsync(300)
    expect(button.disabled).toBe(false)
  }
})
