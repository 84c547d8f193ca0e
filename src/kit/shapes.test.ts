/*
 * Stores values of other shapes, then imports the module afresh, because it reads storage while
 * loading.
 */
import { expect, test, vi } from 'vitest'
import { storage } from '@/platform/storage'

test.each([5, { a: 1 }, [1], 'text', [['a', 1.5], null]])('the app starts with stored shapes of another form: %j', async stored => {
  storage.set('pictureShapes', stored)
  vi.resetModules()
  await expect(import('./shapes')).resolves.toBeTruthy()
})
