/*
 * Checks that a hand-off reads the tab's own copy before the common one.
 */
import { expect, test } from 'vitest'
import { storage } from '@/platform/storage'
import { handOff } from './handOff'

test('each tab of a browser has its own thing in hand; one that has lost it finds the last', () => {
  const wanted = handOff('wanted', '')
  wanted.give('tea')
  // Another tab writes where both can read.
  storage.set('wanted', 'millet')
  expect(wanted.read()).toBe('tea')
  // Empties only the tab's copy, so the other tab's 'millet' turns up.
  sessionStorage.clear()
  expect(wanted.read()).toBe('millet')
  wanted.give('tea')
  expect([wanted.take(), wanted.read()]).toEqual(['tea', undefined])
})
