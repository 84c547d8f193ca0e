/*
 * Checks that `readPageJson` brings loosely written designs into one shape, and that lists within
 * settings keep or drop empty items as their shape asks.
 */
import { expect, test } from 'vitest'
import { byPlace, hold } from '@/lib/shape'
import { readPageJson } from './format'

const read = (json: unknown) => readPageJson(JSON.stringify(json))

test('a page has its settings and its widgets, however the designer wrote them', () => {
  const { pageInfo, componentList } = read({
    pageInfo: { title: 199, bgType: '2', bgImg: null },
    componentList: [null, { id: 7, type: '15', children: [null, { id: '8', type: 2, values: { text: '199' } }] }, 'odd'],
  })
  expect(pageInfo).toMatchObject({ title: '199', bgType: 2, bgImg: '' })
  // The null and the 'odd' entries have no type, so they go, inside the container too.
  expect(componentList).toEqual([{ id: '7', type: 15, children: [{ id: '8', type: 2, values: { text: '199' }, children: [] }] }])
  expect(readPageJson('[')).toEqual(read({ componentList: 'none' }))
})

test('items that are known by their places keep them, and empty ones beside others go', () => {
  const [widget] = read({ componentList: [{ type: 5, values: { days: [null, 'b'], list: [null, '', { name: 7 }] } }] }).componentList
  const row = { name: '' }
  expect(hold({ days: byPlace(''), list: byPlace(row) }, widget!.values)).toEqual({ days: ['', 'b'], list: [row, row, { name: '7' }] })
  // The same lists without `byPlace`: 'b' moves from place 1 to 0, and of three rows one is left.
  expect(hold({ days: [''], list: [row] }, widget!.values)).toEqual({ days: ['b'], list: [{ name: '7' }] })
})
