/*
 * Lists the seeded stores, nearest first from a given position or narrowed down by region. A
 * second, unpaged list gives name, contact and joined address.
 */
import { regionName } from '../areas'
import type { Endpoints } from '../call'
import { pageOf } from '../protocol'
import { stores } from '../seed/stores'

/** Metres between two places on the earth. */
function distance(a: { longitude: number, latitude: number }, b: { longitude: number, latitude: number }) {
  const rad = (degrees: number) => degrees * Math.PI / 180
  // Treats the surface as flat between the two points: a degree of longitude shrinks with the
  // cosine of the mean latitude, to about 0.87 at 30 degrees.
  const x = rad(b.longitude - a.longitude) * Math.cos(rad(a.latitude + b.latitude) / 2)
  return Math.round(Math.hypot(x, rad(b.latitude - a.latitude)) * 6_371_000)
}

export default {
  'POST /api/saleroom/getSaleroomList': ({ data }) => {
    if (!data.provinceId) {
      const here = { longitude: Number(data.longitude), latitude: Number(data.latitude) }
      // The map makes new objects and a new array, so sorting leaves the shared seed in its order.
      return pageOf(stores.map(store => ({ ...store, distance: distance(here, store) })).sort((a, b) => a.distance - b.distance), data)
    }
    const { provinceId, cityId, regionId } = data
    const names = [provinceId, cityId, regionId].filter(Boolean).map(id => regionName(id))
    // Names are compared by position: province, city, region. Levels may therefore be left out
    // from the end only; with province and city given, any region passes.
    return pageOf(stores.filter(({ provinceName, cityName, regionName }) => names.every((name, level) => [provinceName, cityName, regionName][level] === name)), data)
  },
  'GET /api/shopStore/list/{seller}': () => ({
    list: stores.map(store => ({
      storeId: store.id, storeName: store.saleroomName, storeContact: store.linkPhone || store.linkMobile,
      storeAddress: store.provinceName + store.cityName + store.regionName + store.address,
    })),
  }),
} satisfies Endpoints
