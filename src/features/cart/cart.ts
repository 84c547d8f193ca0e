import { computed, ref, shallowRef, watch } from 'vue'
import { isLoggedIn } from '@/gateway'
import { appEvents } from '@/lib/events'
import type { Id } from '@/lib/id'
import { shared } from '@/lib/shared'
import { setTabBadge } from '@/navigation'
import { toast } from '@/platform/toast'
import { has } from '@/tenant/template'
import { cartOperation, delCartOperation, getCartList as fetchCart, type CartGroup, type CartRow } from './api'
import { isOnSale, settleable, settlementProblem } from './settlement'

type Wanted = Pick<CartRow, 'id' | 'deliveryType' | 'addActType'> & Partial<CartRow>

/** The shopper's cart and what of it is about to be ordered. All cart pages show this one. */
export const useCart = shared(() => {
  const storeCartList = ref<CartGroup[]>([])
  /** The chosen rows, as texts. */
  const storeCartSkuIds = ref<string[]>([])
  const storeCouponNumber = ref(0)
  /** Counts the answers, each of which may bring new prices. */
  const loads = ref(0)

  /** What the phone has to see to before 1.4; it comes with the first answer. */
  const older = shallowRef<typeof import('./olderCart')>()

  const rows = computed(() => storeCartList.value.flatMap(({ goods }) => goods))
  const isChosen = ({ id }: { id: Id }) => storeCartSkuIds.value.includes(String(id))
  const chosen = computed(() => rows.value.filter(isChosen))
  /** While an older cart is edited, whatever is in it can be chosen, to be deleted. */
  const choosesAny = ref(false)
  const canBeChosen = (row: CartRow) => choosesAny.value || isOnSale(row)
  /** Each and every row; in an older cart, as many as go together. */
  const isSelectAll = computed(() => {
    const wanted = older.value ? rows.value.filter(row => canBeChosen(row) && !problemOf(row)) : rows.value
    return !!chosen.value.length && wanted.every(isChosen)
  })

  watch(() => rows.value.length, count => setTabBadge('/pages/cart/cart', count ? String(count) : undefined))

  /** Quantities on their way to the gateway. */
  const sending = new Map<Id, Promise<void>>()
  let changes = 0

  async function getCartList(): Promise<void> {
    if (!isLoggedIn()) return
    await Promise.all(sending.values())
    const before = changes
    if (!has('gatewayCart')) older.value ??= await import('./olderCart')
    const { skuList = [], couponNumber = 0 } = await (older.value?.getOlderCartList() ?? fetchCart())
    // The shopper has gone on meanwhile, and this answer knows nothing of it.
    if (before !== changes) return getCartList()
    storeCartList.value = skuList
    storeCouponNumber.value = couponNumber
    settle()
    loads.value++
  }

  /** Drops from the choice what can't be ordered with the rest any more. */
  function settle() {
    if (choosesAny.value) return keep(chosen.value)
    if (!older.value) return keep(settleable(chosen.value))
    // In the order of the choice: goods just added give way to those chosen before.
    const { kept, problem } = older.value.settle(storeCartSkuIds.value.flatMap(id => chosen.value.filter(row => String(row.id) === id)))
    if (problem) toast(problem)
    keep(kept)
  }

  const keep = (kept: { id: Id }[]) => { storeCartSkuIds.value = kept.map(({ id }) => String(id)) }
  const pushAddCartSkuId = (id: Id) => { storeCartSkuIds.value = [...new Set([...storeCartSkuIds.value, String(id)])] }
  /** Goods that have just come into the cart are chosen. */
  function added(id: Id) {
    changes++
    pushAddCartSkuId(id)
    return getCartList()
  }
  const removeAddCartSkuId = (id: Id) => { storeCartSkuIds.value = storeCartSkuIds.value.filter(own => own !== String(id)) }

  const problemOf = (row: Wanted) => choosesAny.value ? undefined : older.value?.quantityProblem(row) ?? settlementProblem([...chosen.value, row])

  /** Whether goods can be ordered with those chosen before; if not, it tells why. */
  function mayJoin(row: Wanted): boolean {
    const problem = problemOf(row)
    if (problem) toast(problem)
    return !problem
  }
  function choose(row: Wanted): boolean {
    const may = mayJoin(row)
    if (may) pushAddCartSkuId(row.id)
    return may
  }

  const chooseCheck = (row: CartRow) => isChosen(row) ? removeAddCartSkuId(row.id) : choose(row)

  function selectAllGooods() {
    const choice = rows.value.filter(canBeChosen)
    if (isSelectAll.value || choice.every(isChosen)) keep([])
    else choice.forEach(choose)
  }

  /** Switches the choice of goods to delete on or off; what was chosen there may not go into one order. */
  function chooseAny(on: boolean) {
    const problem = settlementProblem(chosen.value.filter(isOnSale))
    choosesAny.value = on
    if (on) return
    if (problem) toast(problem)
    keep(chosen.value)
    settle()
  }

  /** Shows a quantity at once. The gateway hears the latest one; what it refuses goes back. */
  function setQuantity(row: CartRow, num: number) {
    const problem = older.value?.quantityProblem({ ...row, num })
    if (problem) toast(problem)
    if (problem && num > row.num) return
    let held = row.num
    row.num = num
    changes++
    if (sending.has(row.id)) return
    const send = async () => {
      try {
        while (row.num !== held) {
          const wanted = row.num
          await cartOperation(row.id, wanted)
          held = wanted
        }
      } catch {
        row.num = held
      }
    }
    sending.set(row.id, send().finally(() => sending.delete(row.id)))
  }

  async function remove(gone: CartRow[]) {
    await delCartOperation(gone.map(({ id }) => id))
    if (older.value) toast('删除成功')
    changes++
    gone.forEach(({ id }) => removeAddCartSkuId(id))
    storeCartList.value = storeCartList.value
      .map(group => ({ ...group, goods: group.goods.filter(({ id }) => !gone.some(row => row.id === id)) }))
      .filter(({ goods }) => goods.length)
    return getCartList()
  }

  /** Guests have no cart to show; the choice waits for whoever comes back. */
  const empty = () => { storeCartList.value = [] }
  appEvents.on('toLogin', empty)
  appEvents.on('personLeft', () => {
    empty()
    keep([])
    storeCouponNumber.value = 0
    loads.value = 0
  })

  return {
    storeCartList, storeCartSkuIds, storeCouponNumber, loads, rows, chosen, choosesAny, isSelectAll,
    getCartList, isChosen, canBeChosen, added, removeAddCartSkuId, mayJoin, choose, chooseCheck, selectAllGooods, chooseAny, setQuantity, remove,
  }
})
