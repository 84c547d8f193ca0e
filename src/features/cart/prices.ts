import { computed, ref, shallowRef, watch, type Ref } from 'vue'
import { has } from '@/tenant/template'
import { calcPrice, type CartPrices, type CartRow } from './api'
import { useCart } from './cart'

/** The promotion that a row is bought under, as the gateway wants it named. Before 1.4 one that is only marked doesn't count yet. */
export function actListOf({ saleList, addActId, addActType = 0 }: CartRow) {
  if (!has('gatewayCart')) return addActId ? [{ actId: addActId, actType: addActType }] : []
  const promotion = saleList?.findLast(({ choose }) => choose)
  return promotion ? [{ actId: promotion.actId, actType: promotion.actType }] : []
}

const question = (row: CartRow) => ({
  isCoupon: row.saleList?.findLast(({ choose }) => choose)?.isCoupon ?? '0',
  isVipRatio: row.isVipRatio, amt: row.num * row.sellPrice, num: row.num, price: row.sellPrice, productId: row.prodId, skuId: row.id,
  ...actListOf(row).length && { actList: actListOf(row) },
})

const reckon = async (rows: CartRow[]) =>
  has('gatewayCart') ? calcPrice(rows.map(question)) : (await import('./olderCart')).calcOlderPrice(rows)

/** What some of the chosen goods cost by themselves. */
export function usePricesOf(isOwn: (row: CartRow) => boolean) {
  const cart = useCart()
  const prices = shallowRef<CartPrices>({})
  const own = computed(() => cart.chosen.filter(isOwn))

  watch(() => JSON.stringify([cart.loads, own.value.map(question)]), (_now, _before, onCleanup) => {
    if (!own.value.length) return void (prices.value = {})
    let isOld = false
    onCleanup(() => { isOld = true })
    reckon(own.value).then(found => { if (!isOld) prices.value = found }, () => {})
  }, { immediate: true })

  return prices
}

/** What the chosen goods cost, as the gateway reckons it anew after every change. The last sum stays until the next is known. */
export function useCartPrices(isPaused: Ref<boolean>) {
  const cart = useCart()
  const prices = shallowRef<CartPrices>({})
  const state = ref<'known' | 'asked' | 'failed'>('known')
  let latest = 0

  async function calculate() {
    const call = ++latest
    if (!cart.chosen.length) {
      prices.value = {}
      state.value = 'known'
      return
    }
    state.value = 'asked'
    try {
      const answer = await reckon(cart.chosen)
      if (call === latest) [prices.value, state.value] = [answer, 'known']
    } catch {
      if (call === latest) state.value = 'failed'
    }
  }
  watch(() => !isPaused.value && JSON.stringify([cart.loads, cart.chosen.map(question)]), asked => { if (asked) void calculate() }, { immediate: true })

  const amountOf = (type: number) => prices.value.helpActList?.find(item => item.type === type)?.actReduceAmt ?? 0
  const saleTotalPrice = computed(() => amountOf(2))
  const goodsTotalPrice = computed(() => amountOf(3))

  /** What one piece of a chosen row is expected to cost, where that is less than its price. */
  function disPriceOf({ id, sellPrice }: CartRow) {
    const own = prices.value.goods?.find(({ skuId }) => String(skuId) === String(id))
    const price = own && own.amt / own.num
    return price !== undefined && price < sellPrice ? price : undefined
  }

  return { prices, state, goodsTotalPrice, saleTotalPrice, disPriceOf, calculate }
}
