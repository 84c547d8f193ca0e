/*
 * Adds up goods, freight and duty, then takes off activities, duty discounts and coupons. Missing
 * previews or freight count as nothing, so it can run while either is still loading.
 */
import { sum } from '@/lib/sum'
import type { Freight, OrderCoupon, OrderPreview } from './api'

/** What an order comes to, in cents. It is shown only: the gateway reckons for itself. */
export function totalsOf(preview?: OrderPreview, freight?: Freight, coupons: (OrderCoupon | undefined)[] = [], postageCoupon?: OrderCoupon) {
  const goods = preview?.orders.flatMap(order => order.goods) ?? []
  const priced = freight?.orders.map(({ read }) => read) ?? []
  const sent = priced.flatMap(({ goods }) => goods).map(({ read }) => read)

  const totalPrice = sum(goods, ({ sellPrice, num }) => sellPrice * num)
  // A sumFee of 0 stands; the shipments' fees are added up only where it is null or undefined.
  const totalFee = freight?.sumFee ?? sum(priced, ({ fee }) => fee)
  const totalFax = sum(sent, item => item.customsAmt)
  const totalFaxDisc = sum(sent, item => item.customsPreferentialAmt)
  const toPayPrice = Math.max(0, totalPrice + totalFee + totalFax)

  const salePrice = sum(preview?.markets ?? [], ({ actReduceAmt }) => Math.abs(actReduceAmt))
  // A postage coupon takes off the whole freight, whatever its disAmt says.
  const waiver = postageCoupon ? totalFee : 0
  // The cap keeps due from falling below zero.
  const totalReduction = Math.min(toPayPrice, salePrice + totalFaxDisc + waiver + sum(coupons, coupon => coupon?.disAmt ?? 0))

  return {
    totalPrice, totalFee, totalFax, totalFaxDisc, toPayPrice, totalReduction,
    totalGoods: sum(goods, ({ num }) => num),
    showIntegral: sum(goods, ({ userIntegral }) => userIntegral),
    due: toPayPrice - totalReduction,
  }
}
