import { computed, ref, watch } from 'vue'
import { ACTIVITY_TYPE } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { readGoods, type Goods, type GoodsActivity } from './goods'
import { useOptions } from './options'
import { priceUnder, skusUnder } from './prices'

interface Offer {
  goods: Goods
  activity?: GoodsActivity
  /** Goods for groups are bought alone, at their own price. */
  alone?: boolean
  /** The quantity is not the shopper's to choose. */
  onePiece?: boolean
}

const EMPTY: Offer = { goods: readGoods({ stock: 0 }) }

/** Whether the goods' own prices stand: before a sale starts, and for who buys alone what is made for groups. */
function hasOwnPrices({ activity, alone, goods }: Offer) {
  if (activity?.actType === ACTIVITY_TYPE.MAKE_GROUP) return alone
  return activity?.actType === ACTIVITY_TYPE.TIME_LIMITED
    && !goods.actList.some(({ actType, status }) => status === 1 && (actType === ACTIVITY_TYPE.TIME_LIMITED || actType === ACTIVITY_TYPE.MAKE_GROUP))
}

/** The most pieces of one purchase that the activity allows. */
function limitOf({ activity, alone, onePiece }: Offer) {
  if (onePiece) return 1
  switch (activity?.actType) {
    case ACTIVITY_TYPE.TIME_LIMITED: return activity.act2Vo.limitCount
    case ACTIVITY_TYPE.MAKE_GROUP: return alone ? undefined : activity.act3Vo.singlePayNum
    case ACTIVITY_TYPE.BUYOUT_PRICE: return activity.act18Vo.limitBuyNum
  }
}

/** What the shopper chooses of the goods: a value of each option, and how many. */
export function useSkuChoice(source: () => Offer | undefined) {
  const offer = computed(() => source() ?? EMPTY)
  const specs = computed(() => offer.value.goods.prodSkuKeys)
  const activity = computed(() => hasOwnPrices(offer.value) ? undefined : offer.value.activity)
  const skus = computed(() => skusUnder(offer.value.goods, activity.value))
  const price = computed(() => priceUnder(offer.value.goods, activity.value))

  const options = useOptions(() => specs.value, () => skus.value)
  const { chosen, missing, find } = options
  const num = ref(1)

  const sku = computed(() => {
    if (!missing.value && specs.value.length) return find(chosen.value)
    // The first one has a price to show where nothing can be chosen.
    return specs.value.length && offer.value.goods.stock > 0 ? undefined : skus.value[0]
  })

  const stock = computed(() => missing.value ? offer.value.goods.stock : sku.value?.stock ?? 0)
  const min = computed(() => !offer.value.onePiece && offer.value.goods.leastBuyNumber || 1)
  const limit = computed(() => limitOf(offer.value))
  const max = computed(() => Math.min(limit.value || Infinity, sku.value?.stock ?? 0))

  /** A value may lead to other goods, whose stock isn't known here. */
  function stockWith(row: number, id: Id): number | undefined {
    const { prodId } = specs.value[row]!.vals.find(value => value.id === id)!
    return prodId && prodId !== offer.value.goods.id ? undefined : options.stockWith(row, id)
  }

  function choose(row: number, id: Id) {
    options.choose(row, id)
    num.value = min.value
  }

  /** Where there is but one choice, it is made. */
  function reset() {
    const [only, ...others] = skus.value
    options.begin(!others.length && only && only.stock > 0 ? only : undefined)
    num.value = min.value
  }
  // Goods that come anew while the shopper chooses keep the choice.
  watch(() => skus.value.map(({ id, sellPrice }) => `${id}:${sellPrice}`).join(), reset, { immediate: true })
  watch(max, most => { if (most && num.value > most) num.value = Math.max(min.value, most) })

  /** The chosen colour shows before the rest is chosen. */
  const picture = computed(() => {
    const row = specs.value.findIndex(({ specName }) => specName === '颜色')
    const colour = specs.value[row]?.vals.find(({ id }) => id === chosen.value[row])
    const ofColour = colour && (
      find(specs.value.map(({ vals }, index) => index === row ? colour.id : vals[0]?.id))
      // Merchants name pictures after colours.
      ?? skus.value.find(({ url }) => url?.includes(`/${colour.specVal}.`)))
    return sku.value?.url || ofColour?.url || offer.value.goods.masterImgUrl
  })

  return { specs, chosen, missing, sku, price, stock, picture, num, min, max, limit, stockWith, choose, reset }
}
