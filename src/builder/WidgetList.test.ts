/*
 * Mounts `WidgetList` with a few tiny components registered under real widget types and looks at
 * the elements that come out. The registrations at the top hold for the tests below, and one test
 * adds its own. Each call of `draw` mounts an app of its own, so what one test draws doesn't reach
 * the next.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, shallowRef, toValue, type MaybeRef } from 'vue'
import { providePageContext, useSettings } from './context'
import { readPageJson, WIDGET_TYPE, type WidgetEntry } from './format'
import { installWidgets, type PageKind } from './registry'
import WidgetList from './WidgetList.vue'

const Text = { setup() {
  const { text } = useSettings({ text: 'nothing' })
  return () => h('p', text.trim())
} }
const Tabs = { render: () => h('nav') }
const Broken = { render() { throw new Error('odd') } }

/**
 * `toValue` is read within the render function, so a ref passed as `widgets` is tracked and a new
 * value draws the list again. The element never joins the document, hence the tests search in what
 * is returned.
 */
async function draw(widgets: MaybeRef<WidgetEntry[]>, kind: PageKind = 'tab') {
  const element = document.createElement('main')
  const app = createApp({
    setup() {
      providePageContext({ json: readPageJson(), kind, stickyTop: '0px' })
      return () => h(WidgetList, { widgets: toValue(widgets) })
    },
  })
  app.mount(element)
  await nextTick()
  return element
}

installWidgets({
  contentTitle: { component: Text },
  reservationForm: { component: Text, on: ['byId'] },
  elevatorTab: { component: Tabs, above: true },
  orderBar: { component: Broken },
})

const text = (id: string, values: object, type: number = WIDGET_TYPE.contentTitle): WidgetEntry => ({ id, type, values, children: [] })

test('a widget that cannot be drawn leaves its place empty and the others alone', async () => {
  vi.spyOn(console, 'info').mockReturnValueOnce()
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  // Two of the four entries draw nothing: type 11 throws as it renders, and 999 has no component
  // here. Together they may log one error.
  const page = await draw([text('1', { text: 'one' }), text('2', {}, WIDGET_TYPE.orderBar), text('3', { text: 'three' }), text('4', {}, 999)])
  expect([...page.querySelectorAll('p')].map(p => p.textContent)).toEqual(['one', 'three'])
  expect(error).toHaveBeenCalledTimes(1)
  error.mockRestore()
})

test('a widget that the merchant has changed is set up anew, the others stay as they are', async () => {
  const setUp = vi.fn()
  installWidgets({ blank: { component: { setup() {
    setUp(useSettings({ goods: 0 }))
    return () => h('p')
  } } } })
  // Both entries are new objects at each call. Widget 1 must therefore be known again by its equal
  // settings, while widget 2 goes from 1 to 2.
  const page = (goods: number) => [text('1', { goods: 1 }, WIDGET_TYPE.blank), text('2', { goods }, WIDGET_TYPE.blank)]
  const widgets = shallowRef(page(1))
  await draw(widgets)
  // Forgets the two set-ups of the first drawing, so that only those caused by the change count.
  setUp.mockClear()
  widgets.value = page(2)
  await nextTick()
  expect(setUp.mock.calls).toEqual([[{ goods: 2 }]])
})

test('some widgets show on some kinds of pages only', async () => {
  const form = text('1', { text: 'form' }, WIDGET_TYPE.reservationForm)
  expect((await draw([form])).textContent).toBe('')
  expect((await draw([form], 'byId')).textContent).toBe('form')
})

test('a bar of anchors stands above all, once, and finds widgets by their id', async () => {
  const bar = (id: string) => text(id, {}, WIDGET_TYPE.elevatorTab)
  // The bars are listed after the text, yet the one that is drawn must come before it.
  const page = await draw([text('w-1_2%3x456789k', { text: 'one' }), bar('2'), bar('3')])
  expect(page.querySelectorAll('nav')).toHaveLength(1)
  // Without `-` and `%` the id is `w1_23x456789k`, and its first ten characters make
  // `uidw1_23x4567`.
  expect(page.querySelector('nav')!.compareDocumentPosition(page.querySelector('#uidw1_23x4567')!)).toBe(Node.DOCUMENT_POSITION_FOLLOWING)
})
