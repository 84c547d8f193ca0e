import { handOff } from '@/store/handOff'

/** What a card has just brought, in cents. An address could say anything. */
export const creditedValue = handOff('creditedValue', 0)

/** The page on which the shopper reads that. */
export function creditedPage(cents: number) {
  creditedValue.give(cents)
  return '/pages/virtual/exchangeResult'
}
