/*
 * Runs the activity readers and the wording of hints on small hand-made records. The activities
 * below are built once with `readType` and shared by the tests, which only read them; each case
 * adds the progress that the gateway would report. From the two come the hint, the reason against
 * a package price and the earned gift. The last test goes through `readActivity` instead, with
 * whole records.
 */
import { expect, it } from 'vitest'
import { readActivity, readType } from './activity'
import { earnedGift, hintOf, packageProblem, type ActivityProgress } from './hints'

const json = (...list: object[]) => JSON.stringify(list)
/**
 * A `termValue` of 0 means that nothing is known to be missing: an unmet level then names its full
 * term, and a met one says nothing about the next.
 */
const progress = (fields: Partial<ActivityProgress>): ActivityProgress =>
  ({ fulfilled: 0, discount: 0, termValue: 0, giftNum: 1, levelId: 0, internalDiscountLimit: 0, overflowAmount: 0, goodsCount: 0, goodsPrice: 0, ...fields })

/**
 * The higher level is listed first, yet the hints start at 100 yuan and go on to 200, so
 * `readType` has to bring the levels into rising order.
 */
const reduction = readType(11, { disType: '1', termJson: json({ id: 2, term: 20000, dis: 3000 }, { id: 1, term: 10000, dis: 1000 }) })
/**
 * Repeats with every 2 pieces: 5 pieces make floor(5 / 2) = 2 rounds, so 4 pieces have earned 2 ×
 * 500 cents, and 3 × 2 − 5 = 1 more piece brings 1500.
 */
const everyTwo = readType(11, { disType: 2, timeType: 2, term: 2, dis: 500 })
/**
 * `dis` is the part taken off, so 0.1 reads as 9折. What has been saved so far can't be told from
 * it and comes from `progress.discount`.
 */
const discount = readType(11, { disType: '4', termJson: json({ id: 1, term: 2, dis: 0.1 }, { id: 2, term: 3, dis: 0.2 }) })
/**
 * Level and gift belong together by their id. Level 11 has 10 to give and 4 given, which leaves
 * the 6 expected as stock below, not the 99 of the goods.
 */
const gifts = readType(12, {
  disType: '1', termJson: json({ id: 11, term: 9900, giveNum: 10, nowNum: 4 }, { id: 12, term: 19900 }),
  prodList: json({ id: 11, prodName: '保温杯', num: 2, skuId: 5, stock: 99 }, { id: 12, prodName: '雨伞', num: 1 }),
})
const internal = readType(13, { disType: '1', term: 10000, dis: 0.2 })
const parcel = readType(18, { pieceQuantity: 3, totalAmount: 9900, isCoupon: 1 })

it.each([
  [reduction, undefined, '再买100元可减10元'],
  [reduction, { termValue: 4000 }, '再买40元可减10元'],
  [reduction, { fulfilled: 1, levelId: 1, termValue: 5000 }, '已满100元减10元/再买50元可减30元'],
  [reduction, { fulfilled: 1, levelId: 1 }, '已满100元减10元'],
  [reduction, { fulfilled: 1, levelId: 2, termValue: 100 }, '已满200元减30元'],
  [reduction, { fulfilled: 1, levelId: 9 }, ''],
  [everyTwo, { fulfilled: 1, goodsCount: 5 }, '已满4件减10元/再买1件可减15元'],
  [everyTwo, { fulfilled: 1, goodsCount: 4 }, '已满4件减10元/再买2件可减15元'],
  [everyTwo, { fulfilled: 1, goodsCount: 1 }, '再买1件可减5元'],
  [discount, undefined, '再买2件可打9折'],
  [discount, { fulfilled: 1, levelId: 1, discount: 1500, termValue: 1 }, '已满2件减15元/再买1件可打8折'],
  [gifts, undefined, '再买99元可获赠保温杯'],
  [gifts, { fulfilled: 1, levelId: 11, termValue: 10000 }, '已满99元赠送保温杯/再买100元可获赠雨伞'],
  [gifts, { fulfilled: 1, levelId: 12 }, '已满199元赠送雨伞'],
  [readType(11, { disType: '2', termJson: json({ id: 1, term: 0, dis: 500 }) }), { fulfilled: 1 }, '已减5元'],
  [internal, { fulfilled: 2, internalDiscountLimit: 50000, overflowAmount: 12000 }, '可用优惠额度500元，超额部分120元按原价结算'],
  [internal, undefined, '再买100元可打8折'],
  [parcel, undefined, '再买3件，下单立享【99元任选3件】'],
  [parcel, { termValue: 1 }, '再买1件，下单立享【99元任选3件】'],
  [parcel, { fulfilled: 1, termValue: -2 }, '已满3件，下单立享【99元任选3件】'],
])('%# words how far the shopper has come: %3$s', (type, fields, hint) => {
  // Missing fields stay undefined here, so that `hintOf` is also tried without any progress.
  expect(hintOf(type, fields && progress(fields))).toBe(hint)
})

it('says why a package price doesn’t apply', () => {
  const verify = (fields: Partial<ActivityProgress>) => packageProblem(parcel, progress(fields))
  expect(verify({ fulfilled: 1 })).toBe('')
  expect(verify({ fulfilled: 1, termValue: -2 })).toMatch('超出数量')
  expect(verify({ termValue: 1 })).toMatch('数量过少')
})

it('gives what was earned, as often as it was', () => {
  expect(earnedGift(gifts, progress({ fulfilled: 1, levelId: 11, giftNum: 2 }))).toMatchObject({ skuId: 5, num: 4, stock: 6 })
  // A count of 0 still gives the gift once: 2 × 1 pieces.
  expect(earnedGift(gifts, progress({ fulfilled: 1, levelId: 11, giftNum: 0 }))).toMatchObject({ num: 2 })
  expect(earnedGift(gifts, progress({ fulfilled: 2 }))).toBeUndefined()
})

it('reads what runs now, and knows what it may cost', () => {
  const sale = { id: 5, actType: 2, name: '今日限时购', status: '1', act2Vo: { limitCount: 2, isCoupon: '1' } }
  const { type } = readActivity(sale)!
  expect(type).toMatchObject({ name: '限时购', code: 2, takesCoupons: true, limit: 2 })
  // A record that isn't running, one with id 0 and no record at all are each read as undefined.
  expect([readActivity({ ...sale, status: 0 }), readActivity({ ...sale, id: 0 }), readActivity(undefined)]).toEqual([undefined, undefined, undefined])
  // Gifts may come without terms of a discount.
  expect(readActivity({ ...sale, actType: 12, act12Vo: { isCoupon: '1' } })!.type).toMatchObject({ kind: 'gift', code: 12, takesCoupons: true })
  // An activity without usable terms is still read, but as kind `none`.
  expect(readActivity({ ...sale, actType: 3, act3Vo: {} })!.type.kind).toBe('none')
  expect(parcel.takesCoupons).toBe(false)
})
