import { handOff } from '@/store/handOff'

/** The withdrawal that the shopper has just asked for, amounts in cents. An address could say anything. */
export const withdrawn = handOff('withdrawn', { cashAmt: 0, cashFee: 0, cashActualAmt: 0, account: '' })
