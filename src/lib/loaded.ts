import { shallowReactive } from 'vue'
import { inOneGo } from './inOneGo'
import { askAgain } from './online'
import { onShopperChanged } from './shopper'

/** What a page lives on: an answer that is asked for as the page opens, and again whenever it says so. */
export interface Loaded<Data> {
  data?: Data
  /** Why the last call gave nothing. */
  problem?: string
  load(): Promise<void>
  /** Shows what the shopper has done, and does the same to an answer that was asked for before. */
  change(edit: Edit<Data | undefined>): void
}

export type Edit<Data> = (data: Data) => Data

/** What the shopper reads where a call has given nothing. The app's own faults are none of their business. */
function problemOf(failure: unknown) {
  const { message, loginNeeded } = failure instanceof Error ? {} : failure as { message?: string, loginNeeded?: boolean }
  return message || (loginNeeded ? '登录后才能查看' : '没有加载成功')
}

/**
 * `fetch` tells the shopper itself when it fails, as gateway calls do. The last answer stays until there is a new one.
 * It is asked for again for another shopper, and when the phone is online again after a failure or a long time.
 */
export function useLoaded<Data>(fetch: () => Promise<Data>): Loaded<Data> {
  let question = 0
  let edits: Edit<Data | undefined>[] = []

  async function ask() {
    const own = ++question
    edits = []
    state.problem = undefined
    try {
      const answer: Data | undefined = await fetch()
      if (own !== question) return
      state.data = edits.reduce<Data | undefined>((data, edit) => edit(data), answer)
      if (!state.data) state.problem = '暂无数据'
    } catch (failure) {
      if (own === question) state.problem = problemOf(failure)
      if (failure instanceof Error) throw failure
    }
  }

  const state: Loaded<Data> = shallowReactive({
    load: inOneGo(ask),
    change(edit) {
      edits.push(edit)
      state.data = edit(state.data)
    },
  })
  onShopperChanged(state.load)
  askAgain(() => state.problem, state.load)
  void ask()
  return state
}
