import { handleMultiRoleLink } from '@/builder/links'
import { jumpTo } from '@/navigation'
import { has } from '@/tenant/template'
import type { Coupon, OwnCoupon } from './api'

/** Brings the shopper to where the coupon is worth something. */
export function spend({ oemPictureNavDetail, type, clickValue, sendId, ucId }: Coupon & Partial<OwnCoupon>) {
  if (oemPictureNavDetail) handleMultiRoleLink(oemPictureNavDetail)
  else if (type === 5 && clickValue) jumpTo(`/pages/goods/goods-detail?id=${clickValue}`)
  else if (has('couponGoods') && type <= 2 && ucId && sendId) jumpTo(`/pages/store-coupon/coupon-receive-detail?sendId=${sendId}&ucId=${ucId}`)
  else jumpTo('/pages/index/index')
}
