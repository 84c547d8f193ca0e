import { ACTIVITY_TYPE } from '@/features/promotions'
import { sendAhead } from '@/gateway/ahead'
import { appEvents } from '@/lib/events'
import { Id, type WrittenId } from '@/lib/id'
import { jumpTo, makeQuery } from '@/navigation'
import { toast } from '@/platform/toast'
import { analytics } from '@/statistics'
import { PRODUCT_TYPE } from '@/store/productType'
import { has } from '@/tenant/template'
import { GOODS_PAGE, goodsCall, questionOf, readEntry } from './entry'
import type { GoodsRecord } from './record'

/** What a card tells of its goods; the usual price for any other type. */
export const CARD = { points: -1, live: 1 } as const

/** What lists tell of the price. */
export const PRICE = has('listedActivity') ? 'sellPrice' : 'actTagPrice'

/** The activity under which a list shows the goods; empty without one. */
function activityOf({ actId, actTagList = [] }: Partial<Pick<GoodsRecord, 'actId' | 'actTagList'>>): Id | '' {
  const internal = has('listedActivity') ? undefined : actTagList.find(({ type }) => type === ACTIVITY_TYPE.INTERNAL)
  return internal?.id || actId || ''
}

/** Group buying, offers for new shoppers and virtual goods are bought on their own page only. */
export const canGoToCart = ({ prodType, actType }: GoodsRecord) =>
  prodType !== PRODUCT_TYPE.virtual && !(has('listedActivity') && ([ACTIVITY_TYPE.MAKE_GROUP, ACTIVITY_TYPE.NEW_USER] as (number | undefined)[]).includes(actType))

/** Goods without a known stock are there. */
export const isSoldOut = ({ isSellOut, stock }: GoodsRecord) => !!isSellOut || stock === 0

/** Under a discount or a gift alone the price is the usual one, and the market price would promise too much. */
export const showsMarketPrice = ({ actTagList }: GoodsRecord) =>
  !actTagList.length || actTagList.some(({ type }) => type !== ACTIVITY_TYPE.DISCOUNT && type !== ACTIVITY_TYPE.GIVE)

/** A count as a card has room for it: 980, 1.2万. */
export const soldCount = (count: number) => count < 10_000 ? String(count) : `${Math.floor(count / 1000) / 10}万`

/** How outside analytics services want goods to be named. */
export const skuComponent = ({ prodId, name = '' }: { prodId?: Id, name?: string }) => ({
  sku: { sku_id: String(prodId), sku_name: name }, spu: { spu_id: String(prodId), spu_name: name },
})

type Known = Omit<Partial<GoodsRecord>, 'prodId'> & { prodId?: WrittenId }
let opened: { prodId: Id, img?: string, name?: string } | undefined

/** What the shopper saw of goods when they opened them: the page has that before the gateway answers. */
export const seenOnCard = (prodId: Id) => opened?.prodId === prodId ? opened : undefined

/** Opens the page of goods as a list shows them. Where a merchant has chosen none there is nothing to open. */
export function openGoods(goods: Known) {
  const prodId = Id(goods.prodId)
  if (!prodId) return
  analytics.emit('trigger_sku_component', skuComponent({ prodId, name: goods.name }))
  if (goods.tempOemId) return toast('目前模板跳转只支持H5~~')
  opened = { prodId, img: goods.img, name: goods.name }
  const forPoints = goods.cardType === CARD.points && !has('gatewayActivity')
  const query = {
    id: String(prodId), actId: String(activityOf(goods)),
    ...forPoints && { isFromnItegral: 'true' }, ...goods.selectAct === 0 && { selectAct: '0' },
  }
  // On its way while the page is drawn.
  void sendAhead(goodsCall(questionOf(readEntry(query))))
  jumpTo(GOODS_PAGE + makeQuery(query))
}

/** Lets the shopper choose what goes into the cart, over the list in which they see the goods. */
export function chooseForCart(goods: GoodsRecord) {
  if (goods.tempOemId) toast('预览模板不支持此功能')
  else appEvents.emit('addToCart', { prodId: goods.prodId, actId: activityOf(goods) })
}
