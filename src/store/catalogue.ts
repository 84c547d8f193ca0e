import { has } from '@/tenant/template'
import { action, type Id } from './action'
import { PAGED, type Page, type Paging } from './pages'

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
  entry: 'userLike', defaults: PAGED, ...open,
})

export const listStoreGoodsInCategoryAction = action<Paging & { categoryId: Id }, GoodsPage>(
  `GET ${GOODS}/getProductList/{categoryId}/{page}/{pageSize}`,
  { entry: 'goodsInCategory', key: ['categoryId'], defaults: PAGED, guest: true },
)

export const getRecommendProductListAction = action<Paging & { prodId: Id }, GoodsPage>(
  `GET ${GOODS}/getRecommendProductList/{prodId}/{page}/{pageSize}`,
  { entry: 'recommend', key: ['prodId'], defaults: PAGED, ...open },
)

export const listGoodsByConditionAction = action<Paging & { queryId: Id, oemId?: string }, GoodsPage>(
  `GET ${GOODS}/getProductListByCondition/{queryId}/{page}/{pageSize}`,
  {
    entry: 'storeShopGoodsListByCondition', key: ['queryId', 'pageSize'], defaults: { ...PAGED, oemId: '' }, ...open,
    fill: ({ oemId }) => ({ query: { oemId } }),
  },
)

/** Of templates before 1.4; later ones ask for a group through the search. */
export const listGoodsByGroupAction = action<Paging & { groupId: Id, sortType?: string, integralRange?: string }, GoodsPage>(
  'GET /api/shop/getProductListByGroupId/{groupId}/{page}/{pageSize}/{sortType}/{integralRange}',
  { entry: 'storeShopGoodsListByGroup', key: ['groupId'], defaults: { ...PAGED, sortType: '', integralRange: '' }, ...open },
)

interface PickedGoods { ids: Id[], componentId: Id, sortType?: string, integralRange?: string }

export const listGoodsByIdsAction = action<PickedGoods, { list: GoodsRecord[] }>(
  `POST ${GOODS}/getIntegralProductListByProdIds`,
  {
    entry: 'storeShopGoodsListById', key: ['componentId'], body: 'form', ...open,
    fill: ({ ids, sortType = '', integralRange = '' }) => ({ data: { prodIds: JSON.stringify(ids), sortType, integralRange } }),
  },
)

/** The names of goods groups, by id. */
export const getGroupByConditionAction = action<{ queryIds: string, componentId: Id }, { data: Record<string, string> }>(
  'GET /api/shop/getGroupByCondition/{queryIds}',
  { entry: 'getGroupByCondition', key: ['componentId'], guest: true },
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
  { entry: 'getUserCollect', key: ['flag'], defaults: PAGED },
)

export const saveUserTrackAction = action<{ prodId: Id }>(
  'GET /api/shop/saveUserTrack/{prodId}',
  { keepLogin: true, needsSeller: true },
)

export interface Category { id: number, name: string, logo?: string, prodNum?: number, childList?: Category[] }

export const listCategoryAction = action<object, { categoryList: Category[] }>(
  'GET /api/shop/getCategoryList/2',
  { entry: 'category', ...open },
)
export const listSideBarCategoryAction = action<object, { categoryList: Category[] }>(
  'GET /api/shop/getCategoryList/3',
  { entry: 'categorySideBar', ...open },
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
