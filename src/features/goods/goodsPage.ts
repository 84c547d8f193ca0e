import { computed, onScopeDispose, ref, shallowRef, watch } from 'vue'
import { creditEntry, isFavourite as fetchIsFavourite, questionOf, readEntry, removeFavourites, saveFavourite } from '@/features/catalogue'
import { isLoggedIn, type Failure } from '@/gateway'
import { useBusy } from '@/lib/busy'
import { appEvents } from '@/lib/events'
import { onShopperChanged } from '@/lib/shopper'
import { onShow, usePage } from '@/navigation'
import { toast } from '@/platform/toast'
import { analytics } from '@/statistics'
import { has } from '@/tenant/template'
import { fetchGoods, getLevelInfo, getProductNumInShopCart, saveUserTrackAction } from './api'
import { actIdOf, type Goods } from './goods'
import { currentActivity, priceUnder } from './prices'

/** The goods that a page shows, and how the shopper stands to them. All of it is asked for again whenever the page comes to the top. */
export function useGoodsPage() {
  const { query } = usePage()
  const entry = readEntry(query)
  creditEntry(entry)

  /** A size or colour may lead on to other goods. */
  const prodId = ref(entry.prodId)
  const goods = shallowRef<Goods>()
  const failure = ref(entry.prodId ? '' : '商品不存在')

  const activity = computed(() => goods.value && currentActivity(goods.value, entry))
  const actId = computed(() => {
    if (!has('gatewayActivity') || !goods.value) return entry.actId
    return activity.value ? actIdOf(activity.value) : 0
  })
  const price = computed(() => goods.value && priceUnder(goods.value, activity.value))

  /** The activity that these goods were shown under last; that of the address belongs to the goods of the address. */
  function knownActivity() {
    if (has('gatewayActivity') && goods.value?.id === prodId.value) return actId.value
    return prodId.value === entry.prodId ? entry.actId : 0
  }

  let question = 0
  async function load() {
    if (!prodId.value) return
    const own = ++question
    failure.value = ''
    try {
      const answer = await fetchGoods({ ...questionOf(entry), prodId: prodId.value, actId: knownActivity() })
      if (own !== question) return
      goods.value = answer.goods
      if (answer.showMsg) toast(answer.showMsg, 4)
      const [id, name] = [String(answer.goods.id), answer.goods.name]
      analytics.emit('browse_sku_page', { sku: { sku_id: id, sku_name: name }, spu: { spu_id: id, spu_name: name } })
    } catch (error) {
      if (error instanceof Error) throw error
      if (own === question) failure.value = (error as Failure).message || '商品加载失败'
    }
  }
  watch(prodId, load)

  const levelName = ref('会员折扣')
  const hasMemberPrices = ref(false)
  const isFavourite = ref(false)
  async function loadShopper() {
    if (!isLoggedIn() || !prodId.value) return
    saveUserTrackAction({ prodId: prodId.value }).catch(() => {})
    fetchIsFavourite(prodId.value).then(is => { isFavourite.value = is }, () => {})
    if (!has('shopperOnGoods')) return
    const level = await getLevelInfo()
    levelName.value = level.levelName || '会员折扣'
    hasMemberPrices.value = level.displayType === 1
  }

  const counted = ref(0)
  /** How many of the goods are in the cart. Before 1.4 their own record says it. */
  const cartNum = computed(() => has('cartCount') ? counted.value : has('shopperOnGoods') && goods.value?.cartNum || 0)
  async function countCart() {
    if (prodId.value && has('cartCount')) counted.value = (await getProductNumInShopCart(prodId.value)).num
  }
  onScopeDispose(appEvents.on('addedToCart', () => has('cartCount') ? countCart() : load()))

  function reload() {
    void load()
    void loadShopper()
  }
  onShow(() => {
    reload()
    void countCart()
  })
  onShopperChanged(reload)

  // Saving and removing must not overtake each other.
  const { run } = useBusy()
  const toggleFavourite = () => run(async () => {
    const wanted = !isFavourite.value
    isFavourite.value = wanted
    try {
      await (wanted ? saveFavourite(prodId.value) : removeFavourites([prodId.value]))
      toast(wanted ? '已收藏' : '已取消收藏')
    } catch {
      isFavourite.value = !wanted
    }
  })

  return { entry, prodId, goods, failure, activity, actId, price, load, levelName, hasMemberPrices, cartNum, isFavourite, toggleFavourite }
}

export type GoodsPage = ReturnType<typeof useGoodsPage>
