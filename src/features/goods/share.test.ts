/*
 * Checks the two ways in which a share names its goods and whom it credits, the page query and the
 * shorter scene of the mini program code, and then the price text on posters. Expected strings are
 * written out whole, so the order of the parameters counts too.
 */
import { afterEach, expect, it } from 'vitest'
import { tenant } from '@/tenant/profile'
import { readGoods, type Goods, type GoodsActivity } from './goods'
import { codeScene, posterPrice, shareQuery } from './share'

afterEach(() => { tenant.profile.SOURCE_VERSION = '1.4.4' })

const own = { prodId: 5, actId: 7, suid: '86', roomId: '' }

// A guest's scene has no `A`, since the activity is written only along with a person. A channel
// with `isChannelUser` 1 displaces the person in both forms. Type 22 keeps `C` out of the scene
// unless the channel stands alone, though the query still has `chl`.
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

it.each([
  ['1.2.8', 'id=5&shareUserId=86', 'id=5&suid=86'],
  ['1.3.1', 'id=5&chl=c1&suid=86', 'G=5&U=86&C=c1'],
  ['1.3.5', 'id=5&room_id=3&chl=c1&suid=86', 'G=5&U=86&R=3&C=c1'],
] as const)('writes what the mini program of template %s reads', (version, query, scene) => {
  tenant.profile.SOURCE_VERSION = version
  // The scene writes a room whatever the template, so the room is set only for the version whose
  // row expects `R=3`.
  const sharing = { ...own, roomId: version === '1.3.5' ? '3' : '', channelCode: 'c1' }
  expect([shareQuery(sharing), codeScene(sharing)]).toEqual([query, scene])
})

const sku = { id: 1, prodId: 5, specPath: '', skuName: '', stock: 3, sellPrice: 5900, markingPrice: 7900 }
const goods = readGoods({ id: 5, skuList: [sku], minPriceSku: sku })
/**
 * Two activity prices, 4900 and 6900, make the cheaper one a starting price, hence the 起 in the
 * texts below.
 */
const under = (actType: number, fields = {}): [Goods, GoodsActivity] => {
  const actSku = { ...sku, sellPrice: 4900, actType, ...fields }
  return [{ ...goods, actSkuList: [actSku, { ...actSku, sellPrice: 6900 }], actMinPriceSku: actSku }, { actType } as GoodsActivity]
}

// Type 13 shows the goods' own 5900 and no label, yet keeps 起, which comes from the activity's
// prices. With a member price the poster names the `markingPrice` of 7900 instead.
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

it('labels prices on posters as before', () => {
  tenant.profile.SOURCE_VERSION = '1.3.1'
  expect(posterPrice(...under(2))).toBe('￥49起（限时价）')
})
