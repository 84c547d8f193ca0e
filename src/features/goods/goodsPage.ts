import { computed, ref, watch } from 'vue'
import { questionOf, readEntry, skuComponent } from '@/features/catalogue'
import type { Failure } from '@/gateway'
import { useLoaded } from '@/lib/loaded'
import { onReturn, usePage } from '@/navigation'
import { toast } from '@/platform/toast'
import { analytics } from '@/statistics'
import { has } from '@/tenant/template'
import { fetchGoods } from './api'
import { actIdOf } from './goods'
import { currentActivity, priceUnder } from './prices'

const NO_GOODS: Failure = { ok: false, message: '商品不存在' }

/** The goods that a page shows. They are asked for again whenever the page comes to the top. */
export function useGoodsPage() {
  const entry = readEntry(usePage().query)

  /** What is asked for: the goods of the address at first, later also those to which a size or colour leads. */
  const asked = ref({ prodId: entry.prodId, actId: entry.actId })
  const answer = useLoaded(async () => {
    if (!asked.value.prodId) throw NO_GOODS
    return fetchGoods({ ...questionOf(entry), ...asked.value })
  })
  const goods = computed(() => answer.data?.goods)

  const activity = computed(() => goods.value && currentActivity(goods.value, entry))
  const actId = computed(() => {
    if (!goods.value) return entry.actId
    if (has('gatewayActivity')) return activity.value ? actIdOf(activity.value) : 0
    return goods.value.id === entry.prodId ? entry.actId : 0
  })
  const price = computed(() => goods.value && priceUnder(goods.value, activity.value))

  const prodId = computed({
    get: () => asked.value.prodId,
    set(id) {
      asked.value = { prodId: id, actId: id === entry.prodId ? entry.actId : 0 }
      void answer.load()
    },
  })
  /** Where other goods can't be had, the page stays with its own. */
  function settle() {
    if (goods.value) asked.value = { prodId: goods.value.id, actId: actId.value }
  }
  watch(goods, settle)
  watch(() => answer.problem, problem => { if (problem) settle() })

  watch(() => answer.data?.showMsg, message => toast(message, 4))
  watch(goods, shown => analytics.emit('browse_sku_page', skuComponent({ prodId: shown!.id, name: shown!.name })))
  onReturn(answer.load)

  return { entry, prodId, goods, answer, activity, actId, price }
}

export type GoodsPage = ReturnType<typeof useGoodsPage>
