/*
 * Checks that `readLink` gives text and records back, parses JSON text, and treats a record
 * without content as no link.
 */
import { expect, test } from 'vitest'
import { readLink } from './readLink'

const page = { urlType: 2, definedUrl: '$router://pages/cart/cart' }
const coupon = { urlType: 1, pageSkipType: 0, callBackData: '[{"sendId":5}]' }

// The text '[]' still counts as empty, because `hold` reads it as a list of length 0.
test.each([
  ['a link’s text', '$router://pages/cart/cart', '$router://pages/cart/cart'],
  ['a page', page, page],
  ['a page as JSON text', JSON.stringify(page), page],
  ['a deed', coupon, coupon],
  ['a record with empty fields only', { urlType: '', definedUrl: '', callBackData: '[]' }, undefined],
  ['nothing', undefined, undefined],
])('reads %s', (_, sent, link) => {
  expect(readLink(sent)).toEqual(link)
})
