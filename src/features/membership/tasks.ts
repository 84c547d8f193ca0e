import { request } from '@/gateway'
import type { Held } from '@/lib/shape'
import { jumpTo, switchTab } from '@/navigation'
import { toast } from '@/platform/toast'
import { themePicture } from '@/tenant/profile'

const task = {
  /** What is to be done, as `TASK` has it. */
  key: '',
  name: '',
  /** What one completion earns. */
  value: '',
  desc: '',
  /** The shopper has signed in today. */
  signed: false,
  isFinish: false,
  /** How many completions count; missing for any number. */
  limitCount: Number,
  /** Completions so far; for signing in, the days in a row. */
  speedValue: 0,
}
/** A task that earns growth or points. */
export interface Task extends Held<typeof task> {}

export const fetchTasks = async () => (await request('GET /api/point/taskList', { mustLogin: true, holds: { list: [task] } })).list

const TASK = {
  signIn: '0',
  signInDaily: '1',
  share: '2',
  profile: '3',
  evaluate: '4',
  recommend: '5',
  shop: '6',
  shopAtOnce: '7',
  recharge: '8',
  rechargeAtOnce: '9',
} as const

/** Signing in is done where the task stands; all others have a place. */
export const isSignIn = ({ key }: Task) => key === TASK.signIn || key === TASK.signInDaily

const PICTURES = ['sign', 'sign', 'share', 'material', 'comment', 'recommend', 'consumption', 'consumption', 'recharge', 'recharge']
export const pictureOf = ({ key }: Task) => PICTURES[Number(key)] && themePicture(`common/integral_task_${PICTURES[Number(key)]}.png`)

/** How a task stands: whether it is done, and the line below its button. */
export interface Standing { isDone: boolean, action: string, progress: string }

const signInStanding = ({ signed, speedValue: days }: Task): Standing =>
  ({ isDone: signed, action: signed ? '已签到' : '签到', progress: days > 0 ? `已连续签到${days}天` : '' })

const standing = (isDone: boolean, progress: string): Standing => ({ isDone, action: isDone ? '已完成' : '去完成', progress })

/** How the points centre reads a task. */
export function pointsStanding(task: Task): Standing {
  if (isSignIn(task)) return signInStanding(task)
  const { isFinish, limitCount, speedValue } = task
  return limitCount === undefined ? standing(isFinish, '') : standing(isFinish || limitCount === speedValue, `${speedValue}/${limitCount}`)
}

const SHOWS_PROGRESS: string[] = [TASK.share, TASK.evaluate]

/** How the member centre reads it, where a task without a limit is never done. */
export function growthStanding(task: Task): Standing {
  const { key, limitCount: limit = 0, speedValue } = task
  if (key === TASK.signIn) return signInStanding(task)
  const isOpen = limit > speedValue || (key === TASK.profile ? speedValue === 0 : !limit)
  return standing(!isOpen, SHOWS_PROGRESS.includes(key) && limit ? `${speedValue}/${limit}` : '')
}

const goShopping = () => switchTab('/pages/index/index')
const recharge = () => jumpTo('/pages/virtual/virtualRecharge')

/** Where tasks are done. */
export const PLACES: Partial<Record<string, () => void>> = {
  [TASK.share]: () => toast('请选择商品分享'),
  [TASK.profile]: () => jumpTo('/pages/belong-to-mine/personalCenter'),
  [TASK.evaluate]: () => jumpTo('/pages/store-order/order-list-tab?active=4'),
  [TASK.recommend]: () => jumpTo('/pages/belong-to-mine/mineQrcode'),
  [TASK.shop]: goShopping,
  [TASK.shopAtOnce]: goShopping,
  [TASK.recharge]: recharge,
  [TASK.rechargeAtOnce]: recharge,
}
