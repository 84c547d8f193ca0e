import { computed, reactive, toRefs } from 'vue'
import { retryOnline } from './online'
import { onShopperChanged } from './shopper'

/** One page as the gateway answers it. Without a total the first page is the only one. */
export interface PageAnswer<Item> { list: Item[], totalSize?: number | string }

export interface PagedList<Item> {
  list: Item[]
  /** Pages that have arrived. */
  page: number
  isLoading: boolean
  hasNoMorePage: boolean
  /** The last page asked for did not come; `load` asks for it again. */
  hasFailed: boolean
  /** What is shown answers an earlier question. */
  isOld: boolean
  /** Asks for the next page, unless one is on its way or all are here. */
  load(): Promise<void>
}

export interface OwnList<Item> extends PagedList<Item> {
  /** How many items there are in all, as the gateway counts. */
  total: number
  /** Asks the same question anew, for all that is here: the shopper keeps their place in it. */
  refresh(): Promise<void>
  /** Asks another question. What is shown stays until there is an answer, and goes when there is none. */
  restart(): Promise<void>
}

/**
 * A list that grows page by page. `fetchPage` tells the shopper itself when it fails, as gateway calls do.
 * Once it has been asked for, it is asked for again for another shopper, and when the phone is online again after a failure.
 */
export function usePagedList<Item>(fetchPage: (page: number, pageSize: number) => Promise<PageAnswer<Item>>, pageSize = 20): OwnList<Item> {
  let question = 0

  async function ask(first: number, last = first) {
    const own = ++question
    state.isLoading = true
    state.hasFailed = false
    try {
      const pages = await Promise.all(Array.from({ length: last - first + 1 }, (_, index) => fetchPage(first + index, pageSize)))
      // An answer to an older question says nothing about this list.
      if (own !== question) return
      const lists = pages.map(({ list }) => list ?? [])
      if (!lists.every(Array.isArray)) throw new TypeError('格式错误')
      if (first === 1) state.total = Number(pages[0]!.totalSize) || 0
      state.list = [...first === 1 ? [] : state.list, ...lists.flat()]
      state.page = last
      state.isOld = false
      state.hasNoMorePage = last >= Math.ceil(state.total / pageSize) || !lists.at(-1)!.length
    } catch (error) {
      if (own === question) {
        state.hasFailed = true
        if (state.isOld) empty()
      }
      if (error instanceof Error) throw error
    } finally {
      if (own === question) state.isLoading = false
    }
  }

  const empty = () => { Object.assign(state, { list: [], page: 0, total: 0, hasNoMorePage: false, isOld: false }) }

  const state = reactive({
    list: [],
    page: 0,
    total: 0,
    isLoading: false,
    hasNoMorePage: false,
    hasFailed: false,
    isOld: false,
    load: async () => {
      if (state.isLoading) return
      if (!state.hasNoMorePage) return ask(state.page + 1)
      // All pages are here, but a later look at them failed.
      if (state.hasFailed) return ask(1)
    },
    refresh: () => ask(1, state.isOld ? 1 : state.page || 1),
    restart() {
      state.isOld = state.page > 0
      return ask(1)
    },
  }) as OwnList<Item>

  onShopperChanged(() => { if (question) void state.refresh() })
  retryOnline(() => state.hasFailed, state.load)
  return state
}

type FetchPage<Item> = (paging: { page: number, pageSize: number }) => Promise<PageAnswer<Item>>

/** Looks for one item of a list, page by page, as far as it takes. */
export async function findItem<Item>(fetchPage: FetchPage<Item>, isIt: (item: Item) => boolean, pageSize = 20) {
  for (let page = 1, total = 1; (page - 1) * pageSize < total; page++) {
    const { list, totalSize } = await fetchPage({ page, pageSize })
    const item = list.find(isIt)
    if (item) return item
    total = Number(totalSize) || 0
  }
}

/** The same list, several items at a time. */
export const inRows = <Item>(source: PagedList<Item>, length: number): PagedList<Item[]> => reactive({
  ...toRefs(source),
  list: computed(() => cut(source.list, length)),
}) as PagedList<Item[]>

/** Cuts a list into pieces; the last one may be shorter. */
export const cut = <Item>(list: Item[], length: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / length) }, (_, piece) => list.slice(piece * length, (piece + 1) * length))
