/*
 * Loads what the server knows of this shopper and the goods on show, and hands it out as computed
 * values over the loaded answers. A new goods id loads the favourite and the cart count anew;
 * coming back to the page loads the level as well. What the template doesn't have is not asked
 * for, and the computed values then fall back on the goods' own record or a default.
 */
import { computed, onScopeDispose, watch } from 'vue'
import { fetchFavourite, removeFavourites, saveFavourite } from '@/features/catalogue'
import { isLoggedIn } from '@/gateway'
import { useHere } from '@/kit/here'
import { appEvents } from '@/lib/events'
import type { Id } from '@/lib/id'
import { inOneGo } from '@/lib/inOneGo'
import { useLoaded } from '@/lib/loaded'
import { onShopperChanged } from '@/lib/shopper'
import { onReturn, onShow } from '@/navigation'
import { toast } from '@/platform/toast'
import { ofMember } from '@/store/sharedAnswer'
import { has } from '@/tenant/template'
import { fetchCartNum, fetchLevel, saveVisit } from './api'
import type { GoodsPage } from './goodsPage'

/** How the shopper stands to the goods of a page. */
export function useShopperOnGoods({ entry, goods, answer }: GoodsPage) {
  const prodId = computed(() => goods.value?.id ?? entry.prodId)
  const ofGoods = <Data>(fetch: (prodId: Id) => Promise<Data>) => useLoaded(ofMember(async () => prodId.value ? fetch(prodId.value) : undefined))

  const favourite = ofGoods(fetchFavourite)
  const isFavourite = computed(() => favourite.data?.status === 1)
  // Saving and removing must not overtake each other.
  const here = useHere()
  // Shows the new state before the server has agreed. Id and state are read first, as both may
  // have changed by the time the answer comes.
  const toggleFavourite = () => here.run(async () => {
    const [id, wasFavourite] = [prodId.value, isFavourite.value]
    favourite.change(() => ({ status: wasFavourite ? 0 : 1 }))
    try {
      await (wasFavourite ? removeFavourites([id]) : saveFavourite(id))
      toast(wasFavourite ? '已取消收藏' : '已收藏')
    } catch (failure) {
      // After a move to other goods the old state must not be put back, or it would land on
      // theirs.
      if (prodId.value === id) favourite.change(() => ({ status: wasFavourite ? 1 : 0 }))
      throw failure
    }
  })

  const inCart = ofGoods(async id => has('cartCount') ? fetchCartNum(id) : undefined)
  /** How many of the goods are in the cart. Before 1.4 their own record says it. */
  const cartNum = computed(() => has('cartCount') ? inCart.data?.num ?? 0 : has('shopperOnGoods') && goods.value?.cartNum || 0)
  // Without a count of its own, the number sits in the goods' answer, so that is loaded again
  // instead.
  onScopeDispose(appEvents.on('addedToCart', () => void (has('cartCount') ? inCart : answer).load()))

  const level = useLoaded(ofMember(async () => has('shopperOnGoods') ? fetchLevel() : undefined))
  const levelName = computed(() => level.data?.levelName || '会员折扣')
  const hasMemberPrices = computed(() => level.data?.displayType === 1)

  watch(prodId, () => [favourite, inCart].forEach(({ load }) => void load()))
  onReturn(() => [favourite, inCart, level].forEach(({ load }) => void load()))

  // Nothing is sent before login or without an id, and a failed save stays silent.
  const noteVisit = inOneGo(async () => { if (isLoggedIn() && prodId.value) await saveVisit(prodId.value).catch(() => {}) })
  onShow(noteVisit)
  onShopperChanged(noteVisit)

  return { cartNum, levelName, hasMemberPrices, isFavourite, toggleFavourite }
}
