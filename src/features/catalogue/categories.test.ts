/*
 * Tries the tabs of a category and the way from a link to its entry and tab, both on one small
 * tree. Tab numbers count the category itself when it has goods: under tea, 21 is tab 1, but under
 * cups 31 would be tab 0.
 */
import { expect, test } from 'vitest'
import { ALL_GOODS, findCategory, tabsOf } from './categories'

const none = { prodNum: 0, childList: [] }
const tea = { id: 2, name: '茶', prodNum: 9, childList: [{ id: 21, name: '绿茶' }, { id: 22, name: '红茶' }] }
const cups = { id: 3, name: '杯', prodNum: 0, childList: [{ id: 31, name: '茶杯' }] }
const categories = [ALL_GOODS, tea, cups]

test('a category with goods of its own stands before those below it', () => {
  expect([ALL_GOODS, tea, cups, { id: 4, name: '空', ...none }].map(category => tabsOf(category).map(({ id }) => id))).toEqual([[-1], [2, 21, 22], [31], []])
})

// An `id` below a category is itself the tab sought; when it names the category, `cid` is. If that
// finds nothing, the result has no tab, and the entry still stands.
test.each([
  ['one below a category', { id: '22' }, { entry: 1, tab: 2 }],
  ['a category and one below it', { id: '2', cid: '21' }, { entry: 1, tab: 1 }],
  ['a category whose tab was chosen before', { id: '3' }, { entry: 2 }],
  ['a category itself', { id: '2' }, { entry: 1 }],
  ['a category and one that is gone', { id: '2', cid: '99' }, { entry: 1 }],
  ['none that there is', { id: '99' }, undefined],
  ['nothing', {}, undefined],
])('a link to %s', (_, link, place) => {
  expect(findCategory(categories, link)).toEqual(place)
})
