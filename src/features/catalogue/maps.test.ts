/*
 * Checks the address built for a map app, and the toast shown when that app can't be opened.
 */
import { expect, test, vi } from 'vitest'
import { openApp } from '@/platform/openUrl'
import { shownToast } from '@/platform/toast'
import { mapApps, openMap } from './maps'

// Answering false is how `openApp` tells that the app is missing.
vi.mock('@/platform/openUrl', () => ({ openApp: vi.fn(async () => false), openUrl: vi.fn() }))

test('a store is shown by its name, whatever signs that has; a missing app is told of', async () => {
  const amap = mapApps.find(({ name }) => name === '高德地图')!
  await openMap(amap, { saleroomName: '茶&酒 #1', latitude: 30.2, longitude: 120.1 })
  // Parsing the address back proves the escaping: a bare `&` or `#` would cut the name short.
  const url = new URL(vi.mocked(openApp).mock.calls[0]![0])
  expect(Object.fromEntries(url.searchParams)).toMatchObject({ poiname: '茶&酒 #1', lat: '30.2', lon: '120.1', dev: '0' })
  expect(shownToast.value).toBe('本机未安装指定的地图应用')
})
