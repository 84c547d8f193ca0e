import { computed, reactive } from 'vue'
import type { PagedList } from '@/lib/paging'
import { onLogin, onPullDownRefresh, onShow } from '@/navigation'
import type { Action } from './action'
import { PAGED, type Page, type Paging } from './pages'

/**
 * A list that pages share, for the kit's lists: what one page loads or reloads, the others show too.
 * `question` is what the list is about, and may change with the page.
 */
export function usePagedEntry<Item, Question extends Paging>(ask: Action<Question, Page<Item>>, question: () => Question): PagedList<Item> {
  const entry = computed(() => ask.entry(question()))
  const load = async (page?: number) => {
    // The entry tells of a failed call; only a fault of the app goes on.
    await (ask as (payload: Question) => Promise<unknown>)({ ...question(), page }).catch(error => { if (error instanceof Error) throw error })
  }
  const list: PagedList<Item> = reactive({
    list: computed(() => entry.value.data?.list ?? []),
    page: computed(() => entry.value.data?.page ?? 0),
    isLoading: computed(() => entry.value.busy),
    hasNoMorePage: computed(() => !!entry.value.data?.isComplete),
    // A call that wants a login first ends without an answer; asking again by itself would go on for ever.
    hasFailed: computed(() => entry.value.phase === 'error' || (entry.value.phase === 'prepare' && !entry.value.busy)),
    load: async () => {
      if (list.isLoading) return
      if (!list.hasNoMorePage) return load(entry.value.data && list.page + 1)
      // All pages are here, but a later look at them failed.
      if (list.hasFailed) return load()
    },
    reload: () => load(),
    restart: () => load(),
  }) as PagedList<Item>
  return list
}

/** Asks again for a list as long as it is now, so that the shopper keeps their place in it. */
export async function reloadInPlace<Item, Question extends Paging>(ask: Action<Question, Page<Item>>, question: Question) {
  const { pageSize = PAGED.pageSize } = question
  const pagesOf = (held?: Page<Item>) => Math.ceil((held?.list.length ?? 0) / pageSize) || 1
  await (ask as (payload: Question) => Promise<unknown>)({ ...question, pageSize: pagesOf(ask.entry(question).data) * pageSize })
  ask.update(held => ({ ...held, page: pagesOf(held) }), question)
}

/** A list that changes while the shopper is elsewhere: it is asked for again whenever its page comes to the top. */
export function useLiveEntry<Item>(ask: Action<Paging, Page<Item>>): PagedList<Item> {
  const question = { pageSize: PAGED.pageSize }
  const refresh = () => reloadInPlace(ask, question)
  onShow(refresh)
  onLogin(refresh)
  onPullDownRefresh(refresh)
  return usePagedEntry(ask, () => question)
}
