/*
 * Checks that `readLinkData` gets the same link fields from percent-encoded JSON, entity-escaped
 * JSON and a bare address.
 */
import { expect, test } from 'vitest'
import { readLinkData } from './linkData'

const link = { urlType: 1, definedUrl: '$router://pages/goods/goods-detail?id=1&actId=' }

// The `%` in the last address starts no valid escape, yet it has to survive while `&amp;` becomes
// `&`.
test.each([
  [encodeURIComponent(JSON.stringify(link)), link],
  [JSON.stringify(link).replaceAll('"', '&quot;'), link],
  ['/pages/index/index', { definedUrl: '/pages/index/index' }],
  ['https://shop.example/100%&amp;more', { definedUrl: 'https://shop.example/100%&more' }],
])('reads %s as the editor wrote it', (written, read) => {
  expect(readLinkData(written)).toMatchObject(read)
})
