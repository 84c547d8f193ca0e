import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { DELIVERY_TYPE } from '@/store/delivery'
import type { Address } from './addresses'
import type { OrderCoupon, OrderPreview, Shipment, Wish } from './api'

// Before 1.4 the gateway flagged the ways to deliver, and the phone chose the best coupon.

type Flag = 'isSelfPick' | 'isIntraCityDelivery' | 'isTemp' | 'isVirtualProd'
type OlderShipment = Shipment & Partial<Record<Flag, number>>
interface OlderPreview extends Omit<OrderPreview, 'deliveryType' | 'orders'> { orders: OlderShipment[] }

/** The ways that suit all shipments, the usual one first: couriers come before a walk to the shop only where they can come. */
function waysOf(orders: OlderShipment[], address?: Address): number[] {
  const isNear = orders[0]?.intraCityCode?.name === address?.areaName2
  const brought: [number, Flag] = [DELIVERY_TYPE.intraCity, 'isIntraCityDelivery']
  const fetched: [number, Flag] = [DELIVERY_TYPE.selfPick, 'isSelfPick']
  const ways: [number, Flag][] = [
    [DELIVERY_TYPE.express, 'isTemp'], [DELIVERY_TYPE.virtual, 'isVirtualProd'], ...isNear ? [brought, fetched] : [fetched, brought],
  ]
  return ways.filter(([, flag]) => orders.every(order => Number(order[flag]) === 1)).map(([way]) => way)
}

export async function getOlderPreview(goods: Wish[], helpChooseAct: 0 | 1, address?: Address, prodCoupon?: OrderCoupon): Promise<OrderPreview> {
  const { orders, couponList = [], prodCouponList = [], prodCouponId, ...preview } = await oldRequest<OlderPreview>('POST /api/shop/getOrder3', {
    data: { addressId: address?.id ?? 0, goods, helpChooseAct, prodCouponId: prodCoupon?.ucId ?? 0 },
  })
  const coupons = [...couponList].sort((a, b) => (b.disAmt ?? 0) - (a.disAmt ?? 0))
  const lines = orders.flatMap(order => order.goods)
  const price = lines.reduce((sum, { sellPrice, num }) => sum + sellPrice * num, 0)
  const reduction = lines.reduce((sum, { sellPrice, num, amt = sellPrice * num }) => sum + sellPrice * num - amt, 0)
  return {
    ...preview,
    prodCouponList, prodCouponId: Number(prodCouponId) || prodCouponList[0]?.ucId,
    markets: reduction > 0 ? [{ actLabel: '立减', actReduceAmt: -reduction }] : [],
    orders: orders.map(order => ({ ...order, intraCityName: order.intraCityCode?.name })),
    deliveryType: waysOf(orders, address),
    couponList: coupons, ucId: price ? coupons[0]?.ucId : 0,
  }
}

interface Creation { couponId: Id, prodCouponId: Id, postageCouponId: Id, deliveryTime?: string, openId: string }

/** The order as the gateway took it then: 20270102-09:00~11:00 reads 2027-01-02 09:00:00-11:00:00. */
export const olderBody = ({ openId: _, couponId, prodCouponId, postageCouponId, deliveryTime, ...body }: Creation) => ({
  ...body,
  couponId: Number(couponId) || null,
  prodCouponId: prodCouponId || undefined,
  postageCouponId: postageCouponId || undefined,
  deliveryTime: deliveryTime?.replace(/^(\d{4})(\d\d)(\d\d)-(\d\d:\d\d)~(\d\d:\d\d)$/, '$1-$2-$3 $4:00-$5:00'),
})
