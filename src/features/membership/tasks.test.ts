import { expect, test } from 'vitest'
import { growthStanding, pointsStanding, type TaskRow } from './tasks'

const read = (standing: typeof pointsStanding, task: Partial<TaskRow>) => {
  const { isDone, action, progress } = standing({ key: '2', name: '', value: 5, limitCount: '', ...task })
  return [isDone, action, progress]
}

test.each<[Partial<TaskRow>, string, string]>([
  [{ key: '0', signed: 0, speedValue: 0 }, '签到', ''],
  [{ key: '1', signed: 1, speedValue: 2 }, '已签到', '已连续签到2天'],
  [{ limitCount: '3', speedValue: 3 }, '已完成', '3/3'],
  [{ limitCount: 3, speedValue: 1 }, '去完成', '1/3'],
  [{ speedValue: 0 }, '去完成', ''],
  [{ limitCount: undefined, speedValue: 0 }, '去完成', ''],
  [{ isFinish: 1 }, '已完成', ''],
])('the points centre reads %j as %s %s', (task, action, progress) => {
  expect(read(pointsStanding, task)).toEqual([action.startsWith('已'), action, progress])
})

test.each<[Partial<TaskRow>, string, string]>([
  [{ key: '0', signed: 1, speedValue: 4 }, '已签到', '已连续签到4天'],
  [{ key: '2', limitCount: '3', speedValue: 3 }, '已完成', '3/3'],
  [{ key: '2', limitCount: '3', speedValue: 1 }, '去完成', '1/3'],
  [{ key: '3', limitCount: '', speedValue: 0 }, '去完成', ''],
  [{ key: '3', limitCount: '', speedValue: 1 }, '已完成', ''],
  [{ key: '5', limitCount: '', speedValue: 8, isFinish: 1 }, '去完成', ''],
])('the member centre reads %j as %s %s', (task, action, progress) => {
  expect(read(growthStanding, task)).toEqual([action.startsWith('已'), action, progress])
})
