import { computed, ref, watch } from 'vue'
import type { Id } from '@/lib/id'
import { personal } from '@/lib/personal'
import { shared } from '@/lib/shared'
import { toast } from '@/platform/toast'
import type { CartRow } from './api'
import { olderRules, useCart } from './cart'
import { isOnSale, settleable, settlementProblem, type Joining } from './settlement'

type Wanted = Joining & Pick<CartRow, 'id'> & Partial<CartRow>

/** What of the cart is about to be ordered. It stays while the app runs. */
export const useChoice = shared(() => {
  const cart = useCart()
  /** In the order of the choice. */
  const ids = personal((): Id[] => [])
  const add = (id: Id) => { ids.value = [...new Set([...ids.value, id])] }
  const drop = (id: Id) => { ids.value = ids.value.filter(own => own !== id) }
  const keep = (kept: CartRow[]) => { ids.value = kept.map(({ id }) => id) }

  const has = ({ id }: Pick<CartRow, 'id'>) => ids.value.includes(id)
  const rows = computed(() => cart.rows.filter(has))

  /** While an older cart is edited, whatever is in it can be chosen, to be deleted. */
  const takesAny = ref(false)
  const mayHave = (row: CartRow) => takesAny.value || isOnSale(row)
  const problemOf = (row: Wanted) =>
    takesAny.value ? undefined : olderRules()?.quantityProblem(row) ?? settlementProblem([...rows.value, row])

  /** Each and every row; in an older cart, as many as go together. */
  const isAll = computed(() => {
    const wanted = olderRules() ? cart.rows.filter(row => mayHave(row) && !problemOf(row)) : cart.rows
    return !!rows.value.length && wanted.every(has)
  })

  /** Drops what can't be ordered with the rest any more. */
  function settle() {
    const rules = olderRules()
    if (takesAny.value) return keep(rows.value)
    if (!rules) return keep(settleable(rows.value))
    // Goods just added give way to those chosen before.
    const { kept, problem } = rules.settle(ids.value.flatMap(id => rows.value.find(row => row.id === id) ?? []))
    if (problem) toast(problem)
    keep(kept)
  }
  watch(() => cart.contents.data?.answer, answer => { if (answer) settle() }, { flush: 'sync' })

  /** Whether goods can be ordered with those chosen before; if not, it tells why. */
  function mayJoin(row: Wanted): boolean {
    const problem = problemOf(row)
    if (problem) toast(problem)
    return !problem
  }
  function join(row: Wanted): boolean {
    const may = mayJoin(row)
    if (may) add(row.id)
    return may
  }
  const toggle = (row: CartRow) => has(row) ? drop(row.id) : join(row)

  function toggleAll() {
    const choice = cart.rows.filter(mayHave)
    if (isAll.value || choice.every(has)) keep([])
    else choice.forEach(join)
  }

  /** What was chosen to be deleted may not go into one order. */
  function takeAny(any: boolean) {
    const problem = settlementProblem(rows.value.filter(isOnSale))
    takesAny.value = any
    if (any) return
    if (problem) toast(problem)
    keep(rows.value)
    settle()
  }

  /** Goods that have just come into the cart are chosen. */
  function added(id: Id) {
    add(id)
    return cart.contents.load()
  }

  return { rows, isAll, has, mayHave, mayJoin, join, drop, toggle, toggleAll, takeAny, added }
})
