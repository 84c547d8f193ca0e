import { readActivity, type Activity } from '@/features/activities/activityType'
import { shouldGroupGoods } from '@/features/activities/cartRules'
import { getHintFromCalcResult, type ActivityProgress } from '@/features/activities/hints'
import { cartAction, cartActCalcPriceAction, type OldSku, type PricedGoods } from '@/store/cart'
import { has } from '@/tenant/template'
import type { CartGroup, CartPrices, CartRow } from './api'

// Before 1.4 the gateway lists goods and activities side by side, and the phone brings them together.

let activities = new Map<number, Activity>()

/** Below this the goods are nearly gone. */
const FEW = 5
const EXPRESS = 3

/** The activity that a SKU takes part in: the one it was put into, else the first; -1 stands for none. */
function activityOf({ addActId, actList = [] }: OldSku): Activity | undefined {
  const id = Number(addActId) || Number(actList[0]?.actId)
  return activities.get(id)
}

function priceOf({ sellPrice, markingPrice, actList = [] }: OldSku, activity?: Activity) {
  if (activity?.type.kind === 'internal') return markingPrice || sellPrice
  const own = has('activityPrices') && actList.find(({ actId }) => Number(actId) === activity?.id)?.actPrice
  return Number(own) || sellPrice
}

function readRow(sku: OldSku): CartRow {
  const activity = activityOf(sku)
  const isAvailable = Number(sku.status) === 1 && Number(sku.prodStatus) === 1
  const ways = [Number(sku.deliverySet) && EXPRESS, Number(sku.isIntraCityDelivery) && 2, Number(sku.isSelfPick) && 1].filter(Boolean) as number[]
  return {
    id: sku.id, prodId: sku.prodId, prodName: sku.prodName ?? '', url: sku.url ?? '', skuName: sku.skuName,
    sellPrice: priceOf(sku, activity), addCartPrice: activity ? undefined : sku.addCartPrice, num: sku.num || 1,
    stock: Math.min(sku.stock ?? 0, activity?.type.limit ?? Infinity),
    deliveryType: ways.length ? ways : [EXPRESS],
    addActType: activity?.type.rawType, addActId: activity?.id,
    prodStatus: !isAvailable ? 2 : !sku.stock ? 3 : sku.stock <= FEW ? 1 : 0,
    customsAmt: Number(sku.customsAmt) || 0, isVipRatio: sku.isVipRatio,
    actTypeName: [Number(sku.isLimitBuy) && '限时折扣', Number(sku.isVipRatio) && '会员折扣'].filter(Boolean) as string[],
    saleList: sku.actList?.filter(({ actId }) => Number(actId)).map(({ actId, actType, name }) => ({
      actId, actType: Number(actType), name: name || activities.get(Number(actId))?.name || '', choose: Number(actId) === activity?.id,
    })),
  }
}

/** The cart as the newer gateway would list it: goods of one activity together, the newest first. */
export async function getOlderCartList() {
  const { skuList, actList } = await cartAction()
  activities = new Map(actList.flatMap(record => readActivity(record) ?? []).map(activity => [activity.id, activity]))

  const groups = new Map<number, CartGroup>()
  for (const sku of [...skuList].sort((a, b) => (b.addTime ?? 0) - (a.addTime ?? 0))) {
    const activity = activityOf(sku)
    const shared = activity && shouldGroupGoods(activity.type) ? activity : undefined
    const group = groups.get(shared?.id ?? 0) ?? {
      ...shared && { tag: { label: shared.type.name, title: shared.name, actId: shared.id }, groupTip: getHintFromCalcResult(shared.type) },
      goods: [],
    }
    group.goods.push(readRow(sku))
    groups.set(shared?.id ?? 0, group)
  }
  return { skuList: [...groups.values()], couponNumber: 0 }
}

const sum = (goods: PricedGoods[], amount: (item: PricedGoods) => number | undefined) => goods.reduce((total, item) => total + (amount(item) ?? 0), 0)
const fullPrice = ({ amt, discountAmt = 0, couponAmt = 0, insideAmt = 0 }: PricedGoods) => amt + discountAmt + couponAmt + insideAmt

/** What the rows cost, in the words of the newer gateway. */
export async function calcOlderPrice(rows: CartRow[]): Promise<CartPrices> {
  const { goods = [], actList = [], insLimitAmt = 0, preferential } = await cartActCalcPriceAction({
    skuList: rows.map(row => ({ ...row, productId: row.prodId, skuId: row.id, isVipPrice: !!Number(row.isVipRatio), activity: activities.get(Number(row.addActId)) })),
  })

  const tipOf = ({ actId, isOk, isMeet, meetAmt = 0, ...progress }: NonNullable<typeof actList>[number]) => {
    const activity = activities.get(Number(actId))
    const own = goods.filter(({ actIdSet }) => Number(actIdSet?.[0]) === Number(actId))
    const isOver = isMeet !== undefined && isMeet !== null && !Number(isMeet)
    return activity && getHintFromCalcResult(activity.type, {
      fulfilled: isOver ? 2 : isOk ? 1 : 0, discount: progress.disAmt ?? 0, termValue: progress.termValue ?? 0, giftNum: progress.giftNum || 1,
      levelId: progress.levelId ?? 0, internalDiscountLimit: insLimitAmt, overflowAmount: meetAmt,
      goodsCount: sum(own, ({ num }) => num || 1), goodsPrice: sum(own, fullPrice),
    } satisfies ActivityProgress)
  }

  const less = { 满减优惠: sum(goods, item => item.discountAmt), 优惠券: sum(goods, item => item.couponAmt), 企业购优惠: sum(goods, item => item.insideAmt) }
  const total = sum(goods, fullPrice)
  const due = sum(goods, ({ amt }) => amt)
  return {
    goods, preferential,
    actList: actList.map(act => ({ actId: act.actId, groupTip: tipOf(act) })),
    helpActList: [
      { type: 1, actLabel: '商品总价', actReduceAmt: total },
      ...Object.entries(less).filter(([, amount]) => amount).map(([actLabel, amount]) => ({ type: 4, actLabel, actReduceAmt: -amount })),
      { type: 2, actLabel: '共优惠', actReduceAmt: due - total },
      { type: 3, actLabel: '合计', actReduceAmt: due },
    ],
  }
}
