import type { Level, LevelInfo } from './levels'

/** Ends never. */
export const FOREVER = '永久有效'

/** How far a level is from the shopper, in words and as a share of the way. */
export function distanceTo(level: Level, { levelOrder, value, levelList }: LevelInfo) {
  if (level.levelOrder < levelOrder) return { status: '已达成该等级', growth: `需要成长值${level.membershipValue}`, share: 1 }
  const isOwn = level.levelOrder === levelOrder
  const goal = isOwn ? levelList[levelList.indexOf(level) + 1] : level
  if (!goal) return { status: '当前等级', growth: '', share: 1 }
  const rest = Math.max(0, goal.membershipValue - value)
  return {
    status: isOwn ? '当前等级' : `需要成长值${level.membershipValue}`,
    growth: isOwn ? `升级到${goal.levelName}还需${rest}` : `需要成长值${rest}`,
    share: Math.min(1, value / (goal.membershipValue || 1)),
  }
}

/** What money does for a level: nothing, a longer stay, or the way up. */
export function purchaseOf(level: Level, { levelOrder, vipOverTime }: LevelInfo) {
  const isOwn = level.levelOrder === levelOrder
  return { isRenewal: isOwn && vipOverTime !== FOREVER, isPointless: level.levelOrder < levelOrder || isOwn && vipOverTime === FOREVER }
}
