import { MEMBERS, request } from '@/gateway'
import { Id } from '@/lib/id'
import { visitFields } from '@/statistics'
import { pageOf } from '@/store/pages'

const favourite = {
  prodId: Id,
  name: '',
  masterImgUrl: '',
  sellPrice: 0,
  /** What the goods cost when they became a favourite. */
  favoritesSellPrice: 0,
  favoritesCount: 0,
}

/** The shopper's favourites: with `flag` 1 only those bought before. */
export const fetchFavourites = (flag: 0 | 1, page: number, pageSize: number) =>
  request('GET /api/shop/getFavoritesList/{flag}/{page}/{pageSize}', { ...MEMBERS, holds: pageOf(favourite), params: { flag, page, pageSize } })

/** `status` 1: the goods are among the favourites. */
export const fetchFavourite = (prodId: Id) => request('GET /api/shop/getProdFavoritesStatus/{prodId}', { holds: { status: 0 }, params: { prodId } })

export const saveFavourite = (prodId: Id) =>
  request('POST /api/shop/saveUserFavorites', { query: { prodId }, data: { prodId, ...visitFields() } })
export const removeFavourites = (ids: Id[]) => request('POST /api/shop/delUserFavorites', { data: ids })
