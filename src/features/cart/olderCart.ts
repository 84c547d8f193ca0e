/*
 * Loads the older cart, gives each SKU its activity and groups the rows, then prices chosen rows
 * in the same terms. `getOlderCartList` fills the shared `activities` map, and `calcOlderPrice`
 * looks up rows and states in it, so the list has to be loaded first. With an empty map rows are
 * priced as if they had no activity, and states come back without tips or gifts. Ids may be
 * strings or numbers, hence the many `Number` calls before they are compared.
 */
import {
  getExtraItemFromCalcResult, getHintFromCalcResult, getVerifyHintFromCalcResult, readActivity, shouldGroupGoods, supportsOtherPrices,
  type Activity, type ActivityProgress,
} from '@/features/promotions'
import { centToYuan } from '@/lib/money'
import { DELIVERY_TYPE } from '@/store/delivery'
import { has } from '@/tenant/template'
import type { CartGroup, CartPrices, CartRow } from './api'
import { cartActCalcPriceAction, cartAction, type ActivityState, type OldSku, type PricedGoods } from './olderApi'

export * from './olderChoice'

// Before 1.4 the gateway lists goods and activities side by side, and the phone brings them together.

let activities = new Map<number, Activity>()

/** Below this the goods are nearly gone. */
const FEW = 5

/** The activity that a SKU takes part in: the one it was put into, else the first; -1 stands for none. */
function activityOf({ addActId, actList = [] }: OldSku): Activity | undefined {
  // An `addActId` of 0 or none falls back to the first activity. −1 is truthy but matches no
  // entry, so the goods stay without one.
  const own = Number(addActId) ? actList.find(({ actId }) => Number(actId) === Number(addActId)) : actList[0]
  // An activity that the SKU names but that isn't in the map counts as none.
  return activities.get(Number(own?.actId))
}

function priceOf({ sellPrice, markingPrice, actList = [] }: OldSku, activity?: Activity) {
  // Buying for a company starts from the usual price; a missing or zero one falls back to the
  // selling price.
  if (activity?.type.kind === 'internal') return markingPrice || sellPrice
  const own = has('activityPrices') && actList.find(({ actId }) => Number(actId) === activity?.id)?.actPrice
  // Without the feature `own` is false, and `Number(false)` is 0, so the selling price stands, as
  // it does for an activity price of 0 or none.
  return Number(own) || sellPrice
}

/** Goods are settled in the first way in which they can reach the shopper: sent, brought, fetched. */
function deliveryOf({ deliverySet, isIntraCityDelivery, isSelfPick }: OldSku) {
  // The flags may come as strings, and "0" would be truthy without `Number`.
  if (Number(deliverySet)) return DELIVERY_TYPE.express
  if (Number(isIntraCityDelivery)) return DELIVERY_TYPE.intraCity
  // Goods without any of the flags are treated as sent by express.
  return Number(isSelfPick) ? DELIVERY_TYPE.selfPick : DELIVERY_TYPE.express
}

/** Whether there is any left, as the later gateway says it. */
function stockState(isAvailable: boolean, stock = 0) {
  // Goods off sale are 2 even when some are left. After that a missing stock counts as 0 and gives
  // 3, 5 pieces give 1, and 6 give 0.
  if (!isAvailable) return 2
  if (!stock) return 3
  return stock <= FEW ? 1 : 0
}

function readRow(sku: OldSku): CartRow {
  const activity = activityOf(sku)
  // A missing status becomes NaN and so counts as not on sale.
  const isAvailable = Number(sku.status) === 1 && Number(sku.prodStatus) === 1
  // Limited-time and member prices show only where no activity applies or where it allows them
  // beside its own.
  const hasOtherPrices = !activity || supportsOtherPrices(activity.type)
  const isVip = hasOtherPrices && !!Number(sku.isVipRatio)
  const tags = [
    hasOtherPrices && Number(sku.isLimitBuy) && (has('namedSales') && activity?.name || '限时折扣'),
    isVip && (has('firstWords') ? '会员价' : '会员折扣'),
  ].filter(Boolean)
  // `addCartPrice` is kept only without an activity, a `num` of 0 becomes 1, and the tags are
  // joined into a single entry. `saleList` leaves out entries with id 0 and marks the activity in
  // force as chosen.
  return {
    id: sku.id, prodId: sku.prodId, prodName: sku.prodName ?? '', url: sku.url ?? '', skuName: sku.skuName,
    sellPrice: priceOf(sku, activity), addCartPrice: activity ? undefined : sku.addCartPrice, num: sku.num || 1,
    stock: sku.stock ?? 0, limit: activity?.type.limit,
    deliveryType: [deliveryOf(sku)],
    addActType: activity?.type.rawType, addActId: activity?.id,
    prodStatus: stockState(isAvailable, sku.stock),
    customsAmt: Number(sku.customsAmt) || 0, isVipRatio: isVip ? 1 : 0,
    actTypeName: tags.length ? [tags.join(';')] : [],
    saleList: sku.actList?.filter(({ actId }) => Number(actId)).map(({ actId, actType, name }) => ({
      actId, actType: Number(actType), name: name || activities.get(Number(actId))?.name || '', choose: Number(actId) === activity?.id,
    })),
  }
}

/** What stands over the goods of an activity that brings them together. */
const headOf = (activity?: Activity): Omit<CartGroup, 'goods'> => activity && shouldGroupGoods(activity.type) ? {
  tag: { label: activity.type.name, title: activity.name, actId: activity.id, isLive: activity.type.kind === 'live' },
  groupTip: getHintFromCalcResult(activity.type),
} : {}

/** The cart as the newer gateway would list it: goods of one activity together, the newest first. */
export async function getOlderCartList() {
  const { skuList, actList } = await cartAction()
  // This has to happen before any row is read, because `activityOf` looks here. The new map
  // replaces the old one, so activities that have ended don't linger, and records that can't be
  // read are skipped.
  activities = new Map(actList.flatMap(record => readActivity(record) ?? []).map(activity => [activity.id, activity]))

  const groups: CartGroup[] = []
  // Sorts a copy, since `sort` changes its array. Goods without a time count as 0 and come last.
  for (const sku of [...skuList].sort((a, b) => (b.addTime ?? 0) - (a.addTime ?? 0))) {
    const head = headOf(activityOf(sku))
    // An activity's group is found wherever it stands, but goods without a heading look only at
    // the last group. In the order A, plain, A the third row joins the first group; plain, A,
    // plain makes three groups.
    let group = head.tag ? groups.find(({ tag }) => tag?.actId === head.tag!.actId) : groups.at(-1)
    // Goods without an activity only join others of their kind.
    if (!group || !head.tag && group.tag) groups.push(group = { ...head, goods: [] })
    group.goods.push(readRow(sku))
  }
  return { skuList: groups, couponNumber: 0 }
}

/**
 * Amounts that the gateway leaves out count as 0.
 */
const sum = <Item>(items: Item[], amount: (item: Item) => number | undefined) => items.reduce((total, item) => total + (amount(item) ?? 0), 0)
const fullPrice = ({ amt, discountAmt = 0, couponAmt = 0, insideAmt = 0 }: PricedGoods) => amt + discountAmt + couponAmt + insideAmt

/** What the rows cost, in the words of the newer gateway. */
export async function calcOlderPrice(rows: CartRow[]): Promise<CartPrices> {
  // All parts of the answer are optional, so the defaults let an empty one come out as zero sums
  // and empty lists.
  const { goods = [], actList = [], insLimitAmt = 0, preferential } = await cartActCalcPriceAction({
    skuList: rows.map(row => (
      { ...row, productId: row.prodId, skuId: row.id, isVipPrice: !!Number(row.isVipRatio), activity: activities.get(Number(row.addActId)) })),
  })

  // A missing `isMeet` is not beyond the quota; only 0 or "0" is.
  const isOver = ({ isMeet }: ActivityState) => isMeet !== undefined && !Number(isMeet)

  const stateOf = (state: ActivityState) => {
    const { actId, isOk, meetAmt = 0 } = state
    const activity = activities.get(Number(actId))
    // The state keeps its place in the list, with nothing but its id.
    if (!activity) return { actId }
    // Only the first activity of a set counts. Goods without one give NaN, which equals nothing.
    const own = goods.filter(({ actIdSet }) => Number(actIdSet?.[0]) === Number(actId))
    // 2 for beyond the quota is tested before `isOk`, so an exceeded quota never passes as met.
    const progress: ActivityProgress = {
      fulfilled: isOver(state) ? 2 : isOk ? 1 : 0, discount: state.disAmt ?? 0, termValue: state.termValue ?? 0, giftNum: state.giftNum || 1,
      levelId: state.levelId ?? 0, internalDiscountLimit: insLimitAmt, overflowAmount: meetAmt,
      goodsCount: sum(own, ({ num }) => num || 1), goodsPrice: sum(own, fullPrice),
    }
    const tips = [getHintFromCalcResult(activity.type, progress), getVerifyHintFromCalcResult(activity.type, progress)]
    return { actId, groupTip: tips.filter(Boolean).join('；'), gift: getExtraItemFromCalcResult(activity.type, progress) }
  }

  const beyond = actList.filter(isOver)
  const saved = sum(actList, ({ disAmt }) => disAmt)
  // An excess hides what is saved; with neither the tip is empty.
  const companyTip = beyond.length ? `已超额${centToYuan(sum(beyond, ({ meetAmt }) => meetAmt))}` : saved ? `可立减${centToYuan(saved)}元` : ''

  const less = { 满减优惠: sum(goods, item => item.discountAmt), 优惠券: sum(goods, item => item.couponAmt), 企业购优惠: sum(goods, item => item.insideAmt) }
  const total = sum(goods, fullPrice)
  // Taken from the goods as they came. With 9000 due and a coupon of 1000 but no activity, the
  // piece below is listed at 10000 while the sum to pay stays 9000.
  const due = sum(goods, ({ amt }) => amt)
  // `amountOf` takes the first line of a type, so types 1, 2 and 3 must each occur once, while 4
  // repeats for every kind of reduction.
  return {
    // A coupon alone makes no price for one piece.
    goods: goods.map(item => item.actIdSet?.length ? item : { ...item, amt: fullPrice(item) }),
    preferential, companyTip,
    towardsPostage: sum(goods, ({ markingPrice = 0, disAllAmt = 0 }) => markingPrice - disAllAmt),
    actList: actList.map(stateOf),
    helpActList: [
      { type: 1, actLabel: '商品总价', actReduceAmt: total },
      ...Object.entries(less).filter(([, amount]) => amount).map(([actLabel, amount]) => ({ type: 4, actLabel, actReduceAmt: -amount })),
      { type: 2, actLabel: '共优惠', actReduceAmt: due - total },
      { type: 3, actLabel: '合计', actReduceAmt: due },
    ],
  }
}
