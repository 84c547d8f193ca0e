/*
 * Runs the store against a `localStorage` that throws when touched, then against one that refuses
 * writes. The store looks for its disk once, as its module loads, so each test replaces the global
 * first, resets the modules and only then imports.
 */
import { expect, test, vi } from 'vitest'

test('a browser that keeps the app from its store only forgets at the end', async () => {
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, get() { throw new DOMException('', 'SecurityError') } })
  vi.resetModules()
  const { storage } = await import('./storage')
  storage.set('token', 'a')
  expect(storage.get('token')).toBe('a')
  storage.clear()
  expect(storage.get('token')).toBeUndefined()
})

test('what a full phone can’t write leaves nothing older behind', async () => {
  const disk = new Map([['order', '"tea"']])
  Object.defineProperty(globalThis, 'localStorage', { configurable: true, value: {
    getItem: (key: string) => disk.get(key), removeItem: (key: string) => disk.delete(key), setItem() { throw new DOMException('', 'QuotaExceededError') },
  } })
  vi.resetModules()
  const { storage } = await import('./storage')
  storage.set('order', 'millet')
  // The refused write removes the old entry, so `disk.size` falls from 1 to 0.
  expect([storage.get('order'), disk.size]).toEqual(['millet', 0])
})
