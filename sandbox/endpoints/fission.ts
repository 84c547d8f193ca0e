/*
 * Runs coupons that a member unlocks when two friends help. getFission finds or opens the sharer's
 * entry in shop.fissions, and fissionCouponAssist adds a real friend to it. There is no timer:
 * demo friends are added when getFission or the share list is read, according to the time gone by.
 * Both kinds of friend pass through help, which hands the sharer the coupon when the number is
 * reached.
 */
import { caller, type Call, type Endpoints } from '../call'
import { takeCoupon } from '../coupons'
import { pageOf, Refusal } from '../protocol'
import { coupons, friendGift } from '../seed/coupons'
import type { Fission, Shop } from '../shop'

const NEEDED = 2
const MINUTE = 60_000
const banner = { shareTitle: '帮我点一下，我们各得一张券', shareSubTitle: '山野集请你喝春茶', shareImage: '/static/invite/gift.png' }

/**
 * Finds a coupon only while its isOpen is 2, so for the handlers a closed campaign looks the same
 * as an unknown one.
 */
const issue = (sendId: number) => coupons.find(coupon => coupon.sendId === sendId && coupon.isOpen === 2)

/** Members are known to the app by their merchant id. */
const memberOf = (shop: Shop, id: string) => shop.members.byId(id.replace(/^10/, ''))

/**
 * The test is for equality, so the sharer gets the coupon once, at the second friend; with >= each
 * further push would give another. Callers must keep the list below NEEDED beforehand, and the
 * coupon must still be open.
 */
function help(shop: Shop, fission: Fission, friend: { assistId: string, assistPic: string }) {
  fission.friends.push(friend)
  if (fission.friends.length === NEEDED) takeCoupon(shop.members.byId(fission.userId)!, issue(fission.sendId)!)
}

/** Friends who aren't at hand in a demo come by themselves, one a minute. */
function letFriendsCome(shop: Shop, fission: Fission) {
  // Whole minutes count, up to the number needed: after 90 seconds one friend is due, after five
  // minutes still two.
  const due = Math.min(NEEDED, Math.floor((Date.now() - fission.since) / MINUTE))
  // help lengthens the list, which ends the loop and gives the next friend another name: demo0
  // with picture 3, then demo1 with picture 4. Real friends count too, so if one has already
  // helped, no demo friend comes before the second minute.
  while (fission.friends.length < due) help(shop, fission, { assistId: `demo${fission.friends.length}`, assistPic: `/static/avatar/${fission.friends.length + 3}.webp` })
}

const progress = ({ sendId, friends }: Fission) => ({ sendId, shareNum: NEEDED, assistUserList: friends, ...banner })

/** Coupons that friends unlock by helping. */
export default {
  'GET /api/market/coupon/receiveQualifications/{sendId}': call => {
    const { userId } = caller(call)
    if (!issue(Number(call.params.sendId))) throw new Refusal('200012', '活动已经结束')
    // This only looks and opens nothing; Number turns the answer into 1 or 0.
    return { data: { isParticipate: Number(call.shop.fissions.some(fission => fission.userId === userId && fission.sendId === Number(call.params.sendId))) } }
  },
  'POST /api/market/coupon/getFission/{sendId}/{userId}': ({ params, shop, headers }: Call) => {
    const sendId = Number(params.sendId)
    const sharer = memberOf(shop, params.userId!)
    const coupon = issue(sendId)
    if (!sharer || !coupon) throw new Refusal('200012', '活动已经结束')
    // There is one entry for each sharer and coupon. Opening the page again finds it, so the
    // friends and the starting time are kept.
    let fission = shop.fissions.find(fission => fission.userId === sharer.userId && fission.sendId === sendId)
    if (!fission) shop.fissions.unshift(fission = { sendId, userId: sharer.userId, friends: [], since: Date.now() })
    // Must run before the answer is put together, since the friends and initiatorIsDone are read
    // from the entry it changes.
    letFriendsCome(shop, fission)
    // The viewer may be unknown; assistStatus is then 0, as no friend has an undefined id.
    const viewer = shop.members.byToken(headers.token)
    return { data: {
      ...progress(fission), activityStatus: 1, fissionId: sendId, shareId: sharer.userId,
      fatherCouponInfo: { ...coupon, couponId: sendId }, childCouponInfo: friendGift,
      initiatorName: sharer.nickname, initiatorPic: sharer.head,
      initiatorIsDone: Number(fission.friends.length >= NEEDED), assistStatus: Number(fission.friends.some(({ assistId }) => assistId === viewer?.userId)),
    } }
  },
  'POST /api/market/coupon/fissionCouponAssist/{shareId}/{userId}/{fissionId}': call => {
    const friend = caller(call)
    // The two ids are those that getFission sent out as shareId and fissionId: the sharer's userId
    // and the coupon's sendId.
    const fission = call.shop.fissions.find(({ userId, sendId }) => userId === call.params.shareId && sendId === Number(call.params.fissionId))
    // An entry that doesn't exist gets the same refusal as helping oneself.
    if (!fission || fission.userId === friend.userId) throw new Refusal('200013', '不能为自己助力')
    if (fission.friends.length >= NEEDED) throw new Refusal('200014', '来晚了，助力名额已满')
    if (fission.friends.some(({ assistId }) => assistId === friend.userId)) throw new Refusal('200015', '您已经助力过了')
    // The three refusals come first, so a friend who is turned away neither takes a place nor
    // receives the gift below.
    help(call.shop, fission, { assistId: friend.userId, assistPic: friend.head })
    takeCoupon(friend, friendGift)
  },
  'GET /api/market/coupon/fissionCouponShareList/{page}/{pageSize}': call => {
    const { userId } = caller(call)
    const own = call.shop.fissions.filter(fission => fission.userId === userId)
    // Brings each entry up to date before it is mapped; otherwise the list could show fewer
    // friends than the page of the same coupon.
    own.forEach(fission => letFriendsCome(call.shop, fission))
    return pageOf(own.map(fission => ({
      ...progress(fission), name: issue(fission.sendId)!.name, couponInfo: issue(fission.sendId), status: 1, isDone: fission.friends.length >= NEEDED,
    })), call.params)
  },
} satisfies Endpoints
