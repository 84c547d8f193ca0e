import { shallowReactive } from 'vue'
import { EVERYBODY, request, type Failure } from '@/gateway'
import { appEvents } from '@/lib/events'
import { isRecent } from '@/lib/recent'
import { readAs, type Held } from '@/lib/shape'
import { appKey, storage } from '@/platform/storage'
import { readPageJson, type PageJson } from './format'
import { SPECIAL_PAGE, specialPageCall } from './specialPages'

export { SPECIAL_PAGE }

const answer = { page: { title: '', jsonData: '', showFloatWindow: false } }
type Answer = Held<typeof answer>

interface Design {
  title: string
  json: PageJson
  showFloatWindow: boolean
}

// The same text gives the same page: when nothing has changed, nothing is drawn again.
const known = new Map<string, PageJson>()

function read({ page: { jsonData, ...page } }: Answer): Design {
  if (!known.has(jsonData)) known.set(jsonData, readPageJson(jsonData))
  return { ...page, json: known.get(jsonData)! }
}

/** A merchant's page as it is known now. What came last stays while it is fetched again, and when that fails. */
export interface StoredPage {
  readonly id: string
  readonly design: Partial<Design>
  readonly state: 'coming' | 'here' | 'missing'
  /** The merchant keeps the page for members. */
  readonly isRefused: boolean
  /** Fetches the page, unless it is on its way or has just come. */
  load(): Promise<void>
}

/** Pages of the app that show the same page of the merchant share it. */
const pages = new Map<string, StoredPage>()
appEvents.on('personLeft', () => pages.clear())

function stored(key: string, id: string, fetch: () => Promise<Answer>, last?: Design): StoredPage {
  let isComing = false
  let time = 0
  const page = pages.get(key) ?? shallowReactive({
    id,
    design: last ?? {},
    state: last ? 'here' : 'coming',
    isRefused: false,
    async load() {
      if (isComing || isRecent(time, 1000)) return
      isComing = true
      const isNew = page.state !== 'here'
      if (isNew) Object.assign(page, { state: 'coming' })
      try {
        Object.assign(page, { design: read(await fetch()), state: 'here', isRefused: false })
        time = Date.now()
      } catch (failure) {
        Object.assign(page, { isRefused: !!(failure as Failure).loginNeeded, ...isNew && { state: 'missing' } })
        if (failure instanceof Error) throw failure
      } finally {
        isComing = false
      }
    },
  } satisfies StoredPage)
  pages.set(key, page)
  return page
}

/** A page by its id; `oemId` is the id of the page that it is a tab of. */
export const pageById = (id: string, oemId = '') => stored(id, id, () =>
  request('GET /api/shop/getShopPageById/{id}', { ...EVERYBODY, params: { id }, query: { oemId }, holds: answer }))

/** The home page as it last was stands there at once when the app starts, until the gateway has told how it is now. */
const LAST_HOME = appKey('homePage')
const lastHome = readAs(answer, storage.get(LAST_HOME))

async function fetchSpecial(type: number) {
  const { endpoint, params } = specialPageCall(type)
  const page = await request(endpoint, { ...EVERYBODY, params, holds: answer })
  if (type === SPECIAL_PAGE.home) setTimeout(() => storage.set(LAST_HOME, page), 2000)
  return page
}

export const specialPage = (type: number) =>
  stored(`special ${type}`, '', () => fetchSpecial(type), type === SPECIAL_PAGE.home && lastHome ? read(lastHome) : undefined)
