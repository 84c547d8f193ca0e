import { computed, ref } from 'vue'
import { Id } from '@/lib/id'
import type { Sku, Spec } from './goods'

type Kind = Pick<Sku, 'specPath' | 'stock'>

/** A choice among the options of goods, such as colour and size, that ends with one kind of them. */
export function useOptions<Own extends Kind>(specs: () => Spec[], kinds: () => Own[]) {
  /** By option, the id of the chosen value. */
  const chosen = ref<(Id | undefined)[]>([])

  const find = (ids: (Id | undefined)[]) => kinds().find(({ specPath }) => specPath === ids.join('>'))
  const missing = computed(() => specs().find((_, row) => chosen.value[row] === undefined))
  const withValue = (row: number, id?: Id) => specs().map((_, index) => index === row ? id : chosen.value[index])

  /** How many there would be with a value; nobody knows while others are open. */
  function stockWith(row: number, id: Id): number | undefined {
    const ids = withValue(row, id)
    return ids.includes(undefined) ? undefined : find(ids)?.stock ?? 0
  }

  /** A second tap takes a value back. */
  function choose(row: number, id: Id) {
    chosen.value = withValue(row, chosen.value[row] === id ? undefined : id)
  }

  /** Chooses all that makes one kind, or nothing. */
  function begin(kind?: Own) {
    chosen.value = kind?.specPath ? kind.specPath.split('>').map(Id) : []
  }

  return { chosen, missing, find, stockWith, choose, begin }
}
