/*
 * Feeds raw answers through readActivity and checks what the page makes of them: kind, rule lines,
 * gift levels and share title.
 */
import { expect, it } from 'vitest'
import { giftLevels, kindOf, readActivity, rulesOf, shareTitleOf } from './detail'

const activity = (fields: object) => readActivity({ id: 1, name: '年货节', actType: 11, ...fields })
/**
 * The higher level stands first, so the expected order also proves the sorting by term. Amounts
 * are cents: 300 and 20 read as 3元 and 0.2元.
 */
const levels = JSON.stringify([{ id: 2, term: 500, dis: 50 }, { id: 1, term: 300, dis: 20, giveNum: 5, nowNum: 5 }])

// Both gifts carry id 1 and so belong to the level of 300; that of 500 ends after 赠. Broken JSON
// gives no rules instead of throwing.
it.each([
  [{ disType: '1', timeType: '1', termJson: levels }, 'terms', ['满3元减0.2元', '满5元减0.5元']],
  [{ disType: '1', timeType: '2', termJson: levels }, 'terms', ['每满3元减0.2元', '每满5元减0.5元']],
  [{ actType: 12, disType: '1', termJson: levels, prodList: JSON.stringify([{ id: 1, prodName: '保温杯' }, { id: 1, prodName: '茶巾' }]) }, 'gifts', ['满3元赠保温杯，茶巾', '满5元赠']],
  [{ actType: 18, totalAmount: 990, pieceQuantity: 3 }, 'package', ['活动商品范围内，任选3件仅需9.9元。']],
  [{ actType: '11', name: '', act11Vo: { disType: 1, timeType: 1, termJson: levels } }, 'terms', ['满3元减0.2元', '满5元减0.5元']],
  [{ actType: 20 }, undefined, []],
  [{ disType: '1', termJson: 'broken' }, 'terms', []],
])('%j is of the kind %s', (fields, kind, rules) => {
  expect(kindOf(activity(fields))).toBe(kind)
  expect(rulesOf(activity(fields))).toEqual(rules)
})

it('says which gifts are gone', () => {
  // With disType "2" the same 300 counts pieces, and 5 of 5 given means gone.
  expect(giftLevels(activity({ actType: 12, disType: '2', termJson: levels })).map(({ reach, isGone }) => [reach, isGone]))
    .toEqual([['满300件', true], ['满500件', false]])
})

it('a package is shared with its offer, unless the merchant has words of their own', () => {
  const offer = { actType: 18, totalAmount: 990, pieceQuantity: 3 }
  expect(shareTitleOf(activity(offer))).toBe('9.9元任选3件活动进行中。。。')
  expect(shareTitleOf(activity({ ...offer, shareTitle: '一起挑' }))).toBe('一起挑')
})
