/*
 * Checks which spellings of an id become equal and which stay apart.
 */
import { expect, test } from 'vitest'
import { Id, WrittenId } from './id'

// 007 and 1e5 stay texts because their numbers would be written differently; the nineteen digits
// exceed the safe integers.
test.each([
  [[7, '7', ' 7 '], 7],
  [[-1, '-1'], -1],
  [['1234567890123456789'], '1234567890123456789'],
  [['a12'], 'a12'],
  [['007'], '007'],
  [['1e5'], '1e5'],
  [['NaN'], 'NaN'],
  [[0, '0', '', null, undefined, {}, '..', '../orders/7'], 0],
])('%j name %j', (written, id) => {
  expect(written.map(Id)).toEqual(written.map(() => id))
})

test('what only goes back stays as it was written', () => {
  expect([7, '7', '1234567890123456789', 0, '', null, {}].map(WrittenId)).toEqual([7, '7', '1234567890123456789', undefined, undefined, undefined, undefined])
})
