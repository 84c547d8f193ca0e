/*
 * Checks the button of a sharing activity and the text about the friends' coupon. The status, the
 * helpers so far and the right to join decide the button.
 */
import { expect, it } from 'vitest'
import { hold } from '@/lib/shape'
import { coupon } from './api'
import { fissionButton, friendsGift } from './fission'

const friends = (count: number) => Array.from({ length: count }, (_, assistId) => ({ assistId: String(assistId), assistPic: '' }))

// Of 3 friends needed, 1 leaves 2 to go; 4 leave 0, as the count can't fall below it.
it.each([
  [{ activityStatus: 1 }, '分享领券', 'share'],
  [{ activityStatus: 1, assistUserList: friends(1) }, '还差2人继续分享', 'share'],
  [{ activityStatus: 1, assistUserList: friends(4) }, '还差0人继续分享', 'share'],
  [{ activityStatus: 2, initiatorIsDone: true }, '分享成功，查看优惠券', 'use'],
  [{ activityStatus: 2 }, '活动已结束', undefined],
  [{ activityStatus: 0 }, '活动未开始', undefined],
  [{ activityStatus: 3 }, '活动不存在', undefined],
])('knows the next step of %j', (fields, text, step) => {
  const info = { shareNum: 3, assistUserList: [], initiatorIsDone: false, ...fields }
  // `toEqual` treats a missing `step` like an undefined one.
  expect(fissionButton(info, false)).toEqual({ text, step })
  // Joining comes before every status.
  expect(fissionButton(info, true).step).toBe('join')
})

// 元 is added just where the value has no 折 behind it.
it.each([
  [{ type: '1', require: 10000, amt: 1000 }, '满100减10'],
  [{ type: 1, amt: 550 }, '无门槛5.5元'],
  [{ type: 2, require: 10000, ratio: 0.2 }, '满100享8折'],
  [{ type: 2, ratio: 0.15 }, '无门槛8.5折'],
  [{ type: 6, require: 10000 }, ''],
])('says what %j brings a friend', (fields, text) => {
  expect(friendsGift(hold(coupon, fields))).toBe(text)
})
