/*
 * Checks with fake timers that a clock stops while its page is covered and catches up at once.
 */
import { expect, test, vi } from 'vitest'
import { createApp, defineComponent, nextTick, ref, type Ref } from 'vue'
import { useNow } from './countDown'
import { provideSight } from './sight'

test('a clock rests while its page is out of sight, and is right when it is back', async () => {
  vi.useFakeTimers({ now: 0 })
  const isOnTop = ref(true)
  let now!: Ref<number>
  const Clock = defineComponent({ setup: () => { now = useNow() }, template: '<i />' })
  // The clock must be a child, because what a component provides reaches only its descendants.
  const page = defineComponent({ components: { Clock }, setup: () => provideSight(() => isOnTop.value), template: '<Clock />' })
  createApp(page).mount(document.createElement('div'))
  vi.advanceTimersByTime(2000)
  expect(now.value).toBe(2000)

  isOnTop.value = false
  await nextTick()
  vi.advanceTimersByTime(60_500)
  expect(now.value).toBe(2000)

  isOnTop.value = true
  await nextTick()
  // 2000 + 60_500: the time is right before another tick has passed.
  expect(now.value).toBe(62_500)
  vi.advanceTimersByTime(1000)
  expect(now.value).toBe(63_500)
})
