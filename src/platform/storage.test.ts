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
