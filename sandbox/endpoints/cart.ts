/*
 * Lists the member's cart, works out what chosen goods cost, and changes or removes rows. Each
 * call turns the stored rows into lines anew, and offers and coupons are worked out from those
 * lines, so no price is kept between calls. `cartList4` groups the lines by offer, `calcPrice4`
 * sums the ones it is sent, and `cartCouponList4` tells which coupon fits which goods. Amounts are
 * in cents, and `yuan` makes them readable.
 */
import { caller, type Call, type Endpoints } from '../call'
import { barredFrom, couponOff, coveredBy, usableCoupons } from '../coupons'
import { findSku } from '../goods'
import { offers, offersFor, priceUnder, progressOf, type Line } from '../offers'
import { lineOf, linesOf, shareIn, shareOf, toFreePostage, totalOf } from '../pricing'
import { picture } from '../skus'

/**
 * 9900 becomes 99 and 1250 becomes 12.5, without trailing zeros.
 */
const yuan = (cents: number) => String(cents / 100)

/** The number of a row in the shop's own books, by which reductions name it. Calls name a row by the `id` of its SKU. */
const bookNumber = ({ sku }: Line) => 7_000_000 + sku.id

/** A row of the cart, as the app lists it. */
function row(line: Line) {
  const { item, sku, num, price, under } = line
  // Undefined when the line has no offer; the row then gets 0 and a blank as its activity.
  const activity = under && offers[under]()
  return {
    id: sku.id, skuId: bookNumber(line), prodId: item.id, prodName: item.name, url: picture(item), skuName: sku.skuName,
    sellPrice: price, addCartPrice: price, num, stock: sku.stock, deliveryType: [3, 1], addActType: activity?.actType ?? 0, addActId: activity?.id ?? '',
    prodStatus: sku.stock ? 0 : 3, customsAmt: 0, isVipRatio: 0, actTypeName: under === 'sale' ? ['限时购'] : under === 'company' ? ['企业购'] : [],
    saleList: [...offersFor(item), ...under === 'company' ? [under] : []].map(name => {
      // Every offer open to the item is listed with the price it would give, and `choose` marks
      // the one the line is under. The company price is added only where the line already has it.
      const { id, actType, name: title } = offers[name]()
      return { actId: id, actType, name: title, isCoupon: '1', choose: name === under, sellPrice: priceUnder(item, sku, name) }
    }),
  }
}

/** How far the goods have come to free postage. */
export function toPostage(lines: Line[]) {
  const missing = toFreePostage(lines)
  // Lacking 2050, the title asks for 20.5元 more and `pass` is 0; with nothing missing `pass` is 1.
  return { title: missing ? `再买${yuan(missing)}元包邮` : '满99元包邮', pass: missing ? 0 : 1, tempId: 401, detail: '全场满99元包邮（偏远地区除外）' }
}

const cartLines = (call: Call) => caller(call).cart.flatMap(lineOf)

export default {
  'GET /api/shop/cartList4': call => {
    const lines = cartLines(call)
    const progress = progressOf(lines)
    // Compares the line objects themselves, so `progress` has to come from this same `lines`
    // array. Lines made afresh would be equal but not found, and would show up twice.
    const others = lines.filter(line => !progress.some(({ lines }) => lines.includes(line)))
    return {
      skuList: [
        ...progress.map(({ actId, label, title, tip, lines }) => ({ tag: { label, title, actId }, groupTip: tip, goods: lines.map(row) })),
        ...others.length ? [{ groupTip: '', goods: others.map(row) }] : [],
      ],
      couponNumber: usableCoupons(caller(call), lines).length,
    }
  },

  'POST /api/shop/calcPrice4': call => {
    const lines = linesOf(caller(call), call.data.calcList)
    const total = totalOf(lines)
    const progress = progressOf(lines)
    // The list is sorted with the highest reduction first, so this is the best coupon, or
    // undefined when none takes anything off.
    const coupon = usableCoupons(caller(call), lines)[0]
    const covered = coupon ? coveredBy(coupon, lines) : []
    // With goods of 20000, offers worth 3000 and a coupon of 1000, this is 4000 and the total to
    // pay 16000. The `amt` of each line is lowered by its own shares of both reductions.
    const less = progress.reduce((sum, { off }) => sum + off, 0) + (coupon?.disAmt ?? 0)
    return {
      goods: lines.map(line => ({ skuId: line.sku.id, num: line.num, amt: line.price * line.num - shareOf(line, lines) - shareIn(coupon?.disAmt ?? 0, line, covered) })),
      actList: progress.map(({ actId, tip }) => ({ actId, groupTip: tip })),
      preferential: toPostage(lines),
      couponSendId: coupon?.sendId ?? 0,
      ucId: coupon?.ucId ?? 0,
      helpActList: [
        { type: 1, actLabel: '商品总价', actReduceAmt: total },
        ...progress.filter(({ off }) => off).map(({ label, off }) => ({ type: 4, actLabel: label, actReduceAmt: -off })),
        ...coupon ? [{
          type: 4, actLabel: '优惠券', actReduceAmt: -coupon.disAmt,
          detail: { actTitle: coupon.name, actReduceAmt: -coupon.disAmt, remark: coupon.remark, skuIds: covered.map(bookNumber) },
        }] : [],
        { type: 2, actLabel: '共减', actReduceAmt: -less },
        { type: 3, actLabel: '合计', actReduceAmt: total - less },
      ],
    }
  },

  'POST /api/shop/cartCouponList4': call => {
    const member = caller(call)
    // Goods out of stock can't help a coupon reach its minimum, nor are they listed under it.
    const lines = cartLines(call).filter(({ sku }) => sku.stock)
    // `usable` is judged by the chosen goods alone, while the lists of goods show the whole cart.
    // With nothing chosen the sum is 0, so no coupon is usable. A `ratio` is the share taken off:
    // 0.2 is shown as a `discount` of 8.
    const chosen = (call.data.buySkuIds ?? []).map(Number)
    return {
      coupons: member.coupons.filter(({ status, type }) => !status && type !== 6).map(coupon => ({
        couponId: coupon.ucId, sendId: coupon.sendId, ucId: coupon.ucId, type: coupon.type, name: coupon.name, remark: coupon.remark,
        discount: coupon.type === 2 ? String(10 - coupon.ratio! * 10) : yuan(coupon.amt ?? 0),
        require: coupon.require ? `满${yuan(coupon.require)}元可用` : '无门槛', validTime: `${coupon.endTime.slice(0, 10)} 到期`,
        usable: couponOff(coupon, lines.filter(({ sku }) => chosen.includes(sku.id))) ? 1 : 0,
        usableGoods: coveredBy(coupon, lines).map(({ item, sku, num, price }) => ({
          id: sku.id, skuId: sku.id, imgUrl: picture(item), sellPrice: price, num, choose: chosen.includes(sku.id), deliveryType: [3, 1], actType: 0,
        })),
        unusableGoods: barredFrom(coupon, lines).map(({ item, sku, num, price, under }) => {
          // The cast holds because `barredFrom` returns only lines under `sale`.
          const { actId, actType, name: actName } = offers[under as 'sale']()
          return {
            id: sku.id, skuId: sku.id, prodId: item.id, imgUrl: picture(item), num, remark: '限时购价格不能用这张券', unusableType: 1, choose: false,
            deliveryType: [3, 1], actType, actId, actName, actPrice: price, oriSellPrice: sku.sellPrice, sellPrice: sku.sellPrice,
          }
        }),
      })),
    }
  },

  'PUT /api/shop/cartOperation/{num}/{skuId}': call => {
    const line = caller(call).cart.find(({ skuId }) => skuId === Number(call.params.skuId))
    // Asking for 8 with 5 in stock stores 5. A SKU that isn't in the cart is passed over.
    if (line) line.num = Math.min(Number(call.params.num), findSku(line.skuId)!.sku.stock)
  },
  'DELETE /api/shop/cartOperation/{ids}': call => {
    const member = caller(call)
    // Several rows can go at once: 11,12 removes both. The ids are those of the SKUs, and the ones
    // not in the cart have no effect.
    const ids = call.params.ids!.split(',').map(Number)
    member.cart = member.cart.filter(({ skuId }) => !ids.includes(skuId))
  },
} satisfies Endpoints
