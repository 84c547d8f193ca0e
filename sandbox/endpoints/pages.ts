/*
 * Answers the shop's page lookups from the seeded pages, by id or by type. Each record carries the
 * page's design as a JSON string inside the answer.
 */
import type { Endpoints } from '../call'
import { pages, specialPages } from '../seed/pages'
import { floatWindow } from '../seed/pages/floatWindow'

/**
 * An undefined page brings the default into play, so a type without a special page is looked up
 * once more in pages; if that fails too, the answer is an empty object.
 */
const record = (id: string, page = pages[id]) => page
  ? { page: { id, title: page.title, jsonData: JSON.stringify(page.json), showFloatWindow: !!page.showFloatWindow } }
  : {}

export default {
  'GET /api/shop/getShopPageById/{id}': ({ params }) => record(params.id!),
  'GET /api/shop/getShopPage/{type}/{platform}': ({ params, headers }) => {
    const page = specialPages[params.type!]
    // Both demo tenants show one shop, each under its own name.
    return record(params.type!, page && headers.oemid === '100002' ? { ...page, title: page.title.replace('山野集', '橙意生活') } : page)
  },
  'GET /api/shop/getFloatWindow/{platform}': () => ({ page: floatWindow }),
  'GET /api/temporary/getPic': () => ({ picUrl: '/static/invite/background.png' }),
} satisfies Endpoints
