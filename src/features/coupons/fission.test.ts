import { expect, it } from 'vitest'
import { fissionButton, type FissionActivityInfo } from './fission'

const friends = (count: number) => Array.from({ length: count }, (_, assistId) => ({ assistId }))

it.each([
  [{ activityStatus: 1 }, '分享领券', 'share'],
  [{ activityStatus: 1, assistUserList: friends(1) }, '还差2人继续分享', 'share'],
  [{ activityStatus: 1, assistUserList: friends(4) }, '还差0人继续分享', 'share'],
  [{ activityStatus: 2, initiatorIsDone: '1' }, '分享成功，查看优惠券', 'use'],
  [{ activityStatus: 2 }, '活动已结束', undefined],
  [{ activityStatus: 0 }, '活动未开始', undefined],
  [{ activityStatus: 3 }, '活动不存在', undefined],
])('knows the next step of %j', (fields, text, step) => {
  const info: FissionActivityInfo = { sendId: 1, shareNum: '3', ...fields }
  expect(fissionButton(info, false)).toEqual({ text, step })
  expect(fissionButton(info, true).step).toBe('join')
})
