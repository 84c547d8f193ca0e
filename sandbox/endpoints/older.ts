/*
 * Translates the present cart, pricing and checkout into the answers that older apps read. Prices,
 * offers and coupons come from the shared modules, and the work here is mostly renaming fields and
 * splitting amounts per line. The order preview calls the current checkout handler and reshapes
 * its result, so a change to what getOrder4 returns reaches this file too. The cart routes share
 * one builder and differ in paging.
 */
import { caller, type Call, type Endpoints } from '../call'
import { coveredBy, usableCoupons } from '../coupons'
import { offers, offersFor, progressOf } from '../offers'
import { lineOf, linesOf, shareIn, shareOf } from '../pricing'
import { pageOf } from '../protocol'
import { picture } from '../skus'
import { toPostage } from './cart'
import checkout, { BY_POST, PICK_UP, WITHOUT_PARCEL } from './checkout'

/**
 * The coupon type that older apps expect in a list of its own, prodCouponList.
 */
const FOR_GOODS = 5

/** Before 1.4 an activity's terms say whether coupons go with it. */
const withCoupons = (offer: Record<string, any>) => {
  // The terms sit under a key made from the type, so actType 2 gives act2Vo. The default isCoupon
  // stands before the spread, so terms that set their own value keep it.
  const terms = `act${offer.actType}Vo`
  return { ...offer, [terms]: { isCoupon: '1', ...offer[terms] } }
}

/**
 * Cart entries for which lineOf gives an empty array drop out. A line under no offer carries
 * addActId -1, and the company offer is listed only on lines that are under it.
 */
const cart = (call: Call) => ({
  skuList: caller(call).cart.flatMap(lineOf).map(({ item, sku, num, price, under }, index) => ({
    id: sku.id, prodId: item.id, prodName: item.name, url: picture(item), skuName: sku.skuName, sellPrice: price, addCartPrice: price, addTime: index, num, stock: sku.stock,
    status: 1, prodStatus: 1, deliverySet: 1, isSelfPick: 1, isLimitBuy: under === 'sale' ? 1 : 0, addActId: under ? offers[under]().id : -1,
    actList: [...offersFor(item), ...under === 'company' ? [under] : []].map(offer => offers[offer]()).map(({ id, actType, name }) => ({ actId: id, actType, name })),
  })),
  actList: [offers.sale(), offers.reduction(), offers.gifts(), offers.package(), offers.company()].map(withCoupons),
})

/** What apps of templates before 1.4 ask of their cart and their orders. */
export default {
  'GET /api/shop/cartList3': cart,
  // Pages of this list count from 0.
  'GET /api/shop/cartList/{page}/{pageSize}': call => {
    const { skuList, actList } = cart(call)
    // Only the lines are paged; the activities come whole with every page.
    return { actList, couponList: [], skuList: pageOf(skuList, { page: Number(call.params.page) + 1, pageSize: call.params.pageSize }).list }
  },

  'POST /api/shop/calcPrice': call => {
    const lines = linesOf(caller(call), call.data.calcList)
    const progress = progressOf(lines)
    // Takes the first usable coupon without comparing it with the others. With none, covered is
    // empty and the coupon amount to share is 0.
    const coupon = usableCoupons(caller(call), lines)[0]
    const covered = coupon ? coveredBy(coupon, lines) : []
    return {
      goods: lines.map(line => {
        const discountAmt = shareOf(line, lines)
        const couponAmt = shareIn(coupon?.disAmt ?? 0, line, covered)
        const price = line.price * line.num
        // Amounts are for the whole line, not per piece. Two pieces at 50 with an offer share of
        // 10 and a coupon share of 5 give markingPrice 100, disAllAmt 15 and amt 85.
        return {
          prodId: line.item.id, skuId: line.sku.id, num: line.num, markingPrice: price, amt: price - discountAmt - couponAmt,
          disAllAmt: discountAmt + couponAmt, discountAmt, couponAmt, insideAmt: 0,
          actIdSet: progress.filter(({ lines }) => lines.includes(line)).map(({ actId }) => actId),
        }
      }),
      actList: progress.map(({ actId, isMet, off, missing, levelId }) => ({ actId, isOk: isMet, disAmt: off, termValue: missing, levelId, giftNum: 1 })),
      // The first carts know nothing of free postage.
      ...call.headers.sourceversion! >= '1.3' && { preferential: toPostage(lines) },
    }
  },

  'POST /api/shop/getOrder3': call => {
    // Taking markets out here keeps it from reaching the answer through preview.
    const { orders, couponList, deliveryType, markets: _, ...preview } = checkout['POST /api/shop/getOrder4'](call)
    // These lines are matched to the goods of an order by index below, so both must be in the same
    // sequence.
    const lines = linesOf(caller(call), call.data.goods)
    // Turns the list of delivery ways into the 1 or 0 flags of the older answer.
    const can = (way: number) => Number(deliveryType.includes(way))
    return {
      ...preview, couponLimitList: [],
      orders: orders.map(order => ({
        ...order, isTemp: can(BY_POST), isSelfPick: can(PICK_UP), isVirtualProd: can(WITHOUT_PARCEL), goods: order.goods.map((goods, index) => ({ ...goods, amt: goods.amt - shareOf(lines[index]!, lines) })),
      })),
      couponList: couponList.filter(({ type }) => type !== FOR_GOODS), prodCouponList: couponList.filter(({ type }) => type === FOR_GOODS), prodCouponId: Number(call.data.prodCouponId),
    }
  },
} satisfies Endpoints
