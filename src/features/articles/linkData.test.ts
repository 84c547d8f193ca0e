import { expect, it, vi } from 'vitest'
import { readLinkData } from './linkData'

it('reads a link as the editor wrote it, and takes anything else for an address', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const link = { urlType: 1, definedUrl: '$router://pages/goods/goods-detail?id=1&actId=' }
  expect(readLinkData(encodeURIComponent(JSON.stringify(link)))).toEqual(link)
  expect(readLinkData(JSON.stringify(link).replaceAll('"', '&quot;'))).toEqual(link)
  expect(readLinkData('/pages/index/index')).toBe('/pages/index/index')
  expect(readLinkData('https://shop.example/100%&amp;more')).toBe('https://shop.example/100%&more')
})
