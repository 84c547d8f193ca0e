import { computed, reactive } from 'vue'
import type { Loaded } from '@/lib/loaded'
import type { Action } from './action'

/** An answer that pages share, for `KitLoaded`: what came last shows at once while it is asked for again. The page says when. */
export function useLoadedEntry<Answer extends object, Payload extends object>(ask: Action<Payload, Answer>, payload = {} as Payload): Loaded<Answer> {
  const entry = computed(() => ask.entry(payload))
  return reactive({
    data: computed(() => entry.value.data),
    problem: computed(() => entry.value.phase === 'error' ? entry.value.error?.message || '没有加载成功' : undefined),
    // The entry tells of a failed call; only a fault of the app goes on.
    load: async () => { await (ask as (payload: Payload) => Promise<Answer>)(payload).catch(error => { if (error instanceof Error) throw error }) },
  }) as Loaded<Answer>
}
