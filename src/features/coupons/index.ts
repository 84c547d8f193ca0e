export { default as CouponCard } from './CouponCard.vue'
export { inShort } from './coupon'
export type { Coupon } from '@/store/coupons'
