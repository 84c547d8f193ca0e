import { getEnv } from '@/tenant/profile'

const { STATIC_HOST, THEME } = getEnv()

export const NO_COUPONS = `${STATIC_HOST}/${THEME}/common/coupon.png`
