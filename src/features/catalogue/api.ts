import { request } from '@/gateway'
import type { Id } from '@/store/action'
import { GOODS, type GoodsRecord } from '@/store/catalogue'

interface GoodsAnswer { list: GoodsRecord[], totalSize?: number }

/** For goods that cost points: their order and the range of points, "from,to". */
export interface PointChoice { sortType?: number | '', integralRange?: string }

/** Goods picked one by one, in that order. */
export const fetchPicked = (ids: Id[], { sortType = '', integralRange = '' }: PointChoice = {}): Promise<GoodsAnswer> =>
  request(`POST ${GOODS}/getIntegralProductListByProdIds`, { body: 'form', data: { prodIdsStr: JSON.stringify(ids), sortType, integralRange } })

interface GroupQuery extends PointChoice { page?: number, pageSize?: number, oemId?: string }

/** Goods of a group that the merchant keeps. */
export const fetchGroup = (groupId: Id, { page = 1, pageSize = 10, sortType = '', integralRange = '', oemId = '' }: GroupQuery = {}): Promise<GoodsAnswer> =>
  request(`GET ${GOODS}/getProductListByGroupId/{groupId}/{page}/{pageSize}`, {
    params: { groupId, page, pageSize },
    query: { sortType, integralRange, oemId },
  })

/** Goods that the shopper may like. */
export const fetchLiked = (page: number, pageSize: number): Promise<GoodsAnswer> =>
  request(`GET ${GOODS}/getUserLikeProductList/{page}/{pageSize}`, { params: { page, pageSize } })
