/*
 * Checks what a group's page says, what its button does and how many places it shows, all against
 * a fixed clock.
 */
import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import { groupAction, groupText, seatsOf } from './group'
import { groupInfo, type GroupInfo } from './records'

/**
 * Month 0 is January, so the default activity ends one day after this moment.
 */
const NOW = new Date(2027, 0, 1).getTime()
/**
 * 3 needed less 1 paid gives the 还差2人 in the texts.
 */
const group = (groupStatus: string, fields: object = {}) => hold(groupInfo, {
  shopGroupInf: { groupStatus, needNum: 3, payNum: 1 }, list: ['a'], marketShareConfig: { actEndTime: '2027-01-02 00:00:00' }, ...fields,
})

// A group is open only with status 0 and an activity still running; a missing activity counts as
// over.
test.each<[string, GroupInfo, string, string]>([
  ['a friend', group('0'), '还差2人拼购成功，时间还剩', '立即参团'],
  ['who opened it', group('0', { isScrabble: 1, isLeader: 1 }), '还差2人拼购成功，时间还剩', '邀请好友参团'],
  ['who joined', group('0', { isScrabble: 1 }), '还差2人拼购成功，时间还剩', '已参团，邀请好友参团'],
  ['everybody when it is complete', group('1', { isScrabble: 1 }), '拼团成功', '查看更多商品'],
  ['everybody when its time is up', group('2'), '拼团时间已过，拼团失败', '查看更多商品'],
  ['everybody when the activity is over', group('0', { marketShareConfig: { actEndTime: '2026-12-31 00:00:00' } }), '活动已结束，拼团失败', '查看更多商品'],
  ['everybody without an activity', group('0', { marketShareConfig: undefined }), '活动已结束，拼团失败', '查看更多商品'],
])('a group tells %s how it stands', (_, info, text, button) => {
  expect([groupText(info, NOW), groupAction(info, NOW).text]).toEqual([text, button])
})

test('free places follow those who have joined', () => {
  expect(seatsOf(group('0'))).toEqual(['a', undefined, undefined])
  // Four joined where three are needed: all stay, and no free place is added.
  expect(seatsOf(group('0', { list: ['a', 'b', 'c', 'd'] }))).toHaveLength(4)
})
