/*
 * Feeds one answer in the older form through `readOlderGoods` under three template versions and
 * checks the newer form that comes out. The versions differ in which field free shipping is read
 * from, in whether customs duty changes the product type, and in how freight is worded.
 */
import { expect, it } from 'vitest'
import { tenant } from '@/tenant/profile'
import { readOlderGoods } from './olderGoods'

/**
 * Both shipping fields are filled, with different activity ids, so the result shows which one was
 * read: 9 is from `freightInfo`, 4 from `freeShipping`.
 */
const older = {
  id: 5, prodType: 1, customsAmt: 300, prodSpuKeys: [{ specName: 'HS编码' }, { specName: '品牌' }],
  actList: [{ id: 8, actType: 18, name: '三件99元' }],
  freeShipping: { actId: 4, title: '满99包邮', detail: '全场满99元包邮' },
  freightInfo: { actId: 9, freight: '5', title: '满59包邮', detail: '偏远地区除外' },
  couponList: [{ couponId: 1 }],
}

it.each([
  ['1.2.5', 3, '满59包邮 偏远地区除外 9', '￥5元 -'],
  ['1.2.8', 3, '满99包邮 全场满99元包邮 4', '￥5元 -'],
  ['1.3.5', 1, '满99包邮 全场满99元包邮 4', '5'],
] as const)('tells goods of template %s as the newer gateway would', (version, prodType, shipping, freight) => {
  tenant.profile.SOURCE_VERSION = version
  const goods = readOlderGoods(older)
  // Relies on the order of the result, packages before free shipping.
  const [packages, free] = goods.salePromotions!
  expect([packages!.title, `${free!.title} ${free!.detail} ${free!.actId}`]).toEqual(['三件99元', shipping])
  expect([goods.prodType, goods.freightInfo!.freight]).toEqual([prodType, freight])
  expect(goods.couponList![0]!.coupons).toHaveLength(1)
  expect(goods.prodSpuKeys!.map(({ specName }) => specName)).toEqual(['品牌'])
})
