/*
 * Tests which buttons the goods page offers, and in which order, by comparing their texts joined
 * with spaces. Each row makes goods through readGoods and passes the activity on show separately,
 * as purchaseButtons looks both at that one and at the whole list.
 */
import { expect, it } from 'vitest'
import { readGoods, type Goods, type GoodsActivity } from './goods'
import { purchaseButtons } from './toolbar'

const activity = (actType: number, fields: Partial<GoodsActivity> = {}) => readGoods({ actList: [{ id: actType, actType, status: 1, ...fields }] }).actList[0]!
const points = activity(17)

/**
 * The shown activity is also put into actList, before the others. Goods with points alone
 * therefore have a list of one.
 */
function texts(fields: Partial<Goods>, shown?: GoodsActivity, others: GoodsActivity[] = []) {
  const goods = readGoods({ id: 1, stock: 9, actList: [...shown ? [shown] : [], ...others], ...fields })
  return purchaseButtons(goods, shown).map(({ text }) => text).join(' ')
}

// The main button comes last. Stock matters too: 2 pieces can't fill a group of 3, so only the
// reminder is left, while booking is offered even with a stock of 0.
it.each([
  ['plain goods', {}, undefined, [], '加入购物车 立即购买'],
  ['goods that also cost points', {}, activity(11), [points], '加入购物车 积分购买'],
  ['a package price, whatever else there is', {}, activity(18), [points], '加入购物车 立即购买'],
  ['virtual goods', { prodType: 2 }, undefined, [], '立即购买'],
  ['offers for new shoppers', {}, activity(20), [], '立即购买'],
  ['live prices', {}, activity(24), [], '立即购买'],
  ['groups', {}, activity(3), [], '立即购买 我要开团'],
  ['groups that can’t be opened yet', {}, activity(3, { status: 0 }), [], '立即购买'],
  ['fewer pieces than a group needs', { stock: 2 }, activity(3, { act3Vo: { groupNum: 3 } }), [], '到货通知'],
  ['points or money', { integralSaleType: 1 }, points, [], '现金购买 立即兑换'],
  ['points only', { integralSaleType: 2 }, points, [], '立即兑换'],
  ['what is sold out', { stock: 0 }, undefined, [], '到货通知'],
  ['what is booked', { saleType: 3, stock: 0 }, undefined, [], '前往预约'],
  ['what is drawn by lot', { saleType: 6 }, undefined, [], '前往抽奖'],
  ['what is sold ahead', { saleType: 2 }, undefined, [], ''],
])('offers for %s the right ways to buy', (_, fields, shown, others, expected) => {
  expect(texts(fields, shown, others)).toBe(expected)
})
