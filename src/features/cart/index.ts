/** The cart as other features fill it. */
export { addToCart } from './api'
export { useCart } from './cart'
export { useChoice } from './choice'
export { amountOf, usePrices } from './prices'
