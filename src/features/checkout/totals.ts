import type { Freight, OrderCoupon, OrderPreview } from './api'

const sum = <T>(list: T[], amount: (item: T) => number | undefined) => list.reduce((total, item) => total + Number(amount(item) ?? 0), 0)

/** What an order comes to, in cents. It is shown only: the gateway reckons for itself. */
export function totalsOf(preview?: OrderPreview, freight?: Freight, coupons: (OrderCoupon | undefined)[] = [], postageCoupon?: OrderCoupon) {
  const goods = preview?.orders.flatMap(order => order.goods) ?? []
  const sent = freight?.orders.flatMap(order => order.goods) ?? []

  const totalPrice = sum(goods, ({ sellPrice, num }) => sellPrice * num)
  const totalFee = Number(freight?.sumFee ?? sum(freight?.orders ?? [], ({ fee }) => fee))
  const totalFax = sum(sent, item => item.customsAmt)
  const totalFaxDisc = sum(sent, item => item.customsPreferentialAmt)
  const toPayPrice = Math.max(0, totalPrice + totalFee + totalFax)

  const salePrice = sum(preview?.markets ?? [], ({ actReduceAmt }) => Math.abs(Number(actReduceAmt) || 0))
  const waiver = postageCoupon ? totalFee : 0
  const totalReduction = Math.min(toPayPrice, salePrice + totalFaxDisc + waiver + sum(coupons, coupon => coupon?.disAmt))

  return {
    totalPrice, totalFee, totalFax, totalFaxDisc, toPayPrice, totalReduction,
    totalGoods: sum(goods, ({ num }) => num),
    showIntegral: sum(goods, ({ userIntegral }) => userIntegral),
    due: toPayPrice - totalReduction,
  }
}
