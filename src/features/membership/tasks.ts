import { jumpTo, switchTab } from '@/navigation'
import { toast } from '@/platform/toast'
import { themePicture } from '@/tenant/profile'
import { membersAccumulationAction } from './levels'

/** A task that earns growth or points. */
export interface TaskRow {
  /** A code of `VIP_CENTER_WORK`. */
  key: string
  name: string
  /** What one completion earns. */
  value: number
  desc?: string
  /** Above 0 once the shopper has signed in today. */
  signed?: number
  isFinish?: boolean | number
  /** How many completions count; empty for any number. */
  limitCount?: number | string
  /** Completions so far; for signing in, the days in a row. */
  speedValue?: number
}

const VIP_CENTER_WORK = {
  SIGN_IN: '0',
  CONTINUITY_SIGN_IN: '1',
  SHARE: '2',
  PERFECT_DATA: '3',
  EVALUATE: '4',
  RECOMMEND_USER: '5',
  SHOP_CONSUME: '6',
  SHOP_DISPOSABLE_CONSUME: '7',
  RECHARGE: '8',
  DISPOSABLE_RECHARGE: '9',
} as const

const isSignIn = ({ key }: TaskRow) => key === VIP_CENTER_WORK.SIGN_IN || key === VIP_CENTER_WORK.CONTINUITY_SIGN_IN

const PICTURES = ['sign', 'sign', 'share', 'material', 'comment', 'recommend', 'consumption', 'consumption', 'recharge', 'recharge']
export const pictureOf = ({ key }: TaskRow) => PICTURES[Number(key)] && themePicture(`common/integral_task_${PICTURES[Number(key)]}.png`)

/** How a task stands: whether it is done, and the line below its button. */
export interface Standing { isDone: boolean, action: string, progress: string }

function signInStanding({ signed, speedValue: days }: TaskRow): Standing {
  const isDone = Number(signed) > 0
  return { isDone, action: isDone ? '已签到' : '签到', progress: Number(days) > 0 ? `已连续签到${days}天` : '' }
}

const standing = (isDone: boolean, progress: string): Standing => ({ isDone, action: isDone ? '已完成' : '去完成', progress })

/** How the points centre reads a task. */
export function pointsStanding(task: TaskRow): Standing {
  if (isSignIn(task)) return signInStanding(task)
  const { isFinish, limitCount = '', speedValue = 0 } = task
  if (limitCount === '') return standing(!!isFinish, '')
  return standing(!!isFinish || Number(limitCount) === speedValue, `${speedValue}/${limitCount}`)
}

const SHOWS_PROGRESS: string[] = [VIP_CENTER_WORK.SHARE, VIP_CENTER_WORK.EVALUATE]

/** How the member centre reads it, where a task without a limit is never done. */
export function growthStanding(task: TaskRow): Standing {
  const { key, limitCount, speedValue = 0 } = task
  if (key === VIP_CENTER_WORK.SIGN_IN) return signInStanding(task)
  const limit = Number(limitCount) || 0
  const isOpen = limit > speedValue || (key === VIP_CENTER_WORK.PERFECT_DATA ? speedValue === 0 : !limit)
  return standing(!isOpen, SHOWS_PROGRESS.includes(key) && limit ? `${speedValue}/${limit}` : '')
}

const goShopping = () => switchTab('/pages/index/index')
const recharge = () => jumpTo('/pages/virtual/virtualRecharge')

const PLACES: Record<string, () => void> = {
  [VIP_CENTER_WORK.SHARE]: () => toast('请选择商品分享'),
  [VIP_CENTER_WORK.PERFECT_DATA]: () => jumpTo('/pages/belong-to-mine/personalCenter'),
  [VIP_CENTER_WORK.EVALUATE]: () => jumpTo('/pages/store-order/order-list-tab?active=4'),
  [VIP_CENTER_WORK.RECOMMEND_USER]: () => jumpTo('/pages/belong-to-mine/mineQrcode'),
  [VIP_CENTER_WORK.SHOP_CONSUME]: goShopping,
  [VIP_CENTER_WORK.SHOP_DISPOSABLE_CONSUME]: goShopping,
  [VIP_CENTER_WORK.RECHARGE]: recharge,
  [VIP_CENTER_WORK.DISPOSABLE_RECHARGE]: recharge,
}

/** Signs the shopper in, or leads to where the task is done. Says whether something was earned. */
export async function doTask(task: TaskRow): Promise<boolean> {
  if (!isSignIn(task)) {
    PLACES[task.key]?.()
    return false
  }
  await membersAccumulationAction({ type: task.key })
  return true
}
