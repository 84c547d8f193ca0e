/*
 * Checks the default words and the muting of a room's button, with no merchant's words given.
 */
import { expect, test } from 'vitest'
import { hold } from '@/lib/shape'
import { buttonOf, liveRoom } from './live'

// 108 has no entry of its own and gets the fallback; 102 is muted because `isSub` is true.
test.each([
  ['101', {}, '观看直播', false],
  ['102', { isSub: true }, '开播提醒', true],
  ['103', { close_replay: '0' }, '直播回放', false],
  ['103', { close_replay: '1' }, '已结束', true],
  ['105', {}, '观看直播', false],
  ['107', {}, '已过期', true],
  ['108', {}, '已失效', true],
])('a room in state %s with %o says %s', (live_status, fields, text, muted) =>
  expect(buttonOf(hold(liveRoom, { live_status, ...fields }))).toEqual({ text, muted }))
