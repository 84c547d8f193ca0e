/*
 * Feeds `Link` the forms that a link may come in, and one that it has already read.
 */
import { expect, test } from 'vitest'
import { Link } from './link'

const address = { urlType: 0, pageSkipType: 1, definedUrl: '$router://pages/cart/cart', callBackData: [] }
const coupon = { urlType: 1, pageSkipType: 0, callBackData: '[{"sendId":5}]' }

// A `pageSkipType` of null comes out as 1, while the empty text becomes 0 through `Number`. The
// record with empty fields is none: it has no address and no list entry, and 1 isn't above 1.
test.each([
  ['an address', address.definedUrl, address],
  ['a record', { urlType: '2', pageSkipType: null, definedUrl: address.definedUrl }, { ...address, urlType: 2 }],
  ['its JSON text', JSON.stringify(coupon), { ...coupon, definedUrl: '', callBackData: [{ id: 0, sendId: 5, isOpen: 0 }] }],
  ['what it has read before', address, address],
  ['a record with empty fields only', { urlType: '', definedUrl: '', callBackData: '[]' }, undefined],
  ['nothing', undefined, undefined],
  ['a coupon without a word for what it does', { ...coupon, pageSkipType: '' }, { ...coupon, definedUrl: '', callBackData: [{ id: 0, sendId: 5, isOpen: 0 }] }],
  ['a screen of an older app', '{"classIos":"WalletViewController"}', { ...address, definedUrl: '{"classIos":"WalletViewController"}' }],
])('reads %s', (_, sent, link) => {
  expect(Link(sent)).toEqual(link)
})
