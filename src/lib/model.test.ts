/*
 * Checks that a server's record takes on the kinds of its defaults: '390.9' is cut to 390, not
 * rounded.
 */
import { expect, test } from 'vitest'
import { fromServer } from './model'

test('fromServer keeps the kind of each field', () => {
  const defaults = { cents: 0, count: 1, id: '', tags: ['a'], note: null as string | null }
  const answer = { cents: '390.9', count: 'abc', id: 12, note: '送礼', other: 1 }
  expect(fromServer(defaults, answer)).toEqual({ cents: 390, count: 1, id: '12', tags: ['a'], note: '送礼' })
})
