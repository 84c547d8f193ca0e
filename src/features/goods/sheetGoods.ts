import { computed, shallowRef, watch } from 'vue'
import type { Id } from '@/lib/id'
import { fetchGoods } from './api'
import type { Goods } from './goods'

interface Wanted { isShow?: boolean, given?: Goods, prodId: Id, actId: Id }

/**
 * The goods of a sheet: the page's own, or those that it asks for when it opens. `onFailure` hears which goods are
 * still there when others, to which a size or colour leads, can't be had.
 */
export function useSheetGoods(source: () => Wanted, onFailure: (held?: Goods) => void) {
  const fetched = shallowRef<Goods>()
  /** What was asked for last; empty once the sheet is closed, as it asks anew when it opens again. */
  let question = ''
  watch(() => {
    const { isShow, given, prodId, actId } = source()
    return isShow && !given ? `${prodId} ${actId}` : ''
  }, async (asked, before) => {
    if (asked === question) return
    question = asked
    if (!asked) return
    if (!before) fetched.value = undefined
    try {
      const { goods } = await fetchGoods(source())
      if (asked === question) fetched.value = goods
    } catch {
      if (asked !== question) return
      question = before ?? ''
      onFailure(fetched.value)
    }
  }, { immediate: true })
  return computed(() => source().given ?? fetched.value)
}
