import { request } from '@/gateway'
import type { Id } from '@/lib/id'
import { hold, type Held } from '@/lib/shape'
import { sum } from '@/lib/sum'
import { DELIVERY_TYPE } from '@/store/delivery'
import type { Address } from './addresses'
import { orderPreview, shipment, type OrderCoupon, type OrderPreview, type Wish } from './api'

// Before 1.4 the gateway flagged the ways to deliver, and the phone chose the best coupon.

const olderShipment = { ...shipment, isSelfPick: 0, isIntraCityDelivery: 0, isTemp: 0, isVirtualProd: 0 }
type OlderShipment = Held<typeof olderShipment>

/** The ways that suit all shipments, the usual one first: couriers come before a walk to the shop only where they can come. */
function waysOf(orders: OlderShipment[], address?: Address): number[] {
  const isNear = orders[0]?.intraCityCode.name === address?.areaName2
  const brought = [DELIVERY_TYPE.intraCity, 'isIntraCityDelivery'] as const
  const fetched = [DELIVERY_TYPE.selfPick, 'isSelfPick'] as const
  const ways = [[DELIVERY_TYPE.express, 'isTemp'], [DELIVERY_TYPE.virtual, 'isVirtualProd'], ...isNear ? [brought, fetched] : [fetched, brought]] as const
  return ways.filter(([, flag]) => orders.every(order => order[flag] === 1)).map(([way]) => way)
}

export async function fetchOlderPreview(goods: Wish[], helpChooseAct: 0 | 1, address?: Address, prodCoupon?: OrderCoupon): Promise<OrderPreview> {
  const { orders, couponList, prodCouponList, prodCouponId, ...preview } = await request('POST /api/shop/getOrder3', {
    data: { addressId: address?.id ?? 0, goods, helpChooseAct, prodCouponId: prodCoupon?.ucId ?? 0 },
    holds: { ...orderPreview, orders: [olderShipment] },
  })
  const coupons = [...couponList].sort((a, b) => b.disAmt - a.disAmt)
  const lines = orders.flatMap(order => order.goods)
  const price = sum(lines, ({ sellPrice, num }) => sellPrice * num)
  const reduction = sum(lines, ({ sellPrice, num, amt }) => sellPrice * num - hold(sellPrice * num, amt))
  return {
    ...preview,
    prodCouponList, prodCouponId: prodCouponId || (prodCouponList[0]?.ucId ?? 0),
    markets: reduction > 0 ? [{ actLabel: '立减', actReduceAmt: -reduction }] : [],
    orders: orders.map(order => ({ ...order, intraCityName: order.intraCityCode.name ?? '' })),
    deliveryType: waysOf(orders, address),
    couponList: coupons, ucId: price ? coupons[0]?.ucId ?? 0 : 0,
  }
}

/** Without a coupon its id is the empty text. */
interface Creation { couponId: Id | string, prodCouponId: Id | string, postageCouponId: Id | string, deliveryTime?: string, openId: string }

/** The order as the gateway took it then: 20270102-09:00~11:00 reads 2027-01-02 09:00:00-11:00:00. */
export const olderBody = ({ openId: _, couponId, prodCouponId, postageCouponId, deliveryTime, ...body }: Creation) => ({
  ...body,
  couponId: couponId || null,
  prodCouponId: prodCouponId || undefined,
  postageCouponId: postageCouponId || undefined,
  deliveryTime: deliveryTime?.replace(/^(\d{4})(\d\d)(\d\d)-(\d\d:\d\d)~(\d\d:\d\d)$/, '$1-$2-$3 $4:00-$5:00'),
})
