import { request } from '@/gateway'
import { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'
import { jumpTo } from '@/navigation'
import type { Position } from '@/platform/location'
import { handOff } from '@/store/handOff'
import { tenant } from '@/tenant/profile'

const store = {
  id: Id,
  saleroomName: '',
  provinceName: '',
  cityName: '',
  regionName: '',
  address: '',
  /** In metres, from the place that was asked about. */
  distance: Number,
  businessTime: '',
  linkMobile: '',
  linkPhone: '',
  imgList: [{ url: '' }],
  latitude: Number,
  longitude: Number,
}
/** A shop that one can walk into. */
export interface Store extends Held<typeof store> {}

interface Area { provinceId: Id, cityId?: Id, regionId?: Id }

/** The stores nearest to a place, or those of an area. */
export const fetchStores = async (where: Position | Area, pageSize: number) =>
  (await request('POST /api/saleroom/getSaleroomList', { holds: { list: [store] }, body: 'form', data: { page: 1, pageSize, ...where } })).list

/** Where to look for stores while the phone doesn't know its place. */
const [longitude = 0, latitude = 0] = tenant.deployment.DEFAULT_POSITION.split(',').map(Number)
export const DEFAULT_PLACE: Position = { longitude, latitude }

export function distanceText(metres?: number): string {
  if (metres === undefined) return ''
  if (metres <= 100) return '<100m'
  return metres < 1000 ? `${metres.toFixed(2)}m` : `${(metres / 1000).toFixed(2)}km`
}

export const addressOf = ({ provinceName, cityName, regionName, address }: Store) => provinceName + cityName + regionName + address

export const phonesOf = ({ linkMobile, linkPhone }: Store) => [linkMobile, linkPhone].filter(Boolean)

/** The page of a store shows what the list knew of it. */
const opened = handOff('storeDetail', store)

/** Who comes by a shared link has no list behind them: the store is looked for among all, and its distance says nothing. */
export async function findStore(id: Id): Promise<Store | undefined> {
  const known = opened.read()
  if (!id || known?.id === id) return known
  const shared = (await fetchStores(DEFAULT_PLACE, 200)).find(one => one.id === id)
  return shared && { ...shared, distance: undefined }
}

export function openStore(store: Store) {
  opened.give(store)
  jumpTo(`/pages/goods/store-detail?id=${store.id}`)
}
