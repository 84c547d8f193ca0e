/*
 * Presses the increase button on a text value, which must be counted up as a number and not joined
 * to "21".
 */
import { expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import KitStepper from './KitStepper.vue'

test('one more than the text "2" is 3', () => {
  const place = document.createElement('div')
  const change = vi.fn()
  createApp(KitStepper, { 'modelValue': '2', 'onUpdate:modelValue': change }).mount(place)
  place.querySelector<HTMLElement>('[aria-label=增加]')!.click()
  expect(change).toHaveBeenCalledExactlyOnceWith(3)
})
