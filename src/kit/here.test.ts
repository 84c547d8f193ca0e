/*
 * Runs `useHere` on a mounted page stack and checks that work begun on a page moves or asks only
 * while the shopper is still there. Each test starts on a form above the home page, with `here`
 * taken from the form's setup. `isOpen` plays the sheet, and `homeLooks` counts how often the home
 * page is told to look anew.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, defineComponent, h, nextTick, ref } from 'vue'
import { back, installRoutes, jumpTo, onReturn, PageStack, relaunch, stack } from '@/navigation'
import { shownToast } from '@/platform/toast'
import { shownDialog } from './dialog'
import { useHere, type Here } from './here'

let here: Here
const isOpen = ref(true)
const homeLooks = vi.fn()
const paths = () => stack.value.map(({ path }) => path)

const page = (setup: () => void) => defineComponent({ setup: () => { setup(); return () => h('p') } })
installRoutes([
  { path: '/pages/index/index', component: page(() => onReturn(homeLooks)) },
  { path: '/form', component: page(() => { here = useHere(() => isOpen.value) }) },
], page(() => {}))
relaunch('/pages/index/index')
createApp(PageStack).mount(document.body.appendChild(document.createElement('div')))

// The mock is cleared last, so that looks made on the way to the form don't count.
beforeEach(async () => {
  relaunch('/pages/index/index')
  await nextTick()
  jumpTo('/form')
  await nextTick()
  isOpen.value = true
  homeLooks.mockClear()
})

test('who is still on the page is moved and asked, one piece of work at a time', async () => {
  // Only the clock is faked: `run` compares `Date.now()` with its start, while timers and ticks go
  // on as usual.
  vi.useFakeTimers({ toFake: ['Date'] })
  const work = vi.fn(async () => { if (await here.confirm({ message: '确认吗？' })) here.jumpTo('/done') })
  const done = here.run(work)
  // No time has passed yet, so this passes for a double tap and stays silent; a second later the
  // same call brings the toast.
  void here.run(work)
  expect(shownToast.value).toBeUndefined()
  vi.advanceTimersByTime(1000)
  void here.run(work)
  expect(shownToast.value).toBe('正在处理，请稍候')
  vi.useRealTimers()
  expect([here.busy, shownDialog.value!.message]).toEqual([true, '确认吗？'])
  shownDialog.value!.answer(true)
  await done
  expect(work).toHaveBeenCalledOnce()
  expect([here.busy, paths()]).toEqual([false, ['/pages/index/index', '/form', '/done']])
})

test('who has left is neither moved nor asked, and finds the page they are on up to date', async () => {
  let answer!: () => void
  const done = here.run(async () => {
    await new Promise<void>(resolve => { answer = resolve })
    expect(await here.confirm({ message: '确认吗？' })).toBeUndefined()
    here.jumpTo('/done')
  })
  back()
  await nextTick()
  expect(homeLooks).toHaveBeenCalledTimes(1)
  answer()
  await done
  await nextTick()
  // The first look came from going back, the second from `run`, which ended off its page without
  // having moved.
  expect([paths(), shownDialog.value, homeLooks.mock.calls.length]).toEqual([['/pages/index/index'], undefined, 2])
})

test('a sheet counts as left when it is closed, though it may have been opened again while work went on', async () => {
  isOpen.value = false
  here.back()
  expect(paths()).toHaveLength(2)

  isOpen.value = true
  const done = here.run(async () => {
    await nextTick()
    here.back()
  })
  // The sheet's opening goes from 3 to 0 to 4 while the work remembers 3, so its `back` does
  // nothing. The watcher must be synchronous, or two changes in one tick would go unseen.
  isOpen.value = false
  isOpen.value = true
  await done
  expect(paths()).toHaveLength(2)
  here.back()
  expect(paths()).toHaveLength(1)
})

test('a question waits with its page while another one covers it, and ends with it', async () => {
  const answered = here.confirm({ message: '确认取消该订单吗？' })
  jumpTo('/goods')
  expect(shownDialog.value).toBeUndefined()
  back()
  expect(shownDialog.value).toBeDefined()
  // This takes the form off the stack, which answers its question with nothing.
  back()
  expect(await answered).toBeUndefined()
})
