import { activitiesOf, picture } from '../goods'
import { caller } from '../members'
import { lineOf, reductionOf, totalOf, usableCoupons, type Line } from '../pricing'
import type { Endpoints } from '../protocol'
import { activities } from '../seed/activities'
import checkout from './checkout'

const { id: reductionId } = activities.reduction()
const isReduced = ({ item }: Line) => activitiesOf(item).includes('reduction')

/** What apps of templates before 1.4 ask of their cart and their orders. */
export default {
  'GET /api/shop/cartList3': call => ({
    skuList: caller(call).cart.flatMap(lineOf).map(({ item, sku, num, price }, index) => ({
      id: sku.id, prodId: item.id, prodName: item.name, url: picture(item), skuName: sku.skuName, sellPrice: price, addCartPrice: price, addTime: index, num, stock: sku.stock,
      status: 1, prodStatus: 1, deliverySet: 1, isSelfPick: 1, isLimitBuy: item.sale ? 1 : 0,
      actList: activitiesOf(item).filter(name => name !== 'group').map(name => ({ actId: activities[name]().id, actType: activities[name]().actType, name: activities[name]().name })),
    })),
    actList: [activities.sale(), activities.reduction()],
  }),

  'POST /api/shop/calcPrice': call => {
    const lines: Line[] = call.data.calcList.flatMap(lineOf)
    const { off, missing } = reductionOf(lines)
    const reduced = totalOf(lines.filter(isReduced))
    const coupon = usableCoupons(caller(call), lines)[0]?.disAmt ?? 0
    return {
      goods: lines.map(line => {
        const full = line.price * line.num
        const discountAmt = isReduced(line) && reduced ? Math.round(off * full / reduced) : 0
        const couponAmt = Math.round(coupon * full / totalOf(lines))
        return { prodId: line.item.id, skuId: line.sku.id, num: line.num, amt: full - discountAmt - couponAmt, discountAmt, couponAmt, insideAmt: 0, actIdSet: isReduced(line) ? [reductionId] : [] }
      }),
      actList: [{ actId: reductionId, isOk: !!off, disAmt: off, termValue: missing, levelId: 1, giftNum: 1 }],
    }
  },

  'POST /api/shop/getOrder3': call => {
    const { orders, ...preview } = checkout['POST /api/shop/getOrder4'](call)
    return { ...preview, orders: orders.map(order => ({ ...order, isTemp: 1, isSelfPick: 1 })), couponLimitList: [], prodCouponId: 0, prodCouponList: [] }
  },
} satisfies Endpoints
