/*
 * Runs `findLink` over one page whose tables hold links as lists, as JSON text and as bare
 * addresses. Each case pairs a widget type and a tap with the link expected, so together they
 * cover how type, `index`, `areaIndex` and `linkId` choose the table.
 */
import { expect, test } from 'vitest'
import { Link } from '@/lib/link'
import { readPageJson, WIDGET_TYPE, type LinkTables } from '../format'
import { findLink } from './findLink'

const [a, b, c] = [{ definedUrl: 'a' }, { definedUrl: 'b' }, { definedUrl: 'c' }]
const page: LinkTables = {
  titleTxt: { w: { oemPictureNavDetails: JSON.stringify([a, b, c]) } },
  rotationChart: { w: { oemPictureNavDetails: [a, b] } },
  picNav: { w: { oemPictureNavDetails: 'no JSON' } },
  multiUrlPosition: { w: [{ urls: [a] }, { urls: ['a', b, JSON.stringify(c)] }] },
  appointForm: { w: { formItem: JSON.stringify({ linkInfo: b }) } },
  appointForm2: { second: { formItem: { linkInfo: c } } },
  linkComponent: { w: { w: a, button: b } },
}

// An `areaIndex` outranks the type's own list, so `imageNav` finds b although its `picNav` text is
// broken. `pageTab` sets the area to 0 itself: an empty tap reads `urls[0]` of entry 0, which is
// a.
test.each([
  ['an item without a place is the first', 'contentTitle', {}, a],
  ['lists saved as text', 'contentTitle', { index: 2 }, c],
  ['lists saved as such', 'banner', { index: 1 }, b],
  ['a place past the end', 'banner', { index: 7 }, undefined],
  ['a broken list', 'imageNav', {}, undefined],
  ['a missing table', 'menu', {}, undefined],
  ['areas within a banner, saved as text', 'banner', { index: 1, areaIndex: 2 }, c],
  ['areas within an image', 'imageNav', { index: 1, areaIndex: 1 }, b],
  ['areas whose link is an address alone', 'imageNav', { index: 1, areaIndex: 0 }, a],
  ['the more link of page tabs', 'pageTab', {}, a],
  ['a form', 'reservationForm', {}, b],
  ['links by key', 'floatIcon', { linkId: 'button' }, b],
  ['a widget without links', 'blank', {}, undefined],
] as const)('finds the link: %s', (_, name, tap, link) => {
  // The expected side goes through `Link` too, so the bare address 'a' must equal the record `{
  // definedUrl: 'a' }`.
  expect(findLink(page, { id: 'w', type: WIDGET_TYPE[name] }, tap)).toEqual(Link(link))
})

test('the second kind of form has its link in a table of its own', () => {
  expect(findLink(page, { id: 'second', type: WIDGET_TYPE.reservationForm2 }, {})).toEqual(Link(c))
})

test.each([
  ['a list', [null, b]],
  ['text', JSON.stringify([null, b])],
])('an item that leads nowhere keeps its place among links saved as %s', (_, oemPictureNavDetails) => {
  // Dropping the null while reading would move b from place 1 to 0, and taps would open the wrong
  // link.
  const saved = readPageJson(JSON.stringify({ rotationChart: { w: { oemPictureNavDetails } } }))
  expect([0, 1].map(index => findLink(saved, { id: 'w', type: WIDGET_TYPE.banner }, { index }))).toEqual([undefined, Link(b)])
})
