// Before 1.4 the gateway lists goods and activities side by side, and the phone brings them together, words and checks them.
export type { Gift } from './activity'
export { fetchOlderCart } from './cart'
export { quantityProblem, settle } from './choice'
export { reckon, type OlderPrices } from './prices'
