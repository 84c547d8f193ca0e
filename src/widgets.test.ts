/*
 * Checks that a widget's link still belongs to its item when the page designer left empty items
 * before it. Each case is written as page JSON, read by `readPageJson` and drawn by `WidgetList`;
 * then its last tappable element is clicked, and the mocked `jumpTo` tells where that led.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h } from 'vue'
import { providePageContext } from './builder/context'
import { readPageJson, WIDGET_TYPE, type LinkTables, type WidgetName } from './builder/format'
import { installWidgets } from './builder/registry'
import WidgetList from './builder/WidgetList.vue'
import { jumpTo } from './navigation'
import { widgets } from './widgets'

vi.mock('./navigation', async importActual => ({ ...await importActual<object>(), jumpTo: vi.fn() }))
// Logins are passed over, and requests never settle, so what is drawn comes from the page JSON
// alone.
vi.mock('./gateway', async importActual => ({ ...await importActual<object>(), guardLogin: (action: () => unknown) => action(), request: () => new Promise(() => {}) }))

installWidgets(widgets)

/** Draws a widget as the page designer may have written it, and finds what the shopper can tap. */
async function draw(name: WidgetName, values: object, links: LinkTables) {
  // The id 7 ties the widget to its links: the tables in `links` are keyed by it.
  const json = readPageJson(JSON.stringify({ componentList: [{ id: 7, type: String(WIDGET_TYPE[name]), values }], ...links }))
  const place = document.createElement('main')
  createApp({
    setup() {
      providePageContext({ json, kind: 'tab', stickyTop: '0px' })
      return () => h(WidgetList, { widgets: json.componentList, leads: true })
    },
  }).mount(place)
  return vi.waitFor(() => {
    const taps = place.querySelectorAll<HTMLElement>('button:not([aria-hidden="true"], [aria-hidden="true"] *), h2')
    expect(taps).not.toHaveLength(0)
    return [...taps]
  }, 30_000)
}

/**
 * Three kinds of emptiness, which put the filled item at index 3.
 */
const EMPTY = [null, '', {}]
const picture = { imgUrl: 'tea.png', linkInfo: { title: 8, linkValue: { tempOemId: '0' } } }
const link = { urlType: '3', pageSkipType: null, definedUrl: 12 }
/**
 * The link stands at index 3, too. Were the empty items dropped before links are matched, the
 * picture would move to index 0 and find `null`.
 */
const last = { 7: { oemPictureNavDetails: JSON.stringify([null, null, null, link]) } }

test.each<[WidgetName, object, LinkTables]>([
  ['banner', { list: [...EMPTY, picture] }, { rotationChart: last }],
  ['banner', { styleMode: '2', list: [...EMPTY, picture] }, { rotationChart: last }],
  ['banner', { styleMode: '3', list: [...EMPTY, picture] }, { rotationChart: last }],
  ['imageNav', { mode: { mode: '2', links: [...EMPTY, picture] } }, { picNav: last }],
  ['imageNav', { mode: { mode: '8', links: [...EMPTY, picture] } }, { picNav: last }],
  ['imageNav', { mode: { mode: '9', links: [...EMPTY, { ...picture, areaList: [{ topPer: '0.5' }] }] } }, { multiUrlPosition: { 7: [{}, {}, {}, { urls: [link] }] } }],
  ['typeNav', { typeLinks: [...EMPTY, picture] }, { cateNav: last }],
  ['menu', { menuList: [...EMPTY, { type: '-1', name: 8, show: '1' }] }, { menuNav: last }],
  ['contentTitle', { type: '1', text: 8, link: '' }, { titleTxt: { 7: { oemPictureNavDetails: [link] } } }],
])('what stands behind empty items leads where the merchant wants it: %s %j', async (name, values, links) => {
  // The mock is shared by all cases, and calls of an earlier one would break the count of exactly
  // one.
  vi.mocked(jumpTo).mockClear()
  const taps = await draw(name, values, links)
  taps.at(-1)!.click()
  await vi.waitFor(() => expect(jumpTo).toHaveBeenCalledExactlyOnceWith('/pages/decorate/basic?id=12'), 30_000)
})
