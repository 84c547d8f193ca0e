import { afterEach, expect, it, vi } from 'vitest'
import type { Goods, GoodsActivity } from './goods'
import { codeScene, posterPrice, shareQuery } from './share'

const template = vi.hoisted(() => ({ isOld: false }))
vi.mock('@/tenant/template', () => ({ has: () => !template.isOld }))
afterEach(() => { template.isOld = false })

const own = { prodId: 5, actId: 7, suid: '86', roomId: '' }

it.each([
  ['a person', {}, 'id=5&actId=7&room_id=&suid=86', 'G=5&A=7&U=86'],
  ['a guest', { suid: '' }, 'id=5&actId=7&room_id=&suid=', 'G=5'],
  ['somebody in a live room', { roomId: '3' }, 'id=5&actId=7&room_id=3&suid=86', 'G=5&A=7&U=86&R=3'],
  ['a channel alone', { channelCode: 'c1', isChannelUser: 1 }, 'id=5&actId=7&room_id=&chl=c1', 'G=5&C=c1'],
  ['a person of a channel', { channelCode: 'c1', isChannelUser: 0 }, 'id=5&actId=7&room_id=&chl=c1&suid=86', 'G=5&A=7&U=86&C=c1'],
  ['a person, for live prices', { channelCode: 'c1', actType: 22 }, 'id=5&actId=7&room_id=&chl=c1&suid=86', 'G=5&A=7&U=86'],
])('credits %s', (_, fields, query, scene) => {
  expect([shareQuery({ ...own, ...fields }), codeScene({ ...own, ...fields })]).toEqual([query, scene])
})

it('writes what older mini programs read', () => {
  template.isOld = true
  expect([shareQuery(own), codeScene(own)]).toEqual(['id=5&shareUserId=86', 'id=5&suid=86'])
})

const sku = { id: 1, prodId: 5, specPath: '', skuName: '', stock: 3, sellPrice: 5900, markingPrice: 7900 }
const goods: Goods = { id: 5, name: '', masterImgUrl: '', prodType: 1, saleType: 1, stock: 3, skuList: [sku], minPriceSku: sku }
const under = (actType: number, fields = {}) => {
  const actSku = { ...sku, sellPrice: 4900, actType, ...fields }
  return [{ ...goods, actSkuList: [actSku, { ...actSku, sellPrice: 6900 }], actMinPriceSku: actSku }, { actType } as GoodsActivity] as const
}

it.each([
  [[goods], '￥59'],
  [[goods, undefined, true], '￥79（会员折扣）'],
  [under(2), '￥49起（限时购）'],
  [under(13), '￥59起'],
  [under(17, { integral: 50, integralPrice: 1000 }), '￥10+50积分起（积分兑换）'],
  [under(17, { integral: 50 }), '50积分起（积分兑换）'],
] as [Parameters<typeof posterPrice>, string][])('prices a poster', (given, text) => {
  expect(posterPrice(...given)).toBe(text)
})
