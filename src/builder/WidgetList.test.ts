import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, shallowRef, toValue, type MaybeRef } from 'vue'
import { providePageContext } from './context'
import { WIDGET_TYPE, type WidgetEntry } from './format'
import { installWidgets, type PageKind } from './registry'
import WidgetList from './WidgetList.vue'

const Text = { props: ['id', 'values'], render: (self: { values: { text: string } }) => h('p', self.values.text.trim()) }
const Tabs = { props: ['id', 'values'], render: () => h('nav') }

async function draw(widgets: MaybeRef<WidgetEntry[]>, kind: PageKind = 'tab') {
  const element = document.createElement('main')
  const app = createApp({
    setup() {
      providePageContext({ json: {}, kind, stickyTop: '0px' })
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
})

const text = (id: string, values: object, type: number = WIDGET_TYPE.contentTitle) => ({ id, type, values }) as WidgetEntry

test('a widget that cannot be drawn leaves its place empty and the others alone', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  const page = await draw([text('1', { text: 'one' }), text('2', {}), text('3', { text: 'three' }), text('4', {}, 999)])
  expect([...page.querySelectorAll('p')].map(p => p.textContent)).toEqual(['one', 'three'])
  expect(error).toHaveBeenCalledTimes(1)
  error.mockRestore()
})

test('a widget that the merchant has changed is set up anew, the others stay as they are', async () => {
  const setUp = vi.fn()
  installWidgets({ blank: { component: { props: ['id', 'values'], setup({ values }: { values?: object }) {
    setUp(values)
    return () => h('p')
  } } } })
  const page = (goods: number) => [{ id: '1', type: WIDGET_TYPE.blank, values: { goods: 1 } }, { id: '2', type: WIDGET_TYPE.blank, values: { goods } }]
  const widgets = shallowRef(page(1))
  await draw(widgets)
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
  const page = await draw([text('w-1_2%3x456789k', { text: 'one' }), bar('2'), bar('3')])
  expect(page.querySelectorAll('nav')).toHaveLength(1)
  expect(page.querySelector('nav')!.compareDocumentPosition(page.querySelector('#uidw1_23x4567')!)).toBe(Node.DOCUMENT_POSITION_FOLLOWING)
})
