/*
 * Checks what `orderOf` hands to the order confirmation: the chosen kind with its limits, the
 * activity it is sold under, the origin of the purchase and the delivery type. The cases share one
 * `wanted` and change only the activity, `alone` or the product type.
 */
import { expect, it } from 'vitest'
import { readGoods } from './goods'
import { orderOf } from './order'

const sku = { id: 11, prodId: 1, specPath: '1', skuName: '', stock: 9, sellPrice: 100 }
const goods = readGoods({ id: 1, delivery: { deliverySet: 1, isSelfPick: 1 } })
/**
 * `id` and `actId` differ on purpose, so that the expected 8 shows which of them the order names.
 */
const activity = (actType: number) => readGoods({ actList: [{ id: 7, actId: 8, actType }] }).actList[0]
const wanted = { goods, sku, num: 2, min: 1, max: 9 }

it('hands on what was chosen, under its activity and with whom it is credited to', () => {
  expect(orderOf({ ...wanted, activity: activity(2) }, { shareUserId: '86', couponSendId: 5 })).toMatchObject({
    isCart: 0, shareUserId: '86', couponSendId: 5,
    goods: [{ prodId: 1, skuId: 11, num: 2, stepMax: 9, activeType: 2, actList: [{ actId: 8, actType: 2 }], deliverySet: 1, isSelfPick: 1, roomId: '' }],
  })
})

// The last column is how many activities the order names. Buying alone drops only a group: type 3
// gives 0, while type 2 keeps its activity.
it.each([
  ['goods without an activity', undefined, false, 0],
  ['a group', 3, false, 1],
  ['who buys alone what is made for groups', 3, true, 0],
  ['points', 17, false, 1],
  ['a sale, chosen where all choices show', 2, true, 1],
])('names the activity for %s', (_, actType, alone, count) => {
  expect(orderOf({ ...wanted, alone, activity: actType ? activity(actType) : undefined }, {}).goods[0]!.actList).toHaveLength(count)
})

it('delivers nothing that has no body', () => {
  expect(orderOf({ ...wanted, goods: { ...goods, prodType: 2 } }, {}).deliveryType).toBe(4)
  // The key must be absent, not undefined; spreading `false` adds nothing.
  expect(orderOf(wanted, {})).not.toHaveProperty('deliveryType')
})
