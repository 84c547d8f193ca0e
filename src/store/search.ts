import { readJson } from '@/lib/json'
import { yuanToCent } from '@/lib/money'
import { getStatisticsDate } from '@/statistics'
import { has } from '@/tenant/template'
import { action, type Id } from './action'
import { GOODS, type GoodsPage, type GoodsRecord } from './catalogue'
import { PAGED, type Paging } from './pages'

/** What a goods list is searched by. Filters of any other name go to the gateway as they are. */
export interface Search extends Paging {
  keyword?: string
  /** "orderSalesVolume", "orderUpTime" or "orderPrice"; the gateway's own order for anything else. */
  sort?: string
  isAsc?: boolean
  /** In yuan, as typed. */
  minPrice?: number | string
  maxPrice?: number | string
  [filter: string]: unknown
}

const SORTS = ['orderSalesVolume', 'orderUpTime', 'orderPrice']

const handleSortParams = (sort = '', isAsc = false) => SORTS.includes(sort) ? { [sort]: isAsc ? 'asc' : 'desc' } : {}

/** For lists where the shop's own order can be turned round, too. */
const anySort = (sort = 'zh', isAsc = false) => sort !== 'zh' || isAsc ? { [sort]: isAsc ? 'asc' : 'desc' } : {}

const cents = (yuan: Search['minPrice']) => yuan ? yuanToCent(yuan) : yuan

const searchBody = (own: object, { keyword, page, pageSize, sort, isAsc, minPrice, maxPrice, ...filters }: Search) => ({
  keyName: keyword,
  page,
  pageSize,
  ...own,
  ...handleSortParams(sort, isAsc),
  minPrice: cents(minPrice),
  maxPrice: cents(maxPrice),
  ...filters,
})

const SEARCH = `POST ${GOODS}/searchProductListByKeyName` as const

/** Searches by keyword. With `keywordRedirect` 1 the answer may hold a link that the merchant has set for the word. */
export const storeGoodsSearchAction = action<Search & { keywordRedirect?: 0 | 1 }, GoodsPage & { url?: string }>(SEARCH, {
  entry: 'storeGoodsSearch', key: ['keyword'], guest: true, needsSeller: true,
  defaults: has('keywordRedirect') ? { ...PAGED, keywordRedirect: 0 } : PAGED,
  fill: search => ({ data: { ...searchBody({}, search), ...getStatisticsDate() } }),
})

export const listStoreGoodsInGroupAction = action<Search & { groupId?: Id }, GoodsPage>(SEARCH, {
  entry: 'goodsInGroup', key: ['groupId'], defaults: PAGED, guest: true, needsSeller: true,
  fill: ({ groupId, ...search }) => ({ data: { ...searchBody({ groupId: Number(groupId) || 0 }, search), ...getStatisticsDate() } }),
})

interface CategorySearch extends Search { categoryId: Id, below?: Id[] }

/** A category's goods, and those of the categories below it, in an order that the shopper chose; its own list knows only one. */
export const sortGoodsInCategoryAction = action<CategorySearch, GoodsPage>(SEARCH, {
  entry: 'goodsInCategorySorted', key: ['categoryId'], defaults: PAGED, guest: true, needsSeller: true,
  fill: ({ categoryId, below = [], ...search }) => ({
    data: { ...searchBody({ categoryIds: [categoryId, ...below].map(Number) }, search), ...getStatisticsDate() },
  }),
})

/** Goods of one activity or of several. */
export const getActivityGoodsListAction = action<Search & { id: Id | Id[] }, GoodsPage>(SEARCH, {
  entry: 'activityGoodsList', key: ['id'], defaults: PAGED, guest: true, needsSeller: true,
  fill: ({ id, ...search }) => ({ data: { ...searchBody({ actId: [id].flat() }, search), ...getStatisticsDate() } }),
  read: ({ list, ...answer }, { id }) => ({
    ...answer, list: Array.isArray(id) ? list : list?.map((goods: GoodsRecord) => ({ ...goods, actId: has('ownActivity') && goods.actId || id })),
  }),
})

/** Goods that count towards the condition of a free-postage template. */
export const listGoodsForPostageAction = action<Search & { tempId: Id }, GoodsPage>(SEARCH, {
  entry: 'goodsForPostage', key: ['tempId'], defaults: PAGED, guest: true,
  fill: ({ sort, isAsc, ...search }) => ({ data: { ...searchBody({}, search), ...anySort(sort, isAsc) } }),
  // They are bought as they are, under no activity.
  read: ({ list, ...answer }) => ({ ...answer, list: list?.map((goods: GoodsRecord) => ({ ...goods, actId: '' })) }),
})

/** What a coupon is, in texts for its goods' page; `discount` is in yuan or tenths, and `remark` is markup. */
interface CouponTexts { type: Id, name: string, discount?: string, require?: string, validTime?: string, remark?: string }

/** Goods that a coupon can be used for: the issue `sendId`, of which the shopper holds `ucId`. */
export const listGoodsForCouponAction = action<Search & { sendId: Id, ucId: Id }, GoodsPage & { coupon: CouponTexts }>(
  'POST /api/shop/product/searchProductListByCoupon',
  {
    entry: 'goodsForCoupon', key: ['sendId', 'ucId'], defaults: PAGED,
    fill: ({ sendId, ucId, sort, isAsc, ...search }) => ({
      data: { ...searchBody({ couponSendId: sendId, userCouponId: ucId }, search), ...anySort(sort, isAsc) },
    }),
    read: ({ list = [], ...answer }) => ({ ...answer, list: list.map((goods: GoodsRecord) => ({ ...goods, selectAct: 0 })) }),
  },
)

/** Goods that an agent can promote. */
export const listGoodsDistributionAction = action<Search, GoodsPage>(SEARCH, {
  entry: 'distributionGoodsList', defaults: PAGED, guest: true,
  fill: search => ({ data: searchBody({ defaultPartake: 1 }, search) }),
})

/** Of the goods' activities, which come as a text, only those that the page is about. */
const withActivities = (actIds: Id[]) => ({ actList, ...goods }: Omit<GoodsRecord, 'actList'> & { actList?: string }): GoodsRecord =>
  ({ ...goods, actList: readJson<GoodsRecord['actList']>(actList, [])!.filter(({ actId }) => actIds.includes(actId)) })

/** Goods of the internal purchases that the shopper's company may take part in; `actId` picks some of its activities. */
export const activityInternalAction = action<Search & { actType: number, actId?: Id[] }, GoodsPage>(
  `POST ${GOODS}/getUserGroupProductList`,
  {
    entry: 'activityInternal', defaults: { ...PAGED, pageSize: 15 },
    fill: search => ({ data: searchBody({}, search) }),
    read({ actIds, extData, ...answer }, { actId }) {
      const list = actIds?.length ? (answer.list ?? []).map(withActivities(actIds)) : answer.list
      // An answer for some activities tells nothing of the whole.
      return { ...answer, list, extData: actId?.length ? undefined : extData }
    },
  },
)

export const getHotKeyNameListAction = action<{ querySize: number }, { keyNames: string[] }>(
  'GET /api/shop/getHotKeyNameList/{querySize}',
  { entry: 'hotKeyList', guest: true },
)
