/*
 * Handles coupons from being offered to being taken, listed, given away and matched with goods.
 * The seed's coupons are the templates, known by sendId, and a member holds copies of their own,
 * known by ucId, so comparing the two always goes through sendId. Listing endpoints leave out what
 * a member already has, and taking a coupon checks the same again. The goods for a coupon come
 * from the catalogue's search, narrowed by the coupon's own limits.
 */
import { caller, type Endpoints } from '../call'
import { takeCoupon } from '../coupons'
import { card } from '../goods'
import { pageOf, Refusal } from '../protocol'
import { coupons, friendGift } from '../seed/coupons'
import { toPage } from '../seed/pages/design'
import { search } from './catalogue'

/** Coupons as the coupon centre, the goods page and the merchant's pages list them. Whoever takes one finds its goods. */
const offered = (ids?: (string | number)[]) => coupons
  .filter(({ sendId }) => !ids?.length || ids.map(Number).includes(sendId))
  .map(coupon => ({
    ...coupon, id: coupon.sendId, couponId: coupon.sendId,
    ...coupon.type <= 2 && { oemPictureNavDetail: toPage(`/pages/store-coupon/coupon-receive-detail?sendId=${coupon.sendId}`) },
  }))

/**
 * Amounts are held in cents: 500 becomes "5" and 1250 becomes "12.5".
 */
const yuan = (cents: number) => String(cents / 100)

export default {
  'POST /api/market/coupon/getReceiveListV2': ({ data, shop, headers }) => {
    // Visitors without a member hold nothing, so they see every coupon.
    const held = shop.members.byToken(headers.token)?.coupons.map(({ sendId }) => sendId) ?? []
    // Coupons asked for by id are shown even if already held. Only the open list hides them.
    const list = offered(data.ids).filter(({ sendId }) => data.ids?.length || !held.includes(sendId))
    // The list from pageOf is replaced by a cut from the start, and a missing pageSize becomes
    // undefined, which makes slice return everything.
    return { ...pageOf(list, { pageSize: data.pageSize }), list: list.slice(0, Number(data.pageSize) || undefined) }
  },
  'POST /api/market/coupon/getReceiveListV3': call => {
    const held = caller(call).coupons.map(({ sendId }) => sendId)
    return pageOf(offered().filter(({ sendId, type }) => call.data.couponTypes.includes(type) && !held.includes(sendId)), call.data)
  },
  // What a member didn't take themselves greets them once.
  'GET /api/market/coupon/getPopupList/{business}': ({ shop, headers }) => {
    const list = shop.members.byToken(headers.token)?.coupons.filter(({ status, isKnown }) => !status && !isKnown) ?? []
    // Marking them while answering is what makes the greeting happen once, so this request changes
    // state although it is a GET.
    for (const coupon of list) coupon.isKnown = true
    return { list }
  },

  'GET /api/market/coupon/getCoupon/{id}': call => {
    const own = caller(call)
    const coupon = coupons.find(({ sendId }) => sendId === Number(call.params.id))
    // An unknown coupon and one with none left get the same refusal.
    if (!coupon?.left) throw new Refusal('100000', '来晚了，优惠券已被领完')
    // Used coupons stay in the member's list with another status, so one that was spent can't be
    // taken a second time.
    if (own.coupons.some(({ sendId }) => sendId === coupon.sendId)) throw new Refusal('200010', '您已经领取过这张优惠券')
    // Marked as known at once, or the popup would greet the member with a coupon they just took.
    takeCoupon(own, coupon).isKnown = true
  },
  // Pages of own coupons count from 0.
  'GET /api/market/coupon/getSelfList/{page}/{pageSize}/{status}': call => {
    const { page, pageSize, status } = call.params
    const list = caller(call).coupons.filter(coupon => coupon.status === Number(status))
    // Page 0 is asked of pageOf as page 1, and the app's own number is put back after the spread.
    return { ...pageOf(list, { page: Number(page) + 1, pageSize }), page: Number(page) }
  },
  'GET /api/market/coupon/exchangeCodeList/{page}/{pageSize}/{status}': call =>
    pageOf(caller(call).codes.filter(({ status }) => status === Number(call.params.status)), call.params),
  'POST /api/market/coupon/giveCoupon': call => {
    const friend = call.shop.members.byMobile(call.data.mobile)
    // The friend is looked up before anything moves, so an unknown number leaves the giver's
    // coupons untouched.
    if (!friend) throw new Refusal('200011', '该手机号还不是会员')
    const own = caller(call)
    // The loop runs over the filtered copy, so removing from own.coupons meanwhile skips none. Ids
    // the giver doesn't hold are ignored.
    for (const coupon of own.coupons.filter(({ ucId }) => call.data.coupons.map(Number).includes(ucId))) {
      own.coupons.splice(own.coupons.indexOf(coupon), 1)
      friend.coupons.unshift(coupon)
    }
  },
  'POST /api/shop/product/searchProductListByCoupon': ({ data }) => {
    const coupon = [...coupons, friendGift].find(({ sendId }) => sendId === Number(data.couponSendId))
    if (!coupon) throw new Refusal('200404', '优惠券不存在')
    // A coupon can be limited to a top category, where goods in 305 fit 3, or to a single item
    // through clickValue. A limit that isn't set lets everything pass.
    const fits = search(data).filter(({ id, category }) => (!coupon.category || Math.floor(category / 100) === coupon.category) && (!coupon.clickValue || id === coupon.clickValue))
    // For type 2 the ratio is the part taken off, and the app shows tenths of the price that
    // remain: 0.2 gives 10 - 2, so "8". Other types show the amount in yuan.
    return {
      ...pageOf(fits.map(card), data),
      coupon: {
        type: coupon.type, name: coupon.name, remark: coupon.remark, discount: coupon.type === 2 ? String(10 - coupon.ratio! * 10) : yuan(coupon.amt ?? 0),
        require: coupon.require ? `满${yuan(coupon.require)}元可用` : '无门槛', validTime: coupon.validityDay ? `领取后${coupon.validityDay}天内有效` : `${coupon.endTime!.slice(0, 10)} 到期`,
      },
    }
  },
  'POST /api/market/coupon/shareCoupon/{id}': ({ params }) => ({ shareId: `S${params.id}` }),
} satisfies Endpoints
