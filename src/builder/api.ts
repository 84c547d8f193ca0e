import { oldRequest } from '@/gateway'
import { readJson, unpack } from '@/lib/json'
import { action } from '@/store/action'
import { tenant } from '@/tenant/profile'
import { SPECIAL_PAGE, specialPageCall } from './specialPages'

interface TabBarDesign { tabBar?: object, tabBarId?: string, bgColorType?: string }

/** The tab bar as the merchant has designed it; it comes as a text within a text. */
export const tabBarDesignAction = action<object, TabBarDesign>(specialPageCall(SPECIAL_PAGE.tabBar).endpoint, {
  guest: true, fill: () => specialPageCall(SPECIAL_PAGE.tabBar),
  read({ page }: { page?: string }) {
    const { tabBar, ...look } = readJson<Omit<TabBarDesign, 'tabBar'> & { tabBar?: string }>(page, {})
    return { ...look, tabBar: unpack<object>(tabBar ?? '') }
  },
})

/** What the merchant has set for a page of the app. */
export const pageConfigAction = action<{ path: string }>('POST /pageconfig/getConfig', {
  guest: true, body: 'form', fill: ({ path }) => ({ data: { pageCode: path, oemId: tenant.profile.PACK_OEM_ID } }),
})

/** The address of a picture that the platform has put up for a while. */
export const fetchPicture = async () => (await oldRequest<{ picUrl: string }>('GET /api/temporary/getPic')).picUrl
