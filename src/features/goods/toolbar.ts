/*
 * Decides how goods can be bought, from their sale type, their stock and the activity on show. The
 * checks in purchaseButtons run from the strongest to the weakest, and the first that applies
 * settles the answer. Whether points may be spent is asked separately through whyNoExchange, so
 * the exchange button is offered even to a shopper who can't use it.
 */
import { ACTIVITY_TYPE, byPhoneClock } from '@/features/promotions'
import { has } from '@/tenant/template'
import { isVirtual, SALE_TYPE, type Goods, type GoodsActivity } from './goods'
import { isInStock } from './prices'

/** What a button of the goods page does. */
export type Action = 'remind' | 'book' | 'add' | 'buy' | 'buyAlone' | 'openGroup' | 'exchange' | 'toMoney' | 'toPoints'

interface PurchaseButton { action: Action, text: string }

const { MAKE_GROUP, POINTS, BUYOUT_PRICE, NEW_USER, LIVE, LIVE_PRICE } = ACTIVITY_TYPE
/** What is offered to few is bought there and then. */
export const BOUGHT_AT_ONCE: number[] = [NEW_USER, ...has('livePrices') ? [LIVE, LIVE_PRICE] : []]

const buy: PurchaseButton = { action: 'buy', text: '立即购买' }

/** Why the shopper can't spend points on the goods, if they can't. */
export function whyNoExchange(activity?: GoodsActivity): string | undefined {
  // Without a points activity there is nothing to refuse; undefined means that no reason stands
  // against it.
  if (activity?.actType !== POINTS) return undefined
  // Fields of the activity itself win over those of the same name in act17Vo.
  const { isCanJoin, userTypeRemark = '', actRate, actEndTime, currentDate } = { ...activity.act17Vo, ...activity }
  if (!isCanJoin) return `仅限${userTypeRemark}可兑换`
  // An end that falls exactly on the present moment already counts as past.
  if (actRate === 1 && byPhoneClock(actEndTime, currentDate) <= Date.now()) return '不在活动时间内'
}

/** The ways in which the goods can be had now, the main one last. */
export function purchaseButtons(goods: Goods, activity?: GoodsActivity): PurchaseButton[] {
  const { saleType, integralSaleType, actList } = goods
  if (saleType === SALE_TYPE.booking) return [{ action: 'book', text: '前往预约' }]
  if (saleType === SALE_TYPE.lottery) return [{ action: 'book', text: '前往抽奖' }]
  if (saleType !== SALE_TYPE.normal && saleType !== SALE_TYPE.preheat) return []
  // Stands after the sale types, as booking and lottery are offered whatever the stock is.
  if (!isInStock(goods, activity)) return [{ action: 'remind', text: '到货通知' }]

  switch (activity?.actType) {
    // Buying alone is possible before the groups start; opening one needs status 1.
    case MAKE_GROUP: return [{ action: 'buyAlone', text: '立即购买' }, ...activity.status === 1 ? [{ action: 'openGroup', text: '我要开团' } as const] : []]
    case POINTS: {
      const isOnly = actList.length === 1
      const forMoney: PurchaseButton = !has('gatewayActivity') && isOnly ? buy : { action: 'toMoney', text: '现金购买' }
      return [...integralSaleType === 1 ? [forMoney] : [], { action: 'exchange', text: '立即兑换' }]
    }
  }
  // Such goods never reach the cart button below. The 0 stands for no activity.
  if (isVirtual(goods) || BOUGHT_AT_ONCE.includes(activity?.actType ?? 0)) return [buy]
  const hasPoints = actList.some(({ actType }) => actType === POINTS) && activity?.actType !== BUYOUT_PRICE
  return [{ action: 'add', text: '加入购物车' }, hasPoints ? { action: 'toPoints', text: '积分购买' } : buy]
}
