import { computed, reactive, toRefs } from 'vue'
import { inOneGo } from './inOneGo'
import type { Edit } from './loaded'
import { askAgain } from './online'
import { onShopperChanged } from './shopper'

/** One page as the gateway answers it. It counts all items under one name or the other, or not at all. */
export interface PageAnswer<Item> { list: Item[], total?: number, totalSize?: number }

const countOf = ({ total, totalSize }: PageAnswer<unknown>) => total ?? totalSize

/** Positions in a list, the last one included. */
type Stretch = [first: number, last: number]

export interface PagedList<Item> {
  list: Item[]
  /** What tells an item from the others. */
  key?: keyof Item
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
  /** Whoever draws the list can say what is in sight of it. */
  drawnBy(inSight: () => Stretch): void
}

export interface OwnList<Item> extends PagedList<Item> {
  /** How many items there are in all, as the gateway counts. */
  total: number
  /** Asks anew for what is around the shopper's place: at the top that is the first page. What lies below comes again as they scroll. */
  refresh(): Promise<void>
  /** Asks another question. What is shown stays until there is an answer, and goes when there is none. */
  restart(): Promise<void>
  /** Shows what the shopper has done, and does the same to an answer that was asked for before: done twice, an edit must be as done once. */
  change(edit: Edit<Item[]>): void
}

type FetchPage<Item> = (page: number, pageSize: number) => Promise<PageAnswer<Item>>

/**
 * A list that grows page by page. `fetchPage` tells the shopper itself when it fails, as gateway calls do.
 * Once it has been asked for, it is asked for again for another shopper, and when the phone is online again after a failure
 * or a long time. With `key`, a row that has moved to the next page because new ones came in above doesn't stand there twice.
 * `isGone` tells which rows the gateway no longer lists, by what the shopper has done, though they still see them.
 */
export function usePagedList<Item>(fetchPage: FetchPage<Item>, pageSize = 20, key?: keyof Item, isGone?: (item: Item) => boolean): OwnList<Item> {
  let question = 0
  let edits: Edit<Item[]>[] = []
  let inSight: (() => Stretch) | undefined
  /** What failed was a look at pages that are here. */
  let isStale = false
  /** Items have gone from the list since it was asked for: what is yet to come has moved up by as many. */
  let hasShrunk = false
  /** How many items came with each page. */
  let sizes: number[] = []
  const startOf = (page: number) => sizes.slice(0, page - 1).reduce((sum, size) => sum + size, 0)
  const pageOf = (position: number) => sizes.findIndex((_, index) => position < startOf(index + 2)) + 1 || sizes.length

  function take(page: number, answer: PageAnswer<Item>) {
    const count = countOf(answer)
    if (!Array.isArray(answer.list)) throw new TypeError('格式错误')
    const kept = state.list.slice(0, startOf(page))
    const isCounted = count !== undefined
    // Where the gateway counts its items, a later page that comes without any has been lost.
    if (kept.length && !answer.list.length && !isCounted && state.total) throw { ok: false, message: '' }
    // One that knows no pages answers the same each time.
    const isRepeated = kept.length && !isCounted && JSON.stringify(answer.list[0]) === JSON.stringify(kept[0])
    const known = new Set(key && kept.map(item => item[key]))
    const fresh = isRepeated ? [] : answer.list.filter(item => !key || !item[key] || !known.has(item[key]))
    sizes = [...sizes.slice(0, page - 1), fresh.length]
    state.list = [...kept, ...fresh]
    state.page = page
    if (page === 1 || isCounted) state.total = count ?? 0
    state.hasNoMorePage = !answer.list.length || !!isRepeated || isCounted && page >= Math.ceil(count / pageSize)
    state.isOld = false
  }

  /** A page, with those before it to which some of its rows have moved up. */
  async function fetchWhole(page: number) {
    const gone = isGone ? state.list.filter(isGone).length : 0
    const count = Math.min(page, 1 + Math.ceil(gone / pageSize))
    const answers = await Promise.all(Array.from({ length: count }, (_, back) => fetchPage(page - back, pageSize)))
    return count > 1 ? { ...answers[0]!, list: answers.flatMap(({ list }) => list) } : answers[0]!
  }

  /** What comes or goes by an edit belongs to the last page. */
  function apply(edit: Edit<Item[]>) {
    const before = state.list.length
    state.list = edit(state.list)
    hasShrunk ||= state.list.length < before
    if (sizes.length) sizes.push(sizes.pop()! + state.list.length - before)
  }

  async function ask(first: number, last = first) {
    const own = ++question
    edits = []
    hasShrunk = false
    state.isLoading = true
    state.hasFailed = false
    try {
      const pages = Array.from({ length: last - first + 1 }, (_, index) => first + index)
      const answers = await Promise.allSettled(pages.map(fetchWhole))
      // An answer to an older question says nothing about this list.
      if (own !== question) return
      const lost = answers.find(answer => answer.status === 'rejected')
      if (answers.some(answer => answer.status === 'fulfilled')) {
        // Of a page that doesn't come, what is here stays.
        const held = pages.map(page => ({ list: state.list.slice(startOf(page), startOf(page + 1)), total: state.total || undefined }))
        answers.forEach((answer, index) => take(pages[index]!, answer.status === 'fulfilled' ? answer.value : held[index]!))
        edits.forEach(apply)
      }
      if (lost) throw lost.reason
    } catch (error) {
      if (own === question) {
        state.hasFailed = true
        if (state.isOld) empty()
        isStale = first <= state.page
      }
      if (error instanceof Error) throw error
    } finally {
      if (own === question) state.isLoading = false
    }
  }

  function empty() {
    sizes = []
    Object.assign(state, { list: [], page: 0, total: 0, hasNoMorePage: false, isOld: false })
  }

  const state = reactive({
    list: [],
    key,
    page: 0,
    total: 0,
    isLoading: false,
    hasNoMorePage: false,
    hasFailed: false,
    isOld: false,
    load: async () => {
      if (state.isLoading) return
      if (state.hasFailed && isStale) return state.refresh()
      const next = state.page + 1
      if (!state.hasNoMorePage) return ask(hasShrunk ? Math.min(next, Math.floor(state.list.length / pageSize) + 1) : next, next)
    },
    // A page that has just come back into sight finds its place in the same moment.
    refresh: inOneGo(async () => {
      if (state.isOld || !state.page) return ask(1)
      const [first, last] = inSight?.() ?? [0, state.list.length - 1]
      return ask(pageOf(first), Math.max(pageOf(first), pageOf(last)))
    }),
    restart() {
      state.isOld = state.page > 0
      return ask(1)
    },
    drawnBy(sight: () => Stretch) { inSight = sight },
    change(edit: Edit<Item[]>) {
      edits.push(edit)
      apply(edit)
    },
  }) as OwnList<Item>

  const askAnew = () => { if (question) void state.refresh() }
  onShopperChanged(askAnew)
  askAgain(() => state.hasFailed, () => state.hasFailed ? state.load() : askAnew())
  return state
}

/** Looks for one item of a list, page by page, as far as it takes. */
export async function findItem<Item>(fetchPage: FetchPage<Item>, isIt: (item: Item) => boolean, pageSize = 20) {
  for (let page = 1; ; page++) {
    const answer = await fetchPage(page, pageSize)
    const item = answer.list.find(isIt)
    if (item || !answer.list.length || page * pageSize >= (countOf(answer) ?? Infinity)) return item
  }
}

/** The same list, several items at a time. */
export const inRows = <Item>(source: PagedList<Item>, length: number) => reactive({
  ...toRefs(source),
  key: undefined,
  list: computed(() => cut(source.list, length)),
  drawnBy: (rows: () => Stretch) => source.drawnBy(() => [rows()[0] * length, (rows()[1] + 1) * length - 1]),
}) as PagedList<Item[]>

/** Cuts a list into pieces; the last one may be shorter. */
export const cut = <Item>(list: Item[], length: number): Item[][] =>
  Array.from({ length: Math.ceil(list.length / length) }, (_, piece) => list.slice(piece * length, (piece + 1) * length))
