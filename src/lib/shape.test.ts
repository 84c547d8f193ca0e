/*
 * Checks what a shape makes of loosely written answers, and which types it gives. `hold` fills in
 * defaults where nothing usable came, while `readAs` gives undefined for a value that doesn't fit
 * as a whole.
 */
import { expect, expectTypeOf, test } from 'vitest'
import { asIs, byName, hold, maybe, readAs, type Held } from './shape'

const row = {
  num: 0,
  name: '',
  isNew: true,
  price: Number,
  code: String,
  kind: 1 as 1 | 2,
  tags: [''],
  seller: { name: '' },
  gift: maybe({ num: 1 }),
  counts: byName(0),
  ticket: asIs,
}
interface Row extends Held<typeof row> {}
/**
 * Fields without a default, such as `price` and `gift`, are absent here, and `tags` is empty
 * because [''] only describes its rows.
 */
const EMPTY = { num: 0, name: '', isNew: true, kind: 1, tags: [], seller: { name: '' }, counts: {} }

test.each([
  ['numbers and texts, whichever way they were written', { num: '7', name: 7, isNew: '0', price: '12.5', code: 0, kind: '2' }, { num: 7, name: '7', isNew: false, price: 12.5, code: '0', kind: 2 }],
  ['nothing for what was left out or is null', { num: null, price: null, tags: null, seller: null, gift: null, counts: null }, {}],
  ['nothing for what says something else', { num: '1.2万', name: {}, isNew: '', price: ' ', tags: 'a', seller: [], gift: 3, counts: 'b' }, {}],
  ['lists and records written as JSON texts', { tags: '["a",null,3]', seller: '{"name":"山野"}', gift: '{}', counts: '{"a":"4","b":"c"}' }, { tags: ['a', '3'], seller: { name: '山野' }, gift: { num: 1 }, counts: { a: 4 } }],
  ['what isn\'t looked into as it came, and nothing that the shape doesn\'t name', { ticket: { a: null }, more: 1 }, { ticket: { a: null } }],
])('reads %s', (_, answer, held) => {
  // Each case names just what differs from the defaults. For example, '1.2万' is no number, so
  // `num` stays 0, and in `counts` the unreadable 'c' is dropped while '4' becomes 4.
  expect(hold([row], [answer])).toEqual([{ ...EMPTY, ...held }])
})

test('what was stored in another form isn\'t there', () => {
  expect([readAs([0], '{"a":1}'), readAs(row, 'x'), readAs({ a: 0 }, undefined)]).toEqual([undefined, undefined, undefined])
})

// These expectations are checked by the type checker; running them proves nothing.
test('the types are those of the shape', () => {
  expectTypeOf<Row['price']>().toEqualTypeOf<number | undefined>()
  expectTypeOf<Row>().toMatchObjectType<{ num: number, name: string, isNew: boolean, kind: 1 | 2, tags: string[], seller: { name: string }, counts: Record<string, number> }>()
  expectTypeOf<{ num: 1, name: '', isNew: true, kind: 2, tags: [], seller: { name: '' }, counts: Record<string, number> }>().toExtend<Row>()
})
