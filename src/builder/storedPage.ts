import { shallowReactive } from 'vue'
import { send, STORE_ROAD, type Call } from '@/gateway'
import { toast } from '@/platform/toast'
import { readPageJson, type PageJson } from './format'

/** The pages with a fixed job. */
export const SPECIAL_PAGE = { home: 1, userCenter: 3, category: 4, about: 5, live: 6, tasks: 7 } as const

/** The app runs under this number among the merchant's clients. */
export const PLATFORM_CODE = 1

interface PageRecord {
  id: string | number
  title?: string
  jsonData?: string
  showFloatWindow?: boolean | number
}

/** A merchant's page as the gateway last gave it. All that show the same page share it. */
export interface StoredPage {
  id: string
  title: string
  json: PageJson
  showFloatWindow: boolean
  isLoading: boolean
  /** The last call brought nothing; what came before it stays. */
  hasFailed: boolean
  isReady: boolean
  load(): Promise<void>
}

function createPage(id: string, call: Call): StoredPage {
  let question = 0
  let text: string | undefined

  const page: StoredPage = shallowReactive({
    id,
    title: '',
    json: {},
    showFloatWindow: false,
    isLoading: false,
    hasFailed: false,
    isReady: false,
    async load() {
      const own = ++question
      page.isLoading = true
      // These pages are for everybody: a login that has run out doesn't matter.
      const outcome = await send<{ page?: PageRecord }>({ ...call, keepLogin: true }, STORE_ROAD)
      if (own !== question) return
      page.isLoading = false
      page.hasFailed = !outcome.ok
      if (!outcome.ok) return void (outcome.message && toast(outcome.message))
      const record = outcome.body.page
      page.title = record?.title ?? ''
      page.showFloatWindow = !!record?.showFloatWindow
      // The same page again is left alone, and with it all that the shopper sees.
      if (!page.isReady || text !== record?.jsonData) page.json = readPageJson(record?.jsonData)
      text = record?.jsonData
      page.isReady = true
    },
  })
  return page
}

const pages = new Map<string, StoredPage>()

function sharedPage(key: string, id: string, call: Call) {
  if (!pages.has(key)) pages.set(key, createPage(id, call))
  return pages.get(key)!
}

/** A page by its id; `oemId` names the page that it is a tab of. */
export const pageById = (id: string, oemId = '') =>
  sharedPage(`id ${id}`, id, { endpoint: 'GET /api/shop/getShopPageById/{id}', params: { id }, query: { oemId } })

export const specialPage = (type: number) =>
  sharedPage(`type ${type}`, '', { endpoint: 'GET /api/shop/getShopPage/{type}/{platform}', params: { type, platform: PLATFORM_CODE } })
