export { default as CouponCard } from './CouponCard.vue'
export { inShort, type Coupon } from './coupon'
