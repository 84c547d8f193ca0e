/*
 * Checks how `mergePage` folds arriving pages into the list held so far. The table feeds it page
 * numbers one by one, in order, twice or late, and compares the rows and the next page to ask for;
 * the last test follows what is known of the whole list across three calls.
 */
import { expect, test } from 'vitest'
import { mergePage, type Page } from './pages'

test.each<[string, first: number, arrived: number[], list: number[], next: number]>([
  ['pages add up', 1, [1, 2, 3], [1, 2, 3], 4],
  ['the first page starts anew', 1, [1, 2, 3, 1], [1], 2],
  ['a page comes twice', 1, [1, 2, 2], [1, 2], 3],
  ['a page comes late', 1, [1, 2, 3, 2], [1, 2, 3], 4],
  ['a list opens on a later page', 1, [3], [3], 4],
  ['pages are counted from 0', 0, [0, 1, 2], [0, 1, 2], 3],
  ['the first page is 0 and comes again', 0, [0, 1, 0], [0], 1],
])('%s', (_, first, arrived, list, next) => {
  // A page's only row is its own number, so the list shows which pages were kept: after 1, 2, 3 a
  // late 2 leaves [1, 2, 3], and 4 is next.
  const held = arrived.reduce<ReturnType<typeof page> | undefined>((held, number) => mergePage(page(number), held, number, first), undefined)
  expect(held!.list).toEqual(list)
  expect(held!.page + 1).toBe(next)
})

const page = (page: number) => ({ list: [page], page, totalSize: 9 })

test('the whole list is told of by its first page, and is complete when nothing more comes', () => {
  const first = mergePage<Partial<Page<string>> & { extData?: object }>({ list: ['a'], totalSize: '3', extData: { title: '春茶' } }, undefined, 1, 1)
  expect(first).toMatchObject({ page: 1, isComplete: false })
  const second = mergePage({ list: ['b'], totalSize: 3, extData: {} }, first, 2, 1)
  expect(second).toMatchObject({ extData: { title: '春茶' }, isComplete: false })
  expect(mergePage({ list: [], totalSize: 3 }, second, 3, 1)).toMatchObject({ list: ['a', 'b'], isComplete: true })
})
