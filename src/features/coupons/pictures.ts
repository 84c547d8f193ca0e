/*
 * Resolves a themed coupon picture once, when the module loads.
 */
import { themePicture } from '@/tenant/profile'

export const NO_COUPONS = themePicture('common/coupon.png')
