/*
 * Mounts a page frame by hand and pulls it with made-up touch events, counting how often the
 * page's refresh hook runs.
 */
import { expect, test, vi } from 'vitest'
import { createApp, defineComponent, nextTick } from 'vue'
import { appEvents } from '@/lib/events'
import { onPullDownRefresh } from './page'
import PageFrame from './PageFrame.vue'
import { installRoutes } from './routes'
import { relaunch, topPage } from './stack'

test('a pull asks once for what the page shows, also after it has begun anew for somebody else', async () => {
  const ask = vi.fn()
  const component = defineComponent(() => {
    onPullDownRefresh(() => ask())
    return () => undefined
  })
  installRoutes([{ path: '/pages/a/b', component }], component)
  relaunch('/pages/a/b')
  const place = document.createElement('div')
  createApp(PageFrame, { page: topPage.value!, shown: true }).mount(place)
  appEvents.emit('personLeft')
  await nextTick()

  // The pull of 300 counts as 300 * 0.4 = 120 in `usePullDown`, past its trigger of 60. Without
  // `clientX` the sideways distance is NaN, which never cancels the pull.
  for (const [type, clientY] of [['touchstart', 0], ['touchmove', 300], ['touchend', 300]] as const)
    place.querySelector('main')!.dispatchEvent(Object.assign(new Event(type), { touches: [{ clientY }] }))
  expect(ask).toHaveBeenCalledTimes(1)
})
