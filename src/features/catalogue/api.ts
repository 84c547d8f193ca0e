import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { getStatisticsDate } from '@/statistics'
import { action } from '@/store/action'
import { PAGED, type Page, type Paging } from '@/store/pages'
import { has } from '@/tenant/template'

interface GoodsAnswer { list: GoodsRecord[], totalSize?: number }

/** For goods that cost points: their order and the range of points, "from,to". */
export interface PointChoice { sortType?: number | '', integralRange?: string }

/** Goods picked one by one, in that order. */
export const fetchPicked = (ids: Id[], { sortType = '', integralRange = '' }: PointChoice = {}): Promise<GoodsAnswer> =>
  oldRequest(`POST ${GOODS}/getIntegralProductListByProdIds`, {
    holds: { list: [] },
    body: 'form',
    data: { prodIdsStr: JSON.stringify(ids), sortType, integralRange },
  })

interface GroupQuery extends PointChoice { page?: number, pageSize?: number, oemId?: string }

/** Goods of a group that the merchant keeps. */
export const fetchGroup = (groupId: Id, { page = 1, pageSize = 10, sortType = '', integralRange = '', oemId = '' }: GroupQuery = {}): Promise<GoodsAnswer> =>
  oldRequest(`GET ${GOODS}/getProductListByGroupId/{groupId}/{page}/{pageSize}`, { holds: { list: [] },
    params: { groupId, page, pageSize },
    query: { sortType, integralRange, oemId },
  })

/** Goods that the shopper may like. */
export const fetchLiked = (page: number, pageSize: number): Promise<GoodsAnswer> =>
  oldRequest(`GET ${GOODS}/getUserLikeProductList/{page}/{pageSize}`, { holds: { list: [] }, params: { page, pageSize } })

/** Goods as every list shows them. Amounts are in cents. */
export interface GoodsRecord {
  prodId: number
  /** What older lists have in place of `prodId`. */
  id?: number
  name: string
  img: string
  sellPrice: number
  marketPrice?: number
  actTagPrice?: number
  /** What members of the shopper's company pay. */
  insidePrice?: number
  actTagList?: { id: number, type: number, name: string }[]
  /** The activity under which the list shows the goods. */
  actId?: number | ''
  actType?: number
  actList?: { actId: Id, actType: number }[]
  /** 0 keeps the gateway from picking an activity when their page opens. */
  selectAct?: 0
  /** 2 marks virtual goods. */
  prodType?: number
  /** -1 goods for points, 1 goods of a live room. */
  cardType?: number
  isSellOut?: boolean
  /** What an agent earns on one of them, at least and at most. */
  prodProfitMinPrice?: number
  prodProfitMaxPrice?: number
  stock?: number
  salesVolume?: number
  /** A picture that lies over the goods' own. */
  masterImgMarking?: string
  /** The selling point, in a line. */
  usp?: string
  /** The points that goods for points cost, besides their price. */
  integralPrice?: number
  extraData?: { yongjin?: number }
  /** Set on goods of another shop's page template: they can be looked at, not used. */
  tempOemId?: string
}

export interface GoodsPage extends Page<GoodsRecord> {
  extData?: { title?: string, userGroupName?: string }
}

/** The gateway's place for lists of goods. */
export const GOODS = has('productPaths') ? '/api/shop/product' : '/api/shop'

const open = { guest: true, needsSeller: true }

export const listUserLikeAction = action<Paging, GoodsPage>(`GET ${GOODS}/getUserLikeProductList/{page}/{pageSize}`, {
  defaults: PAGED, ...open,
})

export const listStoreGoodsInCategoryAction = action<Paging & { categoryId: Id }, GoodsPage>(
  `GET ${GOODS}/getProductList/{categoryId}/{page}/{pageSize}`,
  { defaults: PAGED, guest: true },
)

export const getRecommendProductListAction = action<Paging & { prodId: Id }, GoodsPage>(
  `GET ${GOODS}/getRecommendProductList/{prodId}/{page}/{pageSize}`,
  { defaults: PAGED, ...open },
)

export const listGoodsByConditionAction = action<Paging & { queryId: Id, oemId?: string }, GoodsPage>(
  `GET ${GOODS}/getProductListByCondition/{queryId}/{page}/{pageSize}`,
  {
    defaults: { ...PAGED, oemId: '' }, ...open,
    fill: ({ oemId }) => ({ query: { oemId } }),
  },
)

/** Of templates before 1.4; later ones ask for a group through the search. */
export const listGoodsByGroupAction = action<Paging & { groupId: Id, sortType?: string, integralRange?: string }, GoodsPage>(
  'GET /api/shop/getProductListByGroupId/{groupId}/{page}/{pageSize}/{sortType}/{integralRange}',
  { defaults: { ...PAGED, sortType: '', integralRange: '' }, ...open },
)

/** The names of goods groups, by id. */
export const getGroupByConditionAction = action<{ queryIds: string, componentId: Id }, { data: Record<string, string> }>(
  'GET /api/shop/getGroupByCondition/{queryIds}',
  { guest: true, holds: { data: {} } },
)

interface GroupBuyGoods {
  id: number
  name: string
  masterImgUrl: string
  actMinPriceSku?: { markingPrice: number, sellPrice: number, actualSalesVolume: number }
  actList?: { status: number, currentDate: string, actStartTime: string, actEndTime: string, act3Vo?: { groupNum: number } }[]
}

/** How picked goods stand in group buying. */
export const getProdMarketData = action<{ prodIds: Id[], componentId: Id }, { prodList: GroupBuyGoods[] }>(
  'POST /api/shop/getProdMarketData',
  {
    entry: 'assembelProdList', key: ['componentId'], guest: true,
    fill: ({ prodIds }) => ({ data: { prodIds, actType: 3 } }),
  },
)

interface Favourite {
  prodId: number
  name: string
  masterImgUrl: string
  sellPrice: number
  /** What the goods cost when they became a favourite. */
  favoritesSellPrice: number
  favoritesCount: number
}

/** The shopper's favourites: with `flag` 1 only those bought before. */
export const getGoodsCollectAction = action<Paging & { flag: 0 | 1 }, Page<Favourite>>(
  'GET /api/shop/getFavoritesList/{flag}/{page}/{pageSize}',
  { defaults: PAGED },
)

export interface Category { id: number, name: string, logo?: string, prodNum?: number, childList?: Category[] }

export const listCategoryAction = action<object, { categoryList: Category[] }>('GET /api/shop/getCategoryList/2', open)
export const listSideBarCategoryAction = action<object, { categoryList: Category[] }>(
  'GET /api/shop/getCategoryList/3',
  { holds: { categoryList: [] }, entry: 'categorySideBar', ...open },
)

/** What a goods list can be filtered by, given how it is filtered now. */
export const getCategoryListAction = action<object, { categoryId: Category[] }>(
  'POST /api/shop/getNewCategoryList',
  { entry: 'categoryList', ...open },
)
export const getBrandListAction = action<object, { brandList: { brandId: number, brandName: string }[] }>(
  'POST /api/shop/getNewBrandList',
  { entry: 'brandList', ...open },
)

export const qvAddUserSelectionAction = action<{ prodId: Id }>('POST /api/selection/addUserSelection', { body: 'form' })
export const qvRemoveUserSelectionAction = action<{ prodIds: string }>(
  'POST /api/selection/removeUserSelection',
  { body: 'form' },
)
export const qvSelectionListAction = action<Paging, Page<object>>(
  'POST /api/selection/selectionList',
  { defaults: PAGED, body: 'form' },
)
export const qvCheckUserTagAction = action<{ tagName: string }>('POST /api/selection/checkUserTag', { body: 'form' })

/** An agent's profit, in cents. */
export const getMerchantProfitInfo = action<object, { profitAmt: number, todayProfitAmt: number, frozAmt: number }>(
  'POST /merchantAccount/app/getMerchantAccountProfitInf',
  { entry: 'getMerchantProfitInfo', body: 'envelope' },
)

/** What the shopper has asked for: 1 means that the goods are among the favourites, or that they will hear of their arrival. */
export const fetchFavouriteStatus = (prodId: Id) =>
  oldRequest<{ status: number }>('GET /api/shop/getProdFavoritesStatus/{prodId}', { params: { prodId } })

export const saveFavourite = (prodId: Id) =>
  oldRequest('POST /api/shop/saveUserFavorites', { query: { prodId }, data: { prodId, ...getStatisticsDate() } })
export const removeFavourites = (ids: Id[]) => oldRequest('POST /api/shop/delUserFavorites', { data: ids })

/** The goods with a bar code, if the shop has them. */
export const findByBarCode = (code: string) => oldRequest<{ prodId?: number | '' }>('GET /api/shop/getProdIdBySpecCode/{code}', { params: { code } })
