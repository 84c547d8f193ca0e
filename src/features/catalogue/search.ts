import { EVERYBODY, request } from '@/gateway'
import { Id } from '@/lib/id'
import { Link } from '@/lib/link'
import { yuanToCent } from '@/lib/money'
import { visitFields } from '@/statistics'
import { has } from '@/tenant/template'
import { GOODS, type Paging } from './api'
import { category } from './categories'
import { listedGoods } from './record'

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

const sortBy = (sort = '', isAsc = false) => SORTS.includes(sort) ? { [sort]: isAsc ? 'asc' : 'desc' } : {}

/** For lists where the shop's own order can be turned round, too; until the shopper does, it is not named. */
export const anySort = (sort = 'zh', isAsc?: boolean) => sort !== 'zh' || isAsc !== undefined ? { [sort]: isAsc ? 'asc' : 'desc' } : {}

const cents = (yuan: Search['minPrice']) => yuan ? yuanToCent(yuan) : yuan

export const searchBody = (own: object, { keyword, page = 1, pageSize = 10, sort, isAsc, minPrice, maxPrice, ...filters }: Search) => ({
  keyName: keyword,
  page,
  pageSize,
  ...own,
  ...sortBy(sort, isAsc),
  minPrice: cents(minPrice),
  maxPrice: cents(maxPrice),
  ...filters,
})

export const SEARCH = `POST ${GOODS}/searchProductListByKeyName` as const

/** Searches within what `own` names. */
const searchIn = <Shape extends object>(own: object, search: Search, holds: Shape) =>
  request(SEARCH, { ...EVERYBODY, needsSeller: true, holds, data: { ...searchBody(own, search), ...visitFields() } })

/** Searches by keyword. With `keywordRedirect` 1 the answer may hold a link that the merchant has set for the word. */
export const searchGoods = (search: Search & { keywordRedirect?: 0 | 1 }) =>
  searchIn(has('keywordRedirect') ? { keywordRedirect: 0 } : {}, search, { ...listedGoods, url: Link })

export const searchGroup = ({ groupId, ...search }: Search & { groupId: Id }) => searchIn({ groupId }, search, listedGoods)

/** A category's goods, and those of the categories below it, in an order that the shopper chose; its own list knows only one. */
export const searchCategories = (categoryIds: Id[], search: Search) => searchIn({ categoryIds }, search, listedGoods)

export const fetchHotWords = async (querySize: number) => (await request('GET /api/shop/getHotKeyNameList/{querySize}', {
  ...EVERYBODY, holds: { keyNames: [''] }, params: { querySize },
})).keyNames

/** What a list of goods can be filtered by, given how it is filtered now. */
export const fetchBrands = async (data: object) => (await request('POST /api/shop/getNewBrandList', {
  ...EVERYBODY, needsSeller: true, holds: { brandList: [{ brandId: Id, brandName: '' }] }, data,
})).brandList
export const fetchFilterCategories = async (data: object) => (await request('POST /api/shop/getNewCategoryList', {
  ...EVERYBODY, needsSeller: true, holds: { categoryId: [category] }, data,
})).categoryId
