import { shallowReactive } from 'vue'

/** What a page lives on: an answer that is asked for as the page opens, and again whenever it says so. */
export interface Loaded<Data> {
  data?: Data
  /** Why the last call gave nothing. */
  problem?: string
  load(): Promise<void>
}

/** `fetch` tells the shopper itself when it fails, as gateway calls do. The last answer stays until there is a new one. */
export function useLoaded<Data>(fetch: () => Promise<Data>): Loaded<Data> {
  let question = 0
  const state: Loaded<Data> = shallowReactive({
    async load() {
      const own = ++question
      state.problem = undefined
      try {
        const data = await fetch()
        if (own === question) state.data = data
      } catch (failure) {
        const { message, loginNeeded } = failure as { message?: string, loginNeeded?: boolean }
        if (own === question) state.problem = message || (loginNeeded ? '登录后才能查看' : '没有加载成功')
        if (failure instanceof Error) throw failure
      }
    },
  })
  void state.load()
  return state
}
