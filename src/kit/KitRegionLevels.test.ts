/*
 * Mounts the chooser with a stubbed `load` and watches what it emits. The first test reopens a
 * stored choice whose last region no longer exists, the second closes the chooser while an answer
 * is outstanding.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import type { Id } from '@/lib/id'
import KitRegionLevels, { type Region } from './KitRegionLevels.vue'

const [province, city, gone] = [{ id: 1, name: '浙江省' }, { id: 11, name: '宁波市' }, { id: 111, name: '镇海县' }]
/**
 * Id 0 asks for the provinces. Nothing is listed under 11, so 111 can't be found again.
 */
const BELOW: Record<number, object[]> = { 0: [province], 1: [{ id: 12, name: '杭州市' }, city] }

test('what an earlier choice has lost doesn’t end the choice; a region with nothing below it does', async () => {
  const place = document.createElement('div')
  const [choose, close] = [vi.fn(), vi.fn()]
  createApp(KitRegionLevels, {
    'isShow': true, 'modelValue': [province, city, gone], 'load': async (id: number) => BELOW[id],
    'onUpdate:modelValue': choose, 'onUpdate:isShow': close,
  }).mount(place)
  const marked = () => place.querySelector<HTMLElement>('.regions [aria-pressed=true]')
  await vi.waitFor(() => expect(marked()?.textContent).toContain('宁波市'))
  // Restoring the old choice must neither emit a value nor close the chooser.
  expect([choose, close].flatMap(({ mock }) => mock.calls)).toEqual([])

  marked()!.click()
  await vi.waitFor(() => expect(close).toHaveBeenCalledWith(false))
  expect(choose).toHaveBeenCalledWith([province, city])
})

test('an answer that comes after the chooser was closed chooses nothing', async () => {
  const place = document.createElement('div')
  const choose = vi.fn()
  let answer!: (found: Region[]) => void
  const isShow = ref(true)
  createApp(() => h(KitRegionLevels, {
    'isShow': isShow.value,
    'load': (id: Id) => new Promise<Region[]>(resolve => id ? answer = resolve : resolve([province])),
    'onUpdate:modelValue': choose,
  })).mount(place)
  // Until the provinces are drawn there is no button, so the click throws and `waitFor` tries
  // again.
  await vi.waitFor(() => place.querySelector<HTMLElement>('.regions button')!.click())
  isShow.value = false
  await nextTick()
  // Were the chooser still open, an empty answer would make the province the final choice.
  answer([])
  await new Promise(resolve => setTimeout(resolve))
  expect(choose).not.toHaveBeenCalled()
})
