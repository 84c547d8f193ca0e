/** What other features show of orders. */
export { default as GoodsLine } from './components/GoodsLine.vue'
export { default as PictureSlots } from './components/PictureSlots.vue'
export { fetchOrder } from './api'
