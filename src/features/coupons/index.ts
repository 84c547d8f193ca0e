export { default as CouponCard } from './CouponCard.vue'
export type { Coupon } from './coupon'
