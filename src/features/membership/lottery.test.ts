/*
 * Checks who may draw and how often, which reason a refusal gives, and how the light runs to the
 * prize.
 */
import { expect, test } from 'vitest'
import type { Turntable } from './draws'
import { drawsLeft, refusalOf, rollTo } from './lottery'

/**
 * `info` is merged on its own, so that a row can change one of its fields and keep the rest.
 */
const turntable = ({ info, ...fields }: Partial<Omit<Turntable, 'info'>> & { info?: Partial<Turntable['info']> }) =>
  ({ info: { point: 100, numType: 1, pageClass: 2, ...info }, prizeList: [], lotteryCount: 5, backLevelJson: [], backUserJson: [], ...fields }) as Turntable
/**
 * The "$" has to be dropped for this shopper to match the listed "7".
 */
const shopper = { merchantId: '7$', merchantLevel: '3' }

// 250 points at 100 a draw afford 2; the count of 5 limits nothing until a row lowers it.
test.each<[string, Parameters<typeof turntable>[0], number]>([
  ['by points alone', {}, 2],
  ['by count', { info: { numType: 2 }, lotteryCount: 1 }, 1],
  ['by a rule that nobody knows', { info: { numType: 9 } }, 0],
  ['for nothing', { info: { point: 0 } }, 0],
  ['for others only', { backUserJson: [{ merchantId: '8' }] }, 0],
  ['for named shoppers', { backUserJson: [{ merchantId: '7' }] }, 2],
  ['for higher levels', { backLevelJson: [{ levelCode: '4' }] }, 0],
  ['for one of several levels', { backLevelJson: [{ levelCode: '4' }, { levelCode: '2' }] }, 2],
])('draws with 250 points: %s', (_, fields, count) => expect(drawsLeft(turntable(fields), 250, shopper)).toBe(count))

// The first refused row is closed and also out of draws: the period must be named first.
test.each<[Parameters<typeof turntable>[0], string | undefined]>([
  [{}, undefined],
  [{ info: { timeType: 2, startTime: 1, endTime: 2 }, lotteryCount: 0 }, '不在活动时间范围内哦'],
  [{ info: { timeType: 1, startTime: 1, endTime: 2 } }, undefined],
  [{ lotteryCount: 0 }, '抽奖次数用完了哦'],
  [{ backUserJson: [{ merchantId: '8' }] }, '您暂无权限参与抽奖哦！'],
])('%j is refused with %s', (fields, reason) => expect(refusalOf(turntable(fields), shopper)).toBe(reason))

// From -1, step n lights cell (n - 1) % 8. Stopping is allowed from step 61, which lights cell 4;
// cell 3 comes round at step 68.
test.each([[4, -1, 61], [3, -1, 68], [1, 4, 61]])('the light stops on cell %i, from %i on step %i', (prize, from, steps) => {
  const roll = [...rollTo(prize, from)]
  expect(roll).toHaveLength(steps)
  expect(roll.at(-1)).toEqual({ lit: prize, pause: 0 })
  expect([roll[0]!.pause, roll[15]!.pause, roll[48]!.pause, roll[49]!.pause, roll[59]!.pause]).toEqual([190, 40, 40, 60, 260])
})
