/*
 * Takes a shopper from chosen goods to a stored order in three calls: a preview with prices and
 * coupons, the postage for a way of delivery, and the order itself. Each call works out lines and
 * prices afresh through linesOf, so amounts sent by the app are only compared, never stored. The
 * last call makes its checks first and then changes the member: coupons, cart, orders and points.
 * An order with nothing due skips payment and goes straight to sending.
 */
import { earnPoints, pointsOf } from '../belongings'
import { caller, type Endpoints } from '../call'
import { couponOff, postageCoupons, usableCoupons } from '../coupons'
import { isGiftCard } from '../goods'
import { enterGroup } from '../groupOrders'
import { offOf, progressOf } from '../offers'
import { dueOf, type Order } from '../orders'
import { linesOf, pointsFor, postage, totalOf } from '../pricing'
import { Refusal } from '../protocol'
import { stores } from '../seed/stores'
import { picture } from '../skus'
import { moment } from '../time'

/**
 * amt is the amount for the whole line, price times num, as the app last showed it. Only the first
 * entry of actList decides what kind of activity a line is bought under.
 */
interface Wish { productId: number, skuId: number, num: number, amt?: number, actList?: { actId: number, actType: number }[] }

/** The hours of the next days in which goods can be fetched. */
const slots = () => [1, 2, 3].flatMap(days => [['10:00', '14:00'], ['14:00', '18:00']].map(([startTime, endTime], half) => ({
  id: days * 10 + half, day: moment(Date.now() + days * 86_400_000).slice(0, 10).replaceAll('-', ''), startTime, endTime, manNum: 20, num: days === 1 && !half ? 20 : 3,
})))

/**
 * With this way of delivery addressId names a store instead of one of the member's addresses.
 */
export const PICK_UP = 1
export const BY_POST = 3
export const WITHOUT_PARCEL = 4
/** The way of payment of an order that took points alone, and what stands in place of its number. */
const BY_POINTS = '2'
/**
 * A coupon of this type takes away the postage, not part of the price, so it is left out of the
 * check that a coupon reduces something.
 */
const FREE_POSTAGE = 6
const NOTHING_TO_PAY = '-1'

/** From the chosen goods to the order. */
export default {
  'POST /api/shop/getOrder4': call => {
    const wishes: Wish[] = call.data.goods
    const lines = linesOf(caller(call), wishes)
    const progress = progressOf(lines)
    // The first usable coupon is preselected below, with 0 for none. The answer reads wishes by
    // the index of the line, so the two lists must keep the same order.
    const couponList = usableCoupons(caller(call), lines)
    return {
      orders: [{
        type: 1, sign: 'S1', supplierCode: '', importPlace: '', intraCityName: '330100', intraCityCode: { name: '杭州市' }, list: slots(),
        goods: lines.map(({ item, sku, num, price, points = 0 }, index) => ({
          prodId: item.id, skuId: sku.id, num, sellPrice: price, amt: price * num, userIntegral: points * num, haitaoHelpAmt: 0, otherPayPrice: 0, isGive: 0,
          actList: wishes[index]?.actList ?? [], actType: wishes[index]?.actList?.[0]?.actType ?? 0, url: picture(item), prodName: item.name, skuName: sku.skuName,
        })),
      }],
      deliveryType: lines.every(isGiftCard) ? [WITHOUT_PARCEL] : [BY_POST, PICK_UP],
      couponList, ucId: couponList[0]?.ucId ?? 0, couponReceiveRemark: '', giftList: progress.flatMap(({ gift }) => gift ?? []),
      markets: progress.filter(({ off }) => off).map(({ label, off }) => ({ actLabel: label, actReduceAmt: -off })),
      remark: '', bInf: 'B1',
    }
  },

  'POST /api/shop/calcFee3': call => {
    const { orders, deliveryType } = call.data
    // Goods of all orders are put together before postage is worked out, so it is charged once for
    // the whole.
    const sumFee = Number(deliveryType) === PICK_UP ? 0 : postage(orders.flatMap((order: { goods: Wish[] }) => linesOf(caller(call), order.goods)))
    // Postage coupons are offered only where there is a fee to take away.
    return { inf: { orders, sumFee, postageCouponList: sumFee ? postageCoupons(caller(call)) : [] } }
  },

  'POST /api/shop/creatShopOrder3': call => {
    const member = caller(call)
    const { orders, addressId, deliveryType, couponId, prodCouponId, postageCouponId, iscar, remark = '' } = call.data
    const wishes: Wish[] = orders.flatMap((order: { goods: Wish[] }) => order.goods)
    const lines = linesOf(member, wishes)
    if (!lines.length) throw new Refusal('200405', '商品已下架，请返回修改')
    // Ordering from the cart empties it of these goods further down, so a second tap on the same
    // cart ends here instead of making a second order.
    if (Number(iscar) && !lines.every(({ sku }) => member.cart.some(({ skuId }) => skuId === sku.id)))
      throw new Refusal('200405', '商品已不在购物车，可能已经下单，请查看我的订单')
    for (const { item, sku, num } of lines) if (num > sku.stock) throw new Refusal('200405', `${item.name}仅剩${sku.stock}件，请返回修改`)
    // Two sums are accepted: the full total, or the total less the reduction, give or take one
    // unit per line for rounding. With a total of 10000, 1000 off and 3 lines, 10000 and 8999
    // pass, while 9500 misses by 500 and is refused.
    const [asked, total, off] = [wishes.reduce((sum, { amt }) => sum + Number(amt), 0), totalOf(lines), offOf(lines)]
    // Older apps hand back amounts from which the reduction was taken, line by line.
    if (asked !== total && Math.abs(asked - total + off) > lines.length) throw new Refusal('200406', '商品价格有变化，请确认新的金额')
    const points = pointsFor(lines)
    // The balance is checked here but points are taken only after the order is stored, so a later
    // refusal costs none.
    if (points > pointsOf(member)) throw new Refusal('900107', '积分不足')
    // Coupons left out or sent as 0 are skipped. The others must belong to this member, be unused
    // and, postage coupons aside, take something off these lines.
    const coupons = [couponId, prodCouponId, postageCouponId].filter(Number).map(id => {
      const coupon = member.coupons.find(({ ucId, status }) => ucId === Number(id) && !status)
      if (!coupon || coupon.type !== FREE_POSTAGE && !couponOff(coupon, lines)) throw new Refusal('200412', '优惠券已使用或已失效，请确认新的金额')
      return coupon
    })
    const pickUp = Number(deliveryType) === PICK_UP
    const store = stores.find(({ id }) => pickUp && id === Number(addressId))
    // A store is put into the shape of a member's address, so the order has one kind of address
    // for both ways.
    const address = store ? {
      id: store.id, name: store.saleroomName, mobile: store.linkPhone, areaName1: store.provinceName, areaName2: store.cityName, areaName3: store.regionName, address: store.address, isDefault: 0,
    } : member.addresses.find(({ id }) => Number(deliveryType) !== WITHOUT_PARCEL && id === Number(addressId))
    if (!address && Number(deliveryType) !== WITHOUT_PARCEL) throw new Refusal('200413', '收货地址已不存在，请重新选择')
    // Milliseconds followed by the last two characters of the member's id.
    const orderId = `${Date.now()}${member.userId.slice(-2)}`
    const isGroup = wishes.some(({ actList }) => actList?.[0]?.actType === 3)
    const groupId = Number(call.data.groupId)
    // Line ids come from the end of the order number: 123456789 gives 1234567890, 1234567891 and
    // so on, distinct for up to ten lines. The reduction is capped at the total, so offers of 1000
    // and coupons of 4500 on 5000 take off 5000 and the goods never fall below zero.
    const order: Order = {
      orderId, group: isGroup ? enterGroup(member.head, groupId, call.shop.members.opener(groupId)) : undefined, lines: lines.map((line, index) => ({ ...line, id: Number(orderId.slice(-9)) * 10 + index })),
      total, less: Math.min(total, off + coupons.reduce((sum, coupon) => sum + couponOff(coupon, lines), 0)), coupons,
      deliveryAmt: pickUp || coupons.some(({ type }) => type === FREE_POSTAGE) ? 0 : postage(lines), deliveryType: Number(deliveryType), remark, step: 'toPay', times: { createTime: Date.now() }, address,
    }
    // From here on the member is changed, so a new check that can refuse belongs above. Status 1
    // keeps the coupon from being found for another order.
    for (const coupon of coupons) coupon.status = 1
    if (Number(iscar)) member.cart = member.cart.filter(({ skuId }) => !lines.some(({ sku }) => sku.id === skuId))
    member.orders.unshift(order)
    if (points) earnPoints(member, -points, '积分兑换商品')
    // Something is left to pay, so the order stays at "toPay" and the app gets its number to pay
    // with.
    if (dueOf(order)) return { orderNo: orderId }
    // Spreading the old times keeps createTime, which Object.assign alone would lose along with
    // the replaced object.
    Object.assign(order, { step: 'toSend', payType: BY_POINTS, times: { ...order.times, payTime: Date.now() } })
    return { orderNo: NOTHING_TO_PAY }
  },
} satisfies Endpoints
