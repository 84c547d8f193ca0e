import { activities } from './seed/activities'
import { DAY } from './time'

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

/** What a purchase makes of the group-buying activity: a place in the group that somebody has opened, or a group of the shopper's own. */
export function enterGroup(head: string, groupId: number, opened?: { head: string, group: Group }): Group {
  if (opened) {
    const others = [opened.head, ...opened.group.friends]
    opened.group.friends.push(head)
    return { ...opened.group, isLeader: false, friends: others }
  }
  return {
    groupId: groupId || Date.now() % 100_000, needNum: activities.group().act3Vo.groupNum, isLeader: !groupId,
    friends: groupId ? ['/static/avatar/2.webp'] : [], endTime: Date.now() + DAY,
  }
}

/** "0" waits for others, "1" complete, "2" failed. A friend of who opens a group now joins soon. */
export function groupStatus({ group, times }: { group?: Group, times: { payTime?: number } }): '0' | '1' | '2' {
  const { friends, needNum, endTime } = group!
  const isFresh = times.payTime! > OPENED
  if (isFresh && friends.length < needNum - 1 && Date.now() > times.payTime! + FRIEND_TAKES) friends.push('/static/avatar/4.webp')
  if (friends.length >= needNum - 1) return '1'
  return Date.now() > endTime ? '2' : '0'
}
