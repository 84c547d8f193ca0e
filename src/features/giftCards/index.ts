export { fetchPerson, GIFT_CARD_STATUS } from './api'
export { creditedPage, creditedValue } from './credited'
export { openGiftCardShop } from './shop'
export { default as RechargePopup } from './components/RechargePopup.vue'
