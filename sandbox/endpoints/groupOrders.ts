/*
 * Shows the orders that a member placed as part of a group, as a list and one by one. Both views
 * take the state from groupStatus and the goods from goodsOf, so they agree. The single view also
 * opens for a friend who has the link, with flags that tell the page who is looking.
 */
import { caller, type Endpoints } from '../call'
import { groupStatus } from '../groupOrders'
import { codesOf, goodsOf, type Order } from '../orders'
import { pageOf, Refusal } from '../protocol'
import { activities } from '../seed/activities'
import { moment } from '../time'

/**
 * Relies on group being there; the list filters out orders without one before it maps.
 */
const groupRow = (order: Order) => ({
  orderId: order.orderId, needNum: order.group!.needNum, groupStatus: groupStatus(order), goods: goodsOf(order),
})

/** A group as its page shows it, to who is in it or to a friend who got the link. */
function groupInfo(order: Order, { head, isMember }: { head: string, isMember: boolean }) {
  const { groupId, needNum, friends, endTime, isLeader } = order.group!
  // The owner of the order counts as one of those who paid: with needNum 3 and one friend there
  // are 2 heads, and the title says that one is missing. For an owner who isn't the leader the
  // list is turned round, which puts their own head last.
  const heads = [head, ...friends]
  return {
    goods: goodsOf(order),
    shopGroupInf: { groupId, needNum, groupStatus: groupStatus(order), payNum: heads.length, endTime: moment(endTime), actId: activities.group().id },
    list: isLeader ? heads : heads.reverse(),
    isScrabble: isMember ? 1 : 0,
    isLeader: isMember && isLeader ? 1 : 0,
    orderStatus: codesOf(order).status,
    marketShareConfig: { shareTitle: `还差${needNum - heads.length}人，快来和我一起拼${order.lines[0]!.item.name}`, shareSubTitle: '人满即发货，不满自动退款', actEndTime: activities.group().actEndTime },
  }
}

export default {
  'GET /api/groupShop/groupShopOrderList/{page}/{pageSize}': call =>
    pageOf(caller(call).orders.filter(({ group, times }) => group && times.payTime).map(groupRow), call.params),
  'GET /api/groupShop/groupOrderInfo/{orderId}': call => {
    const member = caller(call)
    // Looks through the orders of all members, not just the caller's, since the link may lead to a
    // friend's order.
    const found = call.shop.members.ownerOf(call.params.orderId!)
    // An order bought outside a group is refused just like an unknown one.
    if (!found?.order.group) throw new Refusal('200404', '拼团不存在')
    return groupInfo(found.order, { head: found.member.head, isMember: found.member === member })
  },
} satisfies Endpoints
