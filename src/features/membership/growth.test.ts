/*
 * Tests the texts and the progress on a level's card, and whether buying a level is a renewal or
 * pointless. The shopper has level B with a value of 150 unless a row says otherwise.
 */
import { expect, test } from 'vitest'
import { distanceTo, purchaseOf } from './growth'
import type { Level, LevelInfo } from './levels'

const level = (levelName: string, levelOrder: number, membershipValue: number) => ({ levelName, levelOrder, membershipValue }) as Level
const levelList = [level('A', 1, 0), level('B', 2, 100), level('C', 3, 300)]
const info = (fields: Partial<LevelInfo>) => ({ levelOrder: 2, value: 150, levelList, ...fields }) as LevelInfo

// The share is the value over what the next level takes, 150 / 300 = 0.5. With 310 it stops at 1,
// and the rest at 0.
test.each([
  ['A', {}, '已达成该等级', '需要成长值0', 1],
  ['B', {}, '当前等级', '升级到C还需150', 0.5],
  ['C', {}, '需要成长值300', '需要成长值150', 0.5],
  ['C', { levelOrder: 3, value: 320 }, '当前等级', '', 1],
  // Who bought the level may have collected more than the next one takes.
  ['B', { value: 310 }, '当前等级', '升级到C还需0', 1],
])('the card of %s with %j', (name, fields, status, growth, share) => {
  const own = info(fields)
  expect(distanceTo(own.levelList.find(({ levelName }) => levelName === name)!, own)).toEqual({ status, growth, share })
})

// The own level can be renewed only if it ends; lower ones are pointless.
test.each([
  [0, '永久有效', false, true],
  [1, '永久有效', false, true],
  [1, '2027-03-01', true, false],
  [2, '永久有效', false, false],
])('level %i, own one until %s', (index, vipOverTime, isRenewal, isPointless) => {
  expect(purchaseOf(levelList[index]!, info({ vipOverTime }))).toEqual({ isRenewal, isPointless })
})
