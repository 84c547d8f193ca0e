/*
 * Checks how a job's counters become its progress text and its button, each row changing a few
 * fields of one base job.
 */
import { expect, test } from 'vitest'
import { buttonOf, progressOf, type Job } from './jobs'

const job = (fields: Partial<Job>): Job => ({
  id: 1, jobName: '', jobGroup: 1, pointType: '01', point: 10, isReveive: 0, hasDoTime: 1, doLimitTime: 2, hasReceiveTime: 0, reveiveLimitTime: 2, canReceiveTime: 0, isOver: false, ...fields,
})

// With `rewardType` 2 the 150 counts as cents: one of two completions gives 1.5/3.
test.each<[Partial<Job>, string]>([
  [{}, '完成10/20'],
  [{ rewardType: 2, point: 150 }, '完成1.5/3'],
  [{ isReveive: 1, hasReceiveTime: 2 }, '完成20/20'],
  [{ isReveive: 3 }, ''],
  [{ jobGroup: 2, rewardType: 2, hasReceiveTime: 1, reveiveLimitTime: 3 }, '完成10/30'],
])('progress of %j', (fields, text) => expect(progressOf(job(fields))).toBe(text))

// A waiting reward comes first only while `hasReceiveTime` is below its limit, so 2 of 2 falls
// back to 签到.
test.each<[Partial<Job>, string, boolean]>([
  [{}, '签到', false],
  [{ canReceiveTime: 1 }, '可领取', false],
  [{ canReceiveTime: 1, hasReceiveTime: 2 }, '签到', false],
  [{ hasDoTime: 2 }, '已签到', true],
  [{ isOver: true, pointType: '03' }, '已推荐', true],
])('button of %j', (fields, text, isOver) => expect(buttonOf(job(fields))).toMatchObject({ text, isOver }))
