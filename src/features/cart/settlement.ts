import { ACTIVITY_TYPE } from '@/features/promotions'
import { DELIVERY_TYPE } from '@/store/delivery'
import { SUPPLY, type CartRow } from './api'

/** What says which goods go into one order. */
export type Joining = Pick<CartRow, 'deliveryType' | 'addActType'>

const isSent = (way: number) => way === DELIVERY_TYPE.express || way === DELIVERY_TYPE.virtual
const isFetched = (way: number) => !isSent(way)

/** Why goods can't go into one order, if they can't: each must reach the shopper in the same way, and companies order apart. */
export function settlementProblem(goods: Joining[]): string | undefined {
  const allCan = (be: (way: number) => boolean) => goods.every(({ deliveryType }) => !deliveryType.length || deliveryType.some(be))
  if (!allCan(isSent) && !allCan(isFetched)) return '抱歉,物流快递的商品不能和上门自提/同城配送的商品一起结算'

  const isInternal = ({ addActType }: Joining) => addActType === ACTIVITY_TYPE.INTERNAL
  if (goods.some(isInternal) && !goods.every(isInternal)) return '抱歉,企业购商品无法与其他商品一起结算'
}

export const isOnSale = ({ prodStatus }: CartRow) => prodStatus !== SUPPLY.withdrawn && prodStatus !== SUPPLY.none

/** What of a selection can still be ordered together; the first ones give way. */
export function settleable(chosen: CartRow[]): CartRow[] {
  let rest = chosen.filter(isOnSale)
  while (settlementProblem(rest)) rest = rest.slice(1)
  return rest
}
