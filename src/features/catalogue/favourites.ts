import { MEMBERS, request } from '@/gateway'
import type { Paging } from '@/store/pages'
import { pageOf } from '@/store/pages'
import { getStatisticsDate } from '@/statistics'

const favourite = {
  prodId: 0,
  name: '',
  masterImgUrl: '',
  sellPrice: 0,
  /** What the goods cost when they became a favourite. */
  favoritesSellPrice: 0,
  favoritesCount: 0,
}

/** The shopper's favourites: with `flag` 1 only those bought before. */
export const fetchFavourites = (flag: 0 | 1, { page = 1, pageSize = 10 }: Paging = {}) =>
  request('GET /api/shop/getFavoritesList/{flag}/{page}/{pageSize}', { ...MEMBERS, holds: pageOf(favourite), params: { flag, page, pageSize } })

export const isFavourite = async (prodId: number) =>
  (await request('GET /api/shop/getProdFavoritesStatus/{prodId}', { holds: { status: 0 }, params: { prodId } })).status === 1

export const saveFavourite = (prodId: number) =>
  request('POST /api/shop/saveUserFavorites', { query: { prodId }, data: { prodId, ...getStatisticsDate() } })
export const removeFavourites = (ids: number[]) => request('POST /api/shop/delUserFavorites', { data: ids })
