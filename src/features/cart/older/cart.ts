import type { Id } from '@/lib/id'
import { DELIVERY_TYPE } from '@/store/delivery'
import { has } from '@/tenant/template'
import { SUPPLY, type CartContents, type CartGroup, type CartRow } from '../api'
import { allowsOtherPrices, bringsTogether, readActivity, type CartActivity } from './activity'
import { fetchContents, type Sku } from './api'
import { hintOf } from './hints'

let activities = new Map<Id, CartActivity>()

/** An activity of the cart as it was last fetched. */
export const findActivity = (id: Id) => activities.get(id)

/** Below this the goods are nearly gone. */
const FEW = 5

/** The activity that a SKU takes part in: the one it was put into, else the first; -1 stands for none. */
function activityOf({ addActId, actList }: Sku) {
  const own = addActId ? actList.find(({ actId }) => actId === addActId) : actList[0]
  return own && findActivity(own.actId)
}

function priceOf({ sellPrice, markingPrice, actList }: Sku, activity?: CartActivity) {
  if (activity?.type.kind === 'internal') return markingPrice || sellPrice
  const own = has('activityPrices') && actList.find(({ actId }) => actId === activity?.id)
  return own && own.actPrice || sellPrice
}

/** Goods are settled in the first way in which they can reach the shopper: sent, brought, fetched. */
function deliveryOf({ deliverySet, isIntraCityDelivery, isSelfPick }: Sku) {
  if (deliverySet) return DELIVERY_TYPE.express
  if (isIntraCityDelivery) return DELIVERY_TYPE.intraCity
  return isSelfPick ? DELIVERY_TYPE.selfPick : DELIVERY_TYPE.express
}

/** Whether there is any left, as the later gateway says it. */
function stockState({ status, prodStatus, stock }: Sku) {
  if (status !== 1 || prodStatus !== 1) return SUPPLY.withdrawn
  if (!stock) return SUPPLY.none
  return stock <= FEW ? SUPPLY.scarce : 0
}

function readRow(sku: Sku): CartRow {
  const activity = activityOf(sku)
  const hasOtherPrices = !activity || allowsOtherPrices(activity.type)
  const isVip = hasOtherPrices && !!sku.isVipRatio
  const tags = [
    hasOtherPrices && sku.isLimitBuy && (has('namedSales') && activity?.name || '限时折扣'),
    isVip && (has('firstWords') ? '会员价' : '会员折扣'),
  ].filter(Boolean)
  const { id, prodId, prodName, url, skuName, stock, customsAmt } = sku
  return {
    id, prodId, prodName, url, skuName, stock, customsAmt, num: sku.num || 1,
    sellPrice: priceOf(sku, activity), addCartPrice: activity ? 0 : sku.addCartPrice, limit: activity?.type.limit,
    deliveryType: [deliveryOf(sku)],
    addActType: activity?.type.code ?? 0, addActId: activity?.id ?? 0,
    prodStatus: stockState(sku),
    isVipRatio: isVip ? 1 : 0,
    actTypeName: tags.length ? [tags.join(';')] : [],
    saleList: sku.actList.filter(({ actId }) => actId).map(({ actId, actType, name }) => ({
      actId, actType, name: name || findActivity(actId)?.name || '', choose: actId === activity?.id, isCoupon: '0',
    })),
  }
}

/** What stands over the goods of an activity that brings them together. */
const headOf = (activity?: CartActivity): Omit<CartGroup, 'goods'> => activity && bringsTogether(activity.type) ? {
  tag: { label: activity.type.name, title: activity.name, actId: activity.id, isLive: activity.type.kind === 'live' },
  groupTip: hintOf(activity.type),
} : { tag: { label: '', title: '', actId: 0 }, groupTip: '' }

/** The cart as the newer gateway would list it: goods of one activity together, the newest first. */
export async function fetchOlderCart(): Promise<CartContents> {
  const { skuList, actList } = await fetchContents()
  activities = new Map(actList.flatMap(record => readActivity(record) ?? []).map(activity => [activity.id, activity]))

  const groups: CartGroup[] = []
  for (const sku of skuList.toSorted((a, b) => b.addTime - a.addTime)) {
    const head = headOf(activityOf(sku))
    const { actId } = head.tag
    let group = actId ? groups.find(({ tag }) => tag.actId === actId) : groups.at(-1)
    // Goods without an activity only join others of their kind.
    if (!group || group.tag.actId !== actId) groups.push(group = { ...head, goods: [] })
    group.goods.push(readRow(sku))
  }
  return { skuList: groups, couponNumber: 0 }
}
