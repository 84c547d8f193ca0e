/*
 * Feeds answers of the older gateway to `fetchOlderCart` and `reckon` and checks the groups,
 * labels and sums they make of them. Each call to `answer` replaces the stubbed fetch, so it has
 * to come before the request it is meant for. The template version is set before the cart is
 * fetched, because wording, prices and the activities that count are decided while rows are read.
 */
import { expect, test, vi } from 'vitest'
import { logIn } from '@/gateway'
import { tenant } from '@/tenant/profile'
import type { TemplateVersion } from '@/tenant/template'
import { fetchOlderCart, reckon } from './index'

tenant.profile.SOURCE_VERSION = '1.2.8'
void logIn({ token: 't', merchantId: '7' })
const answer = (fields: object) =>
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ REP_BODY: { RSPCOD: '000000', sellerId: '17', ...fields } })))

const sku = (id: string, fields: object) => ({ id, prodId: 1, num: 1, stock: 99, sellPrice: 1000, status: '1', prodStatus: 1, ...fields })
/**
 * The threshold stands in the settings themselves, so it is read as a single level with id 1,
 * which `levelId` below refers to. Amounts are cents: 20000 is the 200 of the name.
 */
const REDUCTION = { id: 7, actType: 11, status: 1, name: '满200减30', act11Vo: { disType: '1', term: 20000, dis: 3000 } }
const COMPANY = { id: 8, actType: 13, status: 1, name: '内购会', act13Vo: { disType: '3', term: 1, dis: 0.2 } }

test('goods stand under their activities, the newest first, and each says how it can be had', async () => {
  // Activity 9 has status 2 and is not read, which leaves SKU 5 without one. SKU 2 opts out of its
  // activity with -1.
  answer({
    actList: [REDUCTION, COMPANY, { ...REDUCTION, id: 9, status: 2 }],
    skuList: [
      sku('1', { addTime: 1, actList: [{ actId: 7, actType: 11 }] }),
      sku('2', { addTime: 2, actList: [{ actId: 7, actType: 11 }], addActId: -1, status: 2 }),
      sku('3', { addTime: 3, actList: [{ actId: 8, actType: 13 }], markingPrice: 800, isSelfPick: 1, isVipRatio: 1 }),
      sku('4', { addTime: 4, actList: [{ actId: 7, actType: 11 }], stock: 3 }),
      sku('5', { addTime: 5, actList: [{ actId: 9, actType: 11 }], stock: 0 }),
    ],
  })
  const { skuList } = await fetchOlderCart()
  // Sorted by `addTime` the SKUs come as 5, 4, 3, 2, 1, but 1 joins the group that 4 opened. SKU 2
  // gets a group of its own, since the last group then belongs to an activity. After the colon
  // stands the supply: 3 for no stock, 1 for a stock of 3, 2 for a status other than 1.
  expect(skuList.map(({ tag, goods }) => [tag.title, goods.map(({ id, prodStatus }) => `${id}:${prodStatus}`)])).toEqual([
    ['', ['5:3']], ['满200减30', ['4:1', '1:0']], ['内购会', ['3:0']], ['', ['2:2']],
  ])
  // A company's price shuts out the member's, so `isVipRatio` drops to 0 and `markingPrice` is
  // what counts.
  expect(skuList[2]!.goods[0]).toMatchObject({ sellPrice: 800, deliveryType: [1], addActType: 13, isVipRatio: 0 })

  answer({
    goods: [{ skuId: 1, num: 20, amt: 17000, discountAmt: 3000, actIdSet: [7] }, { skuId: 2, num: 1, amt: 900, couponAmt: 100 }],
    actList: [{ actId: 7, isOk: true, disAmt: 3000, levelId: 1 }],
  })
  // The new answer names activity 7 without its threshold, so the 200 in the hint has to come from
  // the cart fetched before.
  const { helpActList, actList } = await reckon(skuList.flatMap(({ goods }) => goods))
  expect(actList).toMatchObject([{ actId: 7, groupTip: '已满200元减30元' }])
  // The total adds back what was taken off: 17000 + 3000 + 900 + 100 = 21000. Less 3100 that
  // leaves 17900.
  expect(helpActList.map(({ actLabel, actReduceAmt }) => [actLabel, actReduceAmt])).toEqual([
    ['商品总价', 21000], ['满减优惠', -3000], ['优惠券', -100], ['共优惠', -3100], ['合计', 17900],
  ])
})

test.each([
  ['1.2.5', '限时折扣;会员价 19.9', undefined, undefined],
  ['1.2.8', '限时折扣;会员折扣 25', 15, undefined],
  ['1.3.1', '限时折扣;会员折扣 25', 15, undefined],
  ['1.3.5', '春茶节;会员折扣 25', 15, '直播'],
])('template %s: a sale reads %s; sales to members are %s, live prices stand under %s', async (version, sale, member, live) => {
  tenant.profile.SOURCE_VERSION = version as TemplateVersion
  const activity = (actType: number, name: string) => ({ id: actType, actType, name, status: 1, [`act${actType}Vo`]: { limitCount: 2 } })
  // The negative `addTime` keeps the order 2, 15, 22 under newest first; the checks below pick
  // rows and groups by place.
  const goods = (actType: number) => sku(String(actType), { addTime: -actType, sellPrice: 2500, actList: [{ actId: actType, actType, actPrice: 1990 }] })
  answer({
    actList: [activity(2, '春茶节'), activity(15, ''), activity(22, '')],
    skuList: [{ ...goods(2), isLimitBuy: 1, isVipRatio: 1 }, goods(15), goods(22)],
  })
  const { skuList } = await fetchOlderCart()
  const [onSale, forMembers] = skuList.flatMap(group => group.goods)
  // 19.9 is the activity's `actPrice`, 25 the SKU's own `sellPrice`, used where the template has
  // no activity prices.
  expect(`${onSale!.actTypeName} ${onSale!.sellPrice / 100}`).toBe(sale)
  // An activity that the template doesn't know has code 0, which is read as undefined here.
  expect(forMembers!.addActType || undefined).toBe(member)
  expect(skuList.at(-1)!.tag.label || undefined).toBe(live)
})
