import { computed, watch } from 'vue'
import type { Here } from '@/kit/here'
import type { Id } from '@/lib/id'
import { fetchScript } from '@/lib/later'
import { shared } from '@/lib/shared'
import { setTabBadge } from '@/navigation'
import { toast } from '@/platform/toast'
import { ofMember, sharedAnswer } from '@/store/sharedAnswer'
import { has } from '@/tenant/template'
import { deleteRows, fetchCart, saveQuantity, type CartContents, type CartRow } from './api'

let rules: typeof import('./older') | undefined
/** What the phone has to see to before 1.4; it comes with the first answer. */
export const olderRules = () => rules

/** Quantities on their way to the gateway. */
const sending = new Map<Id, Promise<void>>()
let answers = 0

const useContents = sharedAnswer(ofMember(async () => {
  await Promise.all(sending.values())
  if (!has('gatewayCart')) rules ??= await fetchScript(() => import('./older'))
  const contents = await (rules?.fetchOlderCart ?? fetchCart)()
  // Each answer may bring new prices, also where nothing else has changed.
  return { ...contents, answer: ++answers }
}))

type Edit = (rows: CartRow[]) => CartRow[]
const editRows = <Contents extends CartContents>(contents: Contents, edit: Edit): Contents => ({
  ...contents, skuList: contents.skuList.map(group => ({ ...group, goods: edit(group.goods) })).filter(({ goods }) => goods.length),
})

/** What the shopper has put into their cart. */
export const useCart = shared(() => {
  const contents = useContents()
  const rows = computed(() => contents.data?.skuList.flatMap(({ goods }) => goods) ?? [])
  watch(() => rows.value.length, count => setTabBadge('/pages/cart/cart', count ? String(count) : undefined))

  const edit = (change: Edit) => contents.change(held => held && editRows(held, change))
  /** Shows a row as the shopper wants it. */
  const change = (id: Id, wish: Partial<CartRow>) => edit(rows => rows.map(row => row.id === id ? { ...row, ...wish } : row))

  async function send(id: Id, held: number) {
    const wanted = () => rows.value.find(row => row.id === id)?.num ?? held
    try {
      for (let num; (num = wanted()) !== held; held = num) await saveQuantity(id, num)
    } catch {
      change(id, { num: held })
      void contents.load()
    }
  }

  /** Shows a quantity at once. The gateway hears the latest one; what it refuses goes back. */
  function setQuantity(row: CartRow, num: number) {
    const problem = rules?.quantityProblem({ ...row, num })
    if (problem) toast(problem)
    if (problem && num > row.num) return
    change(row.id, { num })
    if (!sending.has(row.id)) sending.set(row.id, send(row.id, row.num).finally(() => sending.delete(row.id)))
  }

  async function remove(here: Here, gone: CartRow[]) {
    if (!await here.confirm({ message: '确定删除所选商品吗？' })) return
    const ids = gone.map(({ id }) => id)
    try {
      await deleteRows(ids)
      if (rules) toast('删除成功')
      edit(rows => rows.filter(({ id }) => !ids.includes(id)))
    } finally {
      // They may be gone though no answer came.
      void contents.load()
    }
  }

  return { contents, rows, change, setQuantity, remove }
})
