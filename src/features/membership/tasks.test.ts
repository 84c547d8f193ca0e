/*
 * Checks how the points centre and the member centre read the same task fields, as they differ on
 * when a task is done.
 */
import { expect, test } from 'vitest'
import { growthStanding, pointsStanding, type Task } from './tasks'

const read = (standing: typeof pointsStanding, task: Partial<Task>) => {
  // The base task has no `limitCount`, so rows without one test the unlimited case.
  const { isDone, action, progress } = standing({ key: '2', name: '', value: '5', desc: '', signed: false, isFinish: false, speedValue: 0, ...task })
  return [isDone, action, progress]
}

test.each<[Partial<Task>, string, string]>([
  [{ key: '0' }, '签到', ''],
  [{ key: '1', signed: true, speedValue: 2 }, '已签到', '已连续签到2天'],
  [{ limitCount: 3, speedValue: 3 }, '已完成', '3/3'],
  [{ limitCount: 3, speedValue: 1 }, '去完成', '1/3'],
  [{}, '去完成', ''],
  [{ isFinish: true }, '已完成', ''],
])('the points centre reads %j as %s %s', (task, action, progress) => {
  // `isDone` needs no column: the finished labels begin with 已, the open ones don't.
  expect(read(pointsStanding, task)).toEqual([action.startsWith('已'), action, progress])
})

// `isFinish` doesn't count here: task "5" has no limit and stays open after 8 completions, while
// "3" is done after one.
test.each<[Partial<Task>, string, string]>([
  [{ key: '0', signed: true, speedValue: 4 }, '已签到', '已连续签到4天'],
  [{ limitCount: 3, speedValue: 3 }, '已完成', '3/3'],
  [{ limitCount: 3, speedValue: 1 }, '去完成', '1/3'],
  [{ key: '3' }, '去完成', ''],
  [{ key: '3', speedValue: 1 }, '已完成', ''],
  [{ key: '5', speedValue: 8, isFinish: true }, '去完成', ''],
])('the member centre reads %j as %s %s', (task, action, progress) => {
  expect(read(growthStanding, task)).toEqual([action.startsWith('已'), action, progress])
})
