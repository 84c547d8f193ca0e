/*
 * Opens one page for a coupon, trying targets in a fixed order and falling back to the index page.
 */
import { handleMultiRoleLink } from '@/builder/links'
import { jumpTo } from '@/navigation'
import { has } from '@/tenant/template'
import { COUPON_TYPE, type Coupon, type OwnCoupon } from './api'
import { takesOff } from './coupon'

/** Brings the shopper to where the coupon is worth something. */
export function spend({ oemPictureNavDetail, type, clickValue, sendId, ucId }: Coupon & Partial<OwnCoupon>) {
  // The merchant's link wins even for goods coupons. A reduction without `ucId` skips the list of
  // its goods, which needs both ids.
  if (oemPictureNavDetail) handleMultiRoleLink(oemPictureNavDetail)
  else if (type === COUPON_TYPE.goods && clickValue) jumpTo(`/pages/goods/goods-detail?id=${clickValue}`)
  else if (has('couponGoods') && takesOff({ type }) && ucId && sendId) jumpTo(`/pages/store-coupon/coupon-receive-detail?sendId=${sendId}&ucId=${ucId}`)
  else jumpTo('/pages/index/index')
}
