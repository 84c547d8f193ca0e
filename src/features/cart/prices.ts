import { computed, reactive, watch } from 'vue'
import { useLoaded } from '@/lib/loaded'
import { hold } from '@/lib/shape'
import { has } from '@/tenant/template'
import { calcPrices, prices, type CartPrices, type CartRow } from './api'
import { olderRules, useCart } from './cart'
import { useChoice } from './choice'
import type { OlderPrices } from './older'

/** The promotion that a row is bought under, as the gateway wants it named. Before 1.4 one that is only marked doesn't count yet. */
export function actListOf({ saleList, addActId, addActType }: CartRow) {
  if (!has('gatewayCart')) return addActId ? [{ actId: addActId, actType: addActType }] : []
  return saleList.filter(({ choose }) => choose).slice(-1).map(({ actId, actType }) => ({ actId, actType }))
}

const question = (row: CartRow) => ({
  isCoupon: row.saleList.findLast(({ choose }) => choose)?.isCoupon ?? '0',
  isVipRatio: row.isVipRatio, amt: row.num * row.sellPrice, num: row.num, price: row.sellPrice, productId: row.prodId, skuId: row.id,
  ...actListOf(row).length && { actList: actListOf(row) },
})

type Prices = CartPrices & Partial<OlderPrices>

async function reckon(rows: CartRow[]): Promise<Prices> {
  if (!rows.length) return hold(prices, {})
  return olderRules()?.reckon(rows) ?? calcPrices(rows.map(question))
}

/** What the chosen goods cost, or some of them by themselves, reckoned anew after every change. The last sum stays until the next is known. */
export function usePrices({ of = () => true, isPaused = () => false }: { of?: (row: CartRow) => boolean, isPaused?: () => boolean } = {}) {
  const cart = useCart()
  const choice = useChoice()
  const rows = computed(() => choice.rows.filter(of))
  const asked = computed(() => JSON.stringify([cart.contents.data?.answer, rows.value.map(question)]))
  const sum = useLoaded(async () => ({ asked: asked.value, prices: await reckon(rows.value) }))
  watch(() => !isPaused() && asked.value, wanted => { if (wanted) void sum.load() })

  return reactive({
    prices: computed(() => sum.data?.prices ?? hold(prices, {}) as Prices),
    /** The sum is that of the goods as they are now. */
    isKnown: computed(() => sum.data?.asked === asked.value),
    hasFailed: computed(() => !!sum.problem),
    load: sum.load,
  })
}

export const amountOf = ({ helpActList }: CartPrices, type: number) => helpActList.find(item => item.type === type)?.actReduceAmt ?? 0

/** What one piece of a row is expected to cost, where that is less than its price. */
export function expectedPrice({ goods }: CartPrices, { id, sellPrice }: CartRow) {
  const own = goods.find(({ skuId }) => skuId === id)
  const price = own && own.amt / own.num
  return price !== undefined && price < sellPrice ? price : undefined
}
