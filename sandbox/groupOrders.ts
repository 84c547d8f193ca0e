import { codesOf, goodsOf, type Order } from './orders'
import { activities } from './seed/activities'
import type { Shop } from './shop'
import { DAY, moment } from './time'

/** People who buy together: the order is one of theirs. */
export interface Group {
  groupId: number
  needNum: number
  isLeader: boolean
  /** Pictures of the others who have paid. */
  friends: string[]
  endTime: number
}

const OPENED = Date.now()
const FRIEND_TAKES = 40_000

/** What a purchase makes of the group-buying activity: a group of the shopper's own, or a place in another's. */
export function enterGroup({ members }: Shop, head: string, groupId?: number): Group {
  const opened = groupId ? members.opener(groupId) : undefined
  if (opened) {
    const group = opened.order.group!
    const others = [opened.member.head, ...group.friends]
    group.friends.push(head)
    return { ...group, isLeader: false, friends: others }
  }
  return {
    groupId: groupId || Date.now() % 100_000, needNum: activities.group().act3Vo.groupNum, isLeader: !groupId,
    friends: groupId ? ['/static/avatar/2.webp'] : [], endTime: Date.now() + DAY,
  }
}

/** "0" waits for others, "1" complete, "2" failed. A friend of who opens a group now joins soon. */
export function groupStatus({ group, times }: Order): '0' | '1' | '2' {
  const { friends, needNum, endTime } = group!
  const isFresh = times.payTime! > OPENED
  if (isFresh && friends.length < needNum - 1 && Date.now() > times.payTime! + FRIEND_TAKES) friends.push('/static/avatar/4.webp')
  if (friends.length >= needNum - 1) return '1'
  return Date.now() > endTime ? '2' : '0'
}

export const groupRow = (order: Order) => ({
  orderId: order.orderId, needNum: order.group!.needNum, groupStatus: groupStatus(order), goods: goodsOf(order),
})

/** A group as its page shows it, to who is in it or to a friend who got the link. */
export function groupInfo(order: Order, { head, isMember }: { head: string, isMember: boolean }) {
  const { groupId, needNum, friends, endTime, isLeader } = order.group!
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
