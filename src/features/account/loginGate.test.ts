/*
 * Follows the login question through requests, page changes and closing. One gate serves all
 * tests, and each starts on '/goods' with the question just asked.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { logIn } from '@/gateway'
import { appEvents } from '@/lib/events'
import { back, installRoutes, push, relaunch, stack } from '@/navigation'
import { useLoginGate } from './loginGate'

vi.useFakeTimers()
const { shown, close } = useLoginGate()

beforeEach(() => {
  installRoutes([{ path: '/pages/index/index' }, { path: '/goods' }, { path: '/orders', personal: true }], { render: () => null })
  relaunch('/pages/index/index')
  push('/goods')
  // Outlasts the quiet second, since the gate remembers its last request from one test to the
  // next.
  vi.advanceTimersByTime(2000)
  appEvents.emit('toLogin')
})

it('asks again only after a quiet second', () => {
  expect(shown.value).toBe(true)
  close()
  expect(stack.value).toHaveLength(2)
  // Every request starts the second anew: the one after 700 ms comes a full 1000 ms after the
  // question, yet only 700 after its forerunner, and stays unanswered.
  for (const [wait, expected] of [[300, false], [700, false], [1100, true]] as const) {
    vi.advanceTimersByTime(wait)
    appEvents.emit('toLogin')
    expect(shown.value).toBe(expected)
  }
})

it('waits on its page while the shopper is at the login, and ends with it', () => {
  push('/pages/login/login')
  vi.advanceTimersByTime(2000)
  appEvents.emit('toLogin')
  expect(shown.value).toBe(false)
  back()
  expect(shown.value).toBe(true)
  void logIn({ token: 't', merchantId: '7' })
  appEvents.emit('shopperChanged')
  expect(shown.value).toBe(false)
})

it('leaves a page that is nothing without a login', () => {
  push('/orders')
  vi.advanceTimersByTime(2000)
  appEvents.emit('toLogin')
  close()
  expect(stack.value.map(page => page.path)).toEqual(['/pages/index/index'])
})
