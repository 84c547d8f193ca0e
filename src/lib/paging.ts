import { computed, reactive, toRefs } from 'vue'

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
  /** Asks for the next page, unless one is on its way or all are here. */
  load(): Promise<void>
  /** Starts over; what is shown stays until the first page is here. */
  reload(): Promise<void>
  /** Starts over with an empty list, for another question than before. */
  restart(): Promise<void>
}

interface OwnList<Item> extends PagedList<Item> {
  /** How many items there are in all, as the gateway counts. */
  total: number
  /** Starts over for another question than before. What is shown stays until there is an answer, and goes when there is none. */
  renew(): Promise<void>
  /** Asks anew for all that is here, so that the shopper keeps their place in it. */
  refresh(): Promise<void>
}

/** A list that grows page by page. `fetchPage` tells the shopper itself when it fails, as gateway calls do. */
export function usePagedList<Item>(fetchPage: (page: number, pageSize: number) => Promise<PageAnswer<Item>>, pageSize = 20): OwnList<Item> {
  let totalPage: number | undefined
  let question = 0

  async function ask(first: number, last = first) {
    const own = ++question
    state.isLoading = true
    state.hasFailed = false
    try {
      const pages = await Promise.all(Array.from({ length: last - first + 1 }, (_, index) => fetchPage(first + index, pageSize)))
      // An answer to an older question says nothing about this list.
      if (own !== question) return
      if (!pages.every(({ list }) => Array.isArray(list))) throw new TypeError('格式错误')
      if (first === 1) totalPage = undefined
      totalPage ??= Math.ceil(Number(pages[0]!.totalSize) / pageSize) || 1
      state.list = [...first === 1 ? [] : state.list, ...pages.flatMap(({ list }) => list)]
      state.page = last
      state.total = Number(pages[0]!.totalSize) || 0
      state.hasNoMorePage = last >= totalPage || !pages.at(-1)!.list.length
    } catch (error) {
      if (own === question) state.hasFailed = true
      if (error instanceof Error) throw error
    } finally {
      if (own === question) state.isLoading = false
    }
  }

  const empty = () => { Object.assign(state, { list: [], page: 0, total: 0, hasNoMorePage: false }) }

  const state = reactive({
    list: [],
    page: 0,
    total: 0,
    isLoading: false,
    hasNoMorePage: false,
    hasFailed: false,
    load: async () => {
      if (state.isLoading) return
      if (!state.hasNoMorePage) return ask(state.page + 1)
      // All pages are here, but a later look at them failed.
      if (state.hasFailed) return ask(1)
    },
    reload: () => ask(1),
    refresh: () => ask(1, state.page || 1),
    async renew() {
      try {
        await ask(1)
      } finally {
        if (state.hasFailed) empty()
      }
    },
    restart() {
      empty()
      return ask(1)
    },
  }) as OwnList<Item>
  return state
}

/** The same list, several items at a time. */
export const inRows = <Item>(source: PagedList<Item>, length: number): PagedList<Item[]> => reactive({
  ...toRefs(source),
  list: computed(() => cut(source.list, length)),
}) as PagedList<Item[]>

/** Cuts a list into pieces; the last one may be shorter. */
export const cut = <Item>(list: Item[], length: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / length) }, (_, piece) => list.slice(piece * length, (piece + 1) * length))
