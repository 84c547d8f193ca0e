import type { CartRow } from '../api'
import { isOnSale, settlementProblem } from '../settlement'

/** Why the shopper can't have so many. */
export function quantityProblem({ prodName = '', num = 1, stock = Infinity, limit = Infinity }: Partial<CartRow>): string | undefined {
  if (num > limit) return `${prodName} 限购${limit}个`
  if (num > stock) return `[${prodName}]商品库存不足`
}

/** What of a selection can be ordered together with its first row, and which quantity stood in the way. */
export function settle(chosen: CartRow[]): { kept: CartRow[], problem?: string } {
  const onSale = chosen.filter(isOnSale)
  return {
    kept: onSale.filter(row => !quantityProblem(row))
      .reduce<CartRow[]>((kept, row) => settlementProblem([...kept, row]) ? kept : [...kept, row], []),
    problem: onSale.map(quantityProblem).find(Boolean),
  }
}
