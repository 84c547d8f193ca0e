import { ACTIVITY_TYPE, validateSkuNum } from '@/features/promotions'
import { has } from '@/tenant/template'
import type { CartRow } from './api'

type Goods = Pick<CartRow, 'deliveryType' | 'addActType'>

const EXPRESS = 3
const NOTHING = 4
const isSent = (way: number) => way === EXPRESS || way === NOTHING
const isFetched = (way: number) => !isSent(way)

/** Why goods can't go into one order, if they can't: each must reach the shopper in the same way, and companies order apart. */
export function settlementProblem(goods: Goods[]): string | undefined {
  const allCan = (be: (way: number) => boolean) => goods.every(({ deliveryType }) => !deliveryType?.length || deliveryType.some(be))
  if (!allCan(isSent) && !allCan(isFetched)) return '抱歉,物流快递的商品不能和上门自提/同城配送的商品一起结算'

  const isInternal = ({ addActType }: Goods) => addActType === ACTIVITY_TYPE.INTERNAL
  if (goods.some(isInternal) && !goods.every(isInternal)) return '抱歉,企业购商品无法与其他商品一起结算'
}

/** Why the shopper can't have so many. Since 1.4 the gateway sees to it. */
export function quantityProblem({ prodName = '', num = 1, stock = Infinity, limit = Infinity }: Partial<CartRow>): string | undefined {
  if (has('gatewayCart')) return
  const allowed = validateSkuNum({ limit }, prodName, num)
  if (!allowed.isSuccess) return allowed.error
  if (num > stock) return `[${prodName}]商品库存不足`
}

export const isOnSale = ({ prodStatus }: CartRow) => prodStatus !== 2 && prodStatus !== 3

/** What of a selection can still be ordered together. The first ones give way; before 1.4 they stay, and the others do. */
export function settleable(chosen: CartRow[]): CartRow[] {
  let rest = chosen.filter(row => isOnSale(row) && !quantityProblem(row))
  if (!has('gatewayCart')) return rest.reduce<CartRow[]>((kept, row) => settlementProblem([...kept, row]) ? kept : [...kept, row], [])
  while (settlementProblem(rest)) rest = rest.slice(1)
  return rest
}
