export { coupon } from './api'
export { inShort } from './coupon'
export { default as CouponCard } from './CouponCard.vue'
