/** What other features show of orders. */
export { fetchInquiry, fetchOrder, inquiry } from './api'
export { orderInvoices } from './actions'
export { ORDER_DETAIL_PRODUCT_STATUS, STORE_ORDER_STATUS } from './codes'
export { default as GoodsLine } from './components/GoodsLine.vue'
export { default as PictureSlots } from './components/PictureSlots.vue'
export { hasNoService, postageBack, refundable } from './moneyBack'
export { lacksInformation } from './order'
export type { DetailGoods } from './records'
