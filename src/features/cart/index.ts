/** The cart as other features fill it. */
export { addToCart } from './api'
export { useCart } from './cart'
export { useCartPrices, usePricesOf } from './prices'
