import type { Id } from '@/lib/id'
import { yuanToCent } from '@/lib/money'
import { getStatisticsDate } from '@/statistics'
import { action } from '@/store/action'
import { PAGED, type Paging } from '@/store/pages'
import { has } from '@/tenant/template'
import { GOODS, type GoodsPage } from './api'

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

/** For lists where the shop's own order can be turned round, too; until the shopper does, it is not named. */
export const anySort = (sort = 'zh', isAsc?: boolean) => sort !== 'zh' || isAsc !== undefined ? { [sort]: isAsc ? 'asc' : 'desc' } : {}

const cents = (yuan: Search['minPrice']) => yuan ? yuanToCent(yuan) : yuan

export const searchBody = (own: object, { keyword, page, pageSize, sort, isAsc, minPrice, maxPrice, ...filters }: Search) => ({
  keyName: keyword,
  page,
  pageSize,
  ...own,
  ...handleSortParams(sort, isAsc),
  minPrice: cents(minPrice),
  maxPrice: cents(maxPrice),
  ...filters,
})

export const SEARCH = `POST ${GOODS}/searchProductListByKeyName` as const

/** Searches by keyword. With `keywordRedirect` 1 the answer may hold a link that the merchant has set for the word. */
export const storeGoodsSearchAction = action<Search & { keywordRedirect?: 0 | 1 }, GoodsPage & { url?: string }>(SEARCH, {
  guest: true, needsSeller: true,
  defaults: has('keywordRedirect') ? { ...PAGED, keywordRedirect: 0 } : PAGED,
  fill: search => ({ data: { ...searchBody({}, search), ...getStatisticsDate() } }),
})

export const listStoreGoodsInGroupAction = action<Search & { groupId?: Id }, GoodsPage>(SEARCH, {
  defaults: PAGED, guest: true, needsSeller: true,
  fill: ({ groupId, ...search }) => ({ data: { ...searchBody({ groupId: Number(groupId) || 0 }, search), ...getStatisticsDate() } }),
})

interface CategorySearch extends Search { categoryId: Id, below?: Id[] }

/** A category's goods, and those of the categories below it, in an order that the shopper chose; its own list knows only one. */
export const sortGoodsInCategoryAction = action<CategorySearch, GoodsPage>(SEARCH, {
  defaults: PAGED, guest: true, needsSeller: true,
  fill: ({ categoryId, below = [], ...search }) => ({
    data: { ...searchBody({ categoryIds: [categoryId, ...below].map(Number) }, search), ...getStatisticsDate() },
  }),
})

export const getHotKeyNameListAction = action<{ querySize: number }, { keyNames: string[] }>(
  'GET /api/shop/getHotKeyNameList/{querySize}',
  { entry: 'hotKeyList', guest: true },
)
