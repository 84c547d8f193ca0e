export { getGivingUserInfo, GIFT_CARD_STATUS } from './api'
export { default as RechargePopup } from './components/RechargePopup.vue'
