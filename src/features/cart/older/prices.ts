/*
 * Has the chosen rows priced by the gateway and turns the answer into the structure that the newer
 * cart shows. Each row is sent along with its activity. The states that come back are matched with
 * the same activities to word the tips and find the gifts, while the sums are taken from the
 * goods. Amounts stay in cents until they are put into words.
 */
import type { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import { sum } from '@/lib/sum'
import type { CartPrices, CartRow } from '../api'
import type { Gift } from './activity'
import { calcPrices, type ActivityState, type PricedGoods } from './api'
import { findActivity } from './cart'
import { earnedGift, hintOf, packageProblem, type ActivityProgress } from './hints'

/** What older templates show besides. */
export interface OlderPrices {
  /** By activity. */
  gifts: Map<Id, Gift | undefined>
  /** What buying for a company saves, or by how much it is beyond the quota. */
  companyTip: string
  /** What the goods come to on the way to free postage. */
  towardsPostage: number
}

/**
 * The price before reductions: 9000 due with 600 off and a coupon of 400 makes 10000.
 */
const fullPrice = ({ amt, discountAmt, couponAmt, insideAmt }: PricedGoods) => amt + discountAmt + couponAmt + insideAmt
const isOver = ({ isMeet }: ActivityState) => !isMeet

function tipOf(actList: ActivityState[]) {
  // One state beyond the quota is enough to show the excess instead of what is saved.
  const beyond = actList.filter(isOver)
  if (beyond.length) return `已超额${centToYuan(sum(beyond, ({ meetAmt }) => meetAmt))}`
  const saved = sum(actList, ({ disAmt }) => disAmt)
  return saved ? `可立减${centToYuan(saved)}元` : ''
}

/** What the rows cost, in the words of the newer gateway. */
export async function reckon(rows: CartRow[]): Promise<CartPrices & OlderPrices> {
  const { goods, actList, insLimitAmt, preferential } = await calcPrices(rows.map(row => ({ ...row, activity: findActivity(row.addActId) })))

  const states = actList.flatMap(state => {
    const activity = findActivity(state.actId)
    // States of unknown activities are dropped, so they have no entry in `actList` or in `gifts`.
    if (!activity) return []
    // Goods count only towards the first activity of their set, and ids are compared strictly, so
    // both sides need the same type.
    const own = goods.filter(({ actIdSet }) => actIdSet[0] === state.actId)
    // Being beyond the quota outranks `isOk`, since `hintOf` words only a 2 as an excess and
    // `earnedGift` gives nothing for it.
    const progress: ActivityProgress = {
      fulfilled: isOver(state) ? 2 : state.isOk ? 1 : 0, discount: state.disAmt, termValue: state.termValue, giftNum: state.giftNum || 1,
      levelId: state.levelId, internalDiscountLimit: insLimitAmt, overflowAmount: state.meetAmt,
      goodsCount: sum(own, ({ num }) => num || 1), goodsPrice: sum(own, fullPrice),
    }
    // Both can apply: a package with too many pieces has its hint and the reason why the price
    // doesn't hold.
    const tips = [hintOf(activity.type, progress), packageProblem(activity.type, progress)]
    return { actId: state.actId, groupTip: tips.filter(Boolean).join('；'), gift: earnedGift(activity.type, progress) }
  })

  // The keys are the labels shown, in this order; those that come to 0 are left out below.
  const less = { 满减优惠: sum(goods, item => item.discountAmt), 优惠券: sum(goods, item => item.couponAmt), 企业购优惠: sum(goods, item => item.insideAmt) }
  const total = sum(goods, fullPrice)
  // The difference `due - total` is shown as a negative amount: 9000 − 10000 = −1000.
  const due = sum(goods, ({ amt }) => amt)
  return {
    // A coupon alone makes no price for one piece.
    goods: goods.map(item => item.actIdSet.length ? item : { ...item, amt: fullPrice(item) }),
    preferential,
    actList: states,
    gifts: new Map(states.map(({ actId, gift }) => [actId, gift])),
    companyTip: tipOf(actList),
    towardsPostage: sum(goods, ({ markingPrice, disAllAmt }) => markingPrice - disAllAmt),
    helpActList: [
      { type: 1, actLabel: '商品总价', actReduceAmt: total },
      ...Object.entries(less).filter(([, amount]) => amount).map(([actLabel, amount]) => ({ type: 4, actLabel, actReduceAmt: -amount })),
      { type: 2, actLabel: '共优惠', actReduceAmt: due - total },
      { type: 3, actLabel: '合计', actReduceAmt: due },
    ],
  }
}
