import { appKey, storage } from '@/platform/storage'
import { action } from '@/store/action'
import type { Entry } from '@/store/entries'
import { readPageJson, type PageJson } from './format'
import { SPECIAL_PAGE, specialPageCall } from './specialPages'

export { SPECIAL_PAGE }

interface PageRecord {
  title?: string
  jsonData?: string
  showFloatWindow?: boolean | number
}

interface Design {
  title: string
  json: PageJson
  showFloatWindow: boolean
}

// The same text gives the same page: when nothing has changed, nothing is drawn again.
const known = new Map<string | undefined, PageJson>()

interface PageAnswer { page?: PageRecord }

function read({ page }: PageAnswer): Design {
  const text = page?.jsonData
  if (!known.has(text)) known.set(text, readPageJson(text))
  return { title: page?.title ?? '', json: known.get(text)!, showFloatWindow: !!page?.showFloatWindow }
}

// Merchants' pages are for everybody, and pages of the app that show the same one share it.
const userDefinedAction = action<{ id: string, oemId: string }, Design>('GET /api/shop/getShopPageById/{id}', {
  entry: 'userDefinedState', key: ['id'], guest: true, read, fill: ({ id, oemId }) => ({ params: { id }, query: { oemId } }),
})
const userDefinedHomeAction = action<{ type: number }, Design>(specialPageCall(SPECIAL_PAGE.home).endpoint, {
  entry: 'userDefinedHomeState', key: ['type'], guest: true, fill: ({ type }) => specialPageCall(type),
  read(answer: PageAnswer, { type }) {
    if (type === SPECIAL_PAGE.home) setTimeout(() => storage.set(LAST_HOME, answer), 2000)
    return read(answer)
  },
})

/** The home page as it last was stands there at once when the app starts, until the gateway has told how it is now. */
const LAST_HOME = appKey('homePage')
const lastAnswer = storage.get<PageAnswer>(LAST_HOME)
const lastHome = lastAnswer && read(lastAnswer)

/** A merchant's page as it is known now. What came last stays while it is fetched again, and when that fails. */
export interface StoredPage {
  id: string
  /** Fetches the page, unless it is on its way or has just come. */
  load(): void
  readonly design: Partial<Design>
  readonly state: 'coming' | 'here' | 'missing'
  /** The merchant keeps the page for members. */
  readonly isRefused: boolean
}

const stored = (id: string, load: () => unknown, entry: () => Entry<Design>, last?: Design): StoredPage => ({
  id,
  load() {
    const { busy, launchTime = 0 } = entry()
    if (!busy && Date.now() - launchTime > 1000) load()
  },
  get design() { return entry().data ?? last ?? {} },
  get state() {
    const { data, busy, phase } = entry()
    if (data ?? last) return 'here'
    return busy || phase === 'none' ? 'coming' : 'missing'
  },
  get isRefused() { return !!entry().error?.loginNeeded },
})

/** A page by its id; `oemId` is the id of the page that it is a tab of. */
export const pageById = (id: string, oemId = '') =>
  stored(id, () => userDefinedAction({ id, oemId }), () => userDefinedAction.entry({ id }))

export const specialPage = (type: number) =>
  stored('', () => userDefinedHomeAction({ type }), () => userDefinedHomeAction.entry({ type }), type === SPECIAL_PAGE.home ? lastHome : undefined)
