import type { Package } from '@/features/goods'
import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import type { PageAnswer } from '@/lib/paging'
import { has } from '@/tenant/template'

/** One goods item of a package, at its usual price and at the package's. */
export interface PackageGoods {
  prodId: number
  actId: number
  name: string
  prodPic: string
  price: number
  actPrice: number
  skuList?: PackageSku[]
}
export interface PackageSku { id: number, prodId: number, skuName: string, stock: number, sellPrice: number, sellPriceOld?: number, actType?: number }

export interface PackageRecord {
  actName: string
  mainImg: string
  actStartTime?: string
  actEndTime?: string
  /** How many of the goods have to be bought. */
  buyLimit: number | string
  mostThrift: number
  mainProdId: number
  actProdList: PackageGoods[]
  moreMatchActList?: Package[]
}

/** With `type` 1 the packages of goods, with 2 of an activity, with 0 all. The first gateways only know a few of some goods. */
export async function fetchPackages(id: Id, type: Id, page: number, pageSize: number): Promise<PageAnswer<Package>> {
  if (has('wholePackages')) return oldRequest('GET /api/market/getMatchBuyActList2/{page}/{pageSize}', { params: { page, pageSize }, query: { id, type } })
  const { list }: PageAnswer<Package> = await oldRequest('GET /api/market/getMatchBuyActList/{id}/1/20', { params: { id } })
  return { list }
}

export const fetchPackage = async (actId: Id, prodId: Id): Promise<PackageRecord> =>
  (await oldRequest<{ data: PackageRecord }>('GET /api/market/getMatchBuyActDetails/{actId}/{prodId}', {
    params: { actId, prodId }, needs: 'data', holds: { data: { actProdList: [] } },
  })).data
