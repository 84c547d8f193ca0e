/** The cart as other features fill it. */
export { useCart } from './cart'
export { useCartPrices, usePricesOf } from './prices'
