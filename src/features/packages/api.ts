import { pack } from '@/features/goods'
import { request } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { pageOf } from '@/store/pages'
import { has } from '@/tenant/template'

const sku = { id: Id, prodId: Id, skuName: '', stock: Infinity, sellPrice: 0, sellPriceOld: Number, actType: Number }
export interface PackageSku extends Held<typeof sku> {}

/** One goods item of a package, at its usual price and at the package's. */
const goods = { prodId: Id, actId: Id, name: '', prodPic: '', price: 0, actPrice: 0, skuList: [sku] }
export interface PackageGoods extends Held<typeof goods> {}

const record = {
  actName: '',
  mainImg: '',
  actStartTime: '',
  actEndTime: '',
  /** How many of the goods have to be bought. */
  buyLimit: 0,
  mostThrift: 0,
  mainProdId: Id,
  actProdList: [goods],
  moreMatchActList: [pack],
}
export interface PackageRecord extends Held<typeof record> {}

/** With `type` 1 the packages of goods, with 2 of an activity, with 0 all. The first gateways only know a few of some goods. */
export async function fetchPackages(id: Id, type: number, page: number, pageSize: number) {
  if (has('wholePackages')) return request('GET /api/market/getMatchBuyActList2/{page}/{pageSize}', { params: { page, pageSize }, query: { id, type }, holds: pageOf(pack) })
  const { list } = await request('GET /api/market/getMatchBuyActList/{id}/1/20', { params: { id }, holds: { list: [pack] } })
  return { list, total: list.length }
}

export const fetchPackage = async (actId: Id, prodId: Id | '') => (await request('GET /api/market/getMatchBuyActDetails/{actId}/{prodId}', {
  params: { actId, prodId }, holds: { data: record }, needs: 'data',
})).data
