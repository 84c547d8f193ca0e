import { toDate } from '@/lib/date'
import type { GroupInfo } from './records'

/** How a group of people who buy together stands. */
export const GROUP_STATUS = { inSpelling: '0', groupSuccess: '1', groupFail: '2' } as const
const { inSpelling, groupSuccess, groupFail } = GROUP_STATUS

export const GROUP_TEXTS: Record<string, string> = { [inSpelling]: '拼团中', [groupSuccess]: '拼团成功', [groupFail]: '拼团失败' }

/** Others can still join: the group waits for them, and its activity runs. */
export const isOpen = ({ shopGroupInf, marketShareConfig }: GroupInfo, now: number) =>
  shopGroupInf.groupStatus === inSpelling && toDate(marketShareConfig.actEndTime).getTime() > now

export function groupText(group: GroupInfo, now: number): string {
  const { groupStatus, needNum, payNum } = group.shopGroupInf
  if (isOpen(group, now)) return `还差${needNum - payNum}人拼购成功，时间还剩`
  const reasons: Record<string, string> = { [inSpelling]: '活动已结束，拼团失败', [groupSuccess]: '拼团成功', [groupFail]: '拼团时间已过，拼团失败' }
  return reasons[groupStatus] ?? ''
}

/** The pictures of who has joined, then the free places. */
export const seatsOf = ({ list, shopGroupInf }: GroupInfo): (string | undefined)[] =>
  [...list, ...Array.from({ length: Math.max(0, shopGroupInf.needNum - list.length) }, () => undefined)]

/** What the group's button says: a friend joins, a member brings others. */
export function groupAction(group: GroupInfo, now: number): { text: string, action: 'join' | 'invite' | 'leave' } {
  if (!isOpen(group, now)) return { text: '查看更多商品', action: 'leave' }
  if (!group.isScrabble) return { text: '立即参团', action: 'join' }
  return { text: group.isLeader ? '邀请好友参团' : '已参团，邀请好友参团', action: 'invite' }
}
