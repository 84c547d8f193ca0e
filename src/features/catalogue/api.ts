import { EVERYBODY, MEMBERS, request } from '@/gateway'
import { Id, type WrittenId } from '@/lib/id'
import { byName, maybe } from '@/lib/shape'
import { has } from '@/tenant/template'
import { listedGoods } from './record'

/** The gateway's place for lists of goods. */
export const GOODS = has('productPaths') ? '/api/shop/product' : '/api/shop'

const OPEN = { ...EVERYBODY, needsSeller: true, holds: listedGoods } as const

/** Goods are asked for by one record: the page of their list stands beside all else that is asked. */
export interface Paging { page?: number, pageSize?: number }

/** For goods that cost points: their order and the range of points, "from,to". */
export interface PointChoice { sortType?: number | '', integralRange?: string }

/** Goods picked one by one, in that order. */
export const fetchPicked = (ids: WrittenId[], { sortType = '', integralRange = '' }: PointChoice = {}) =>
  request(`POST ${GOODS}/getIntegralProductListByProdIds`, {
    holds: listedGoods, body: 'form', data: { prodIdsStr: JSON.stringify(ids), sortType, integralRange },
  })

interface GroupQuery extends Paging, PointChoice { oemId?: string }

/** Goods of a group that the merchant keeps. */
export const fetchGroup = (groupId: string | number, { page = 1, pageSize = 10, sortType = '', integralRange = '', oemId = '' }: GroupQuery = {}) =>
  request(`GET ${GOODS}/getProductListByGroupId/{groupId}/{page}/{pageSize}`, {
    holds: listedGoods, params: { groupId, page, pageSize }, query: { sortType, integralRange, oemId },
  })

/** The same, as templates before 1.4 could ask. */
export const fetchOlderGroup = (groupId: string | number, { page = 1, pageSize = 10, sortType = '', integralRange = '' }: GroupQuery = {}) =>
  request('GET /api/shop/getProductListByGroupId/{groupId}/{page}/{pageSize}/{sortType}/{integralRange}', {
    ...OPEN, params: { groupId, page, pageSize, sortType, integralRange },
  })

/** Goods that the shopper may like. */
export const fetchLiked = ({ page = 1, pageSize = 10 }: Paging = {}) =>
  request(`GET ${GOODS}/getUserLikeProductList/{page}/{pageSize}`, { ...EVERYBODY, holds: listedGoods, params: { page, pageSize } })

/** Goods that go with others. */
export const fetchRecommended = (prodId: Id, { page = 1, pageSize = 10 }: Paging = {}) =>
  request(`GET ${GOODS}/getRecommendProductList/{prodId}/{page}/{pageSize}`, { ...OPEN, params: { prodId, page, pageSize } })

export const fetchCategoryGoods = ({ categoryId, page = 1, pageSize = 10 }: Paging & { categoryId: Id }) =>
  request(`GET ${GOODS}/getProductList/{categoryId}/{page}/{pageSize}`, { ...EVERYBODY, holds: listedGoods, params: { categoryId, page, pageSize } })

export const fetchByCondition = (queryId: Id, { page = 1, pageSize = 10, oemId = '' }: Paging & { oemId?: string } = {}) =>
  request(`GET ${GOODS}/getProductListByCondition/{queryId}/{page}/{pageSize}`, { ...OPEN, params: { queryId, page, pageSize }, query: { oemId } })

/** The names of goods groups, by id. */
export const fetchGroupNames = async (ids: Id[]) =>
  (await request('GET /api/shop/getGroupByCondition/{ids}', { ...EVERYBODY, holds: { data: byName('') }, params: { ids: ids.join() } })).data

const inGroups = {
  id: Id,
  name: '',
  masterImgUrl: '',
  actMinPriceSku: { markingPrice: Number, sellPrice: 0, actualSalesVolume: Number },
}

/** How picked goods stand in group buying. */
export const fetchGroupBuying = async (prodIds: WrittenId[]) =>
  (await request('POST /api/shop/getProdMarketData', { ...EVERYBODY, holds: { prodList: [inGroups] }, data: { prodIds, actType: 3 } })).prodList

/** The goods with a bar code, if the shop has them. */
export const findByBarCode = async (code: string) =>
  (await request('GET /api/shop/getProdIdBySpecCode/{code}', { holds: { prodId: maybe(Id) }, params: { code } })).prodId

/** An agent's profit, in cents. */
export const fetchProfit = () => request('POST /merchantAccount/app/getMerchantAccountProfitInf', {
  ...MEMBERS, body: 'envelope', holds: { profitAmt: 0, todayProfitAmt: 0, frozAmt: 0 },
})

/** The goods that somebody who sells has put together. */
export const addToSelection = (prodId: Id) => request('POST /api/selection/addUserSelection', { ...MEMBERS, body: 'form', data: { prodId } })
export const removeFromSelection = (ids: Id[]) =>
  request('POST /api/selection/removeUserSelection', { ...MEMBERS, body: 'form', data: { prodIds: ids.join() } })
export const fetchSelection = (page: number, pageSize: number) =>
  request('POST /api/selection/selectionList', { ...MEMBERS, body: 'form', holds: listedGoods, data: { page, pageSize } })
export const checkTag = (tagName: string) => request('POST /api/selection/checkUserTag', { ...MEMBERS, body: 'form', data: { tagName } })
