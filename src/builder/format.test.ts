import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import { readPageJson } from './format'

const read = (json: unknown) => readPageJson(JSON.stringify(json))

test('a page has its settings and its widgets, however the designer wrote them', () => {
  const { pageInfo, componentList } = read({
    pageInfo: { title: 199, bgType: '2', bgImg: null },
    componentList: [null, { id: 7, type: '15', children: [null, { id: '8', type: 2, values: { text: '199' } }] }, 'odd'],
  })
  expect(pageInfo).toMatchObject({ title: '199', bgType: 2, bgImg: '' })
  expect(componentList).toEqual([{ id: '7', type: 15, children: [{ id: '8', type: 2, values: { text: '199' }, children: [] }] }])
  expect(readPageJson('[')).toEqual(read({ componentList: 'none' }))
})

test('items of a widget keep their places, also beside empty ones', () => {
  const [widget] = read({ componentList: [{ type: 5, values: { list: [null, { name: 7 }], days: [null, 'b'], ids: [null, '3'] } }] }).componentList
  expect(hold({ list: [{ name: '' }], days: [''], ids: [Number] }, widget!.values)).toEqual({ list: [{ name: '' }, { name: '7' }], days: ['', 'b'], ids: [3] })
})
