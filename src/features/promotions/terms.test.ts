/*
 * Checks the wording of thresholds and gains, from the raw record through `hold` to the finished
 * texts. Codes come as numbers or texts, and a gift level whose id no gift bears, like 8 here,
 * yields no text.
 */
import { expect, it } from 'vitest'
import { hold } from '@/lib/shape'
import { handleDiscount, terms, termTexts } from './terms'

const levels = (...list: object[]) => JSON.stringify(list)

it.each([
  [{ actType: 11, disType: '1', timeType: '2', termJson: levels({ id: 1, term: 10000, dis: 1000 }) }, ['每满100元减10元']],
  [{ actType: 11, disType: 2, timeType: 1, termJson: levels({ id: 1, term: 2, dis: 550 }, { id: 2, term: 3, dis: '999' }) }, ['满2件减5.5元', '满3件减9.99元']],
  [{ actType: 11, disType: '4', termJson: levels({ id: 1, term: 3, dis: 0.2 }) }, ['满3件打8折']],
  [{ actType: 11, disType: '3', termJson: levels({ id: 1, term: 9900, dis: 0.15 }) }, ['满99元打8.5折']],
  [{ actType: 12, disType: '2', termJson: levels({ id: 7, term: 2 }, { id: 8, term: 5 }), prodList: levels({ id: 7, prodName: '茶巾' }) }, ['满2件送茶巾']],
  [{ actType: 11, disType: '1', termJson: 'not JSON' }, []],
  [{ actType: 15 }, []],
])('words the terms of %j', (activity, texts) => {
  // `terms` has no `actType`, yet the wording depends on it, so it is added by hand.
  expect(termTexts({ ...hold(terms, activity), actType: activity.actType })).toEqual(texts)
})

// 0.15 leaves 0.85, times ten 8.5; above 1 the number stays as it is.
it('reads discounts as what is left of the price', () => {
  expect([0.2, 0.15, 0.1, 0, 1, 8.5].map(handleDiscount)).toEqual(['8', '8.5', '9', '10', '0', '8.5'])
})
