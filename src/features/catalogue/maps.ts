/*
 * Offers the map apps that suit the phone's system and opens a store in one of them. Each entry
 * pairs an address with a function that turns a place into that app's own query fields; `openMap`
 * joins the two. The list is chosen once, when the module loads.
 */
import { os } from '@/platform/device'
import { openApp, openUrl } from '@/platform/openUrl'
import { toast } from '@/platform/toast'
import { tenant } from '@/tenant/profile'
import type { Store } from './stores'

type Place = Pick<Store, 'saleroomName' | 'latitude' | 'longitude'>

interface MapApp { name: string, address: string, query: (place: Place) => Record<string, string | number | undefined> }

/**
 * Baidu's own coordinates are BD-09, so `coord_type` has to say that these are GCJ-02, or the pin
 * would be off.
 */
const marker = (system: string) => ({ saleroomName, latitude, longitude }: Place) =>
  ({ location: `${latitude},${longitude}`, title: saleroomName, content: saleroomName, coord_type: 'gcj02', src: `${system}.${tenant.deployment.MAP_ACCOUNT}` })
/**
 * `dev` 0 says that the coordinates are already shifted to GCJ-02.
 */
const view = ({ saleroomName, latitude, longitude }: Place) =>
  ({ sourceApplication: tenant.profile.NAME, poiname: saleroomName, lat: latitude, lon: longitude, dev: 0 })

/** The map apps that people have on their phones. */
export const mapApps: MapApp[] = os === 'ios'
  ? [
    {
      name: 'Apple地图',
      address: 'https://maps.apple.com/',
      query: ({ saleroomName, latitude, longitude }) => ({ q: saleroomName, ll: `${latitude},${longitude}`, spn: '0.008766,0.019441' }),
    },
    { name: '百度地图', address: 'baidumap://map/marker', query: marker('ios') },
    { name: '高德地图', address: 'iosamap://viewMap', query: view },
  ]
  : [
    { name: '百度地图', address: 'baidumap://map/marker', query: marker('andr') },
    { name: '高德地图', address: 'androidamap://viewMap', query: view },
  ]

/** Shows a store in a map app. */
export async function openMap({ address, query }: MapApp, store: Place) {
  // Escaping keeps a name such as 茶&酒 in one field; an undefined value is sent empty.
  const fields = Object.entries(query(store)).map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`)
  const url = `${address}?${fields.join('&')}`
  // A web address needs no installed app, so only the other schemes can end in the toast.
  if (address.startsWith('https:')) openUrl(url)
  else if (!await openApp(url)) toast(os === 'ios' ? '未安装该地图App' : '本机未安装指定的地图应用')
}
