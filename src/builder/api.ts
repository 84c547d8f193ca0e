import { EVERYBODY, request } from '@/gateway'
import { asIs, byName } from '@/lib/shape'
import { tenant } from '@/tenant/profile'
import { SPECIAL_PAGE, specialPageCall } from './specialPages'

/** The tab bar as the merchant has designed it; it comes as a text within a text. */
export async function fetchTabBarDesign() {
  const { endpoint, params } = specialPageCall(SPECIAL_PAGE.tabBar)
  const look = { tabBar: byName(asIs), tabBarId: String, bgColorType: String }
  return (await request(endpoint, { ...EVERYBODY, params, holds: { page: look } })).page
}

/** What the merchant has set for a page of the app. */
export const fetchPageConfig = (path: string) =>
  request('POST /pageconfig/getConfig', { ...EVERYBODY, body: 'form', data: { pageCode: path, oemId: tenant.profile.PACK_OEM_ID } })

/** The address of a picture that the platform has put up for a while. */
export const fetchPicture = async () => (await request('GET /api/temporary/getPic', { holds: { picUrl: '' } })).picUrl
