import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { jumpTo } from '@/navigation'
import type { Position } from '@/platform/location'
import { handOff } from '@/store/handOff'
import { tenant } from '@/tenant/profile'

/** A shop that one can walk into. */
export interface Store {
  id: number
  saleroomName: string
  provinceName?: string
  cityName?: string
  regionName?: string
  address?: string
  /** In metres, from the place that was asked about. */
  distance?: number
  businessTime?: string
  linkMobile?: string
  linkPhone?: string
  imgList?: { url: string }[]
  latitude?: number
  longitude?: number
}

interface Area { provinceId: Id, cityId?: Id, regionId?: Id }

/** The stores nearest to a place, or those of an area. */
export const fetchStores = async (where: Partial<Position> | Area, pageSize: number): Promise<Store[]> =>
  (await oldRequest<{ list?: Store[] }>('POST /api/saleroom/getSaleroomList', { body: 'form', data: { page: 1, pageSize, ...where } })).list ?? []

/** Where to look for stores while the phone doesn't know its place. */
const [longitude = 0, latitude = 0] = tenant.deployment.DEFAULT_POSITION.split(',').map(Number)
export const DEFAULT_PLACE: Position = { longitude, latitude }

export function distanceText(metres?: number | string): string {
  const distance = Number(metres ?? NaN)
  if (Number.isNaN(distance)) return ''
  if (distance <= 100) return '<100m'
  return distance < 1000 ? `${distance.toFixed(2)}m` : `${(distance / 1000).toFixed(2)}km`
}

export const addressOf = ({ provinceName = '', cityName = '', regionName = '', address = '' }: Store) =>
  provinceName + cityName + regionName + address

export const phonesOf = ({ linkMobile, linkPhone }: Store) => [linkMobile, linkPhone].filter(phone => !!phone) as string[]

/** The page of a store shows what the list knew of it. */
const opened = handOff<Store>('storeDetail')

/** Who comes by a shared link has no list behind them: the store is looked for among all, and its distance says nothing. */
export async function findStore(id?: string): Promise<Store | undefined> {
  const store = opened.read()
  if (!id || String(store?.id) === id) return store
  const shared = (await fetchStores(DEFAULT_PLACE, 200)).find(one => String(one.id) === id)
  return shared && { ...shared, distance: undefined }
}

export function openStore(store: Store) {
  opened.give(store)
  jumpTo(`/pages/goods/store-detail?id=${store.id}`)
}
