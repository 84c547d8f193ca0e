import { centToYuan } from '@/lib/money'
import { jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import type { Job } from './api'

interface Kind {
  icon: string
  color: string
  action: string
  done: string
  /** Where it is done; signing in is done at once. */
  open?: () => void
}

/** The daily jobs by their point type. */
export const KINDS: Record<string, Kind> = {
  '01': { icon: 'kx-qiandao', color: '#f89d33', action: '签到', done: '已签到' },
  '02': { icon: 'kx-fenxiang1', color: '#f27153', action: '去分享', done: '已分享', open: () => toast('请选择商品分享') },
  '03': { icon: 'kx-tuijian', color: '#c85773', action: '去推荐', done: '已推荐', open: () => jumpTo('/pages/belong-to-mine/mineQrcode') },
  '04': { icon: 'kx-real-name', color: '#a054a0', action: '去认证', done: '已认证', open: () => jumpTo('/pages/cardPackage/CardPackageCertificationInfo') },
}

const UPGRADE = 2
const MONEY = 2

/** How much of its reward a job has brought. */
export function progressOf({ jobGroup, point, rewardType, isReveive, hasDoTime, doLimitTime, hasReceiveTime, reveiveLimitTime }: Job): string {
  const isUpgrade = Number(jobGroup) === UPGRADE
  const showsCollected = isUpgrade || Number(isReveive) === 1
  if (!showsCollected && Number(isReveive) !== 0) return ''
  const amount = (times: number) => !isUpgrade && Number(rewardType) === MONEY ? centToYuan(times * point, { digits: 0 }) : times * point
  return `完成${amount(showsCollected ? hasReceiveTime : hasDoTime)}/${amount(isUpgrade ? reveiveLimitTime : doLimitTime)}`
}

/** What the button of a daily job says, and whether it collects a reward. */
export function buttonOf({ pointType, canReceiveTime, hasReceiveTime, reveiveLimitTime, hasDoTime, doLimitTime, isOver }: Job) {
  const { action = '去完成', done = '已完成' } = KINDS[pointType] ?? {}
  if (Number(canReceiveTime) > 0 && hasReceiveTime < reveiveLimitTime) return { text: '可领取', isReward: true, isOver: false }
  const isOpen = hasDoTime < doLimitTime && !isOver
  return { text: isOpen ? action : done, isReward: false, isOver: !isOpen }
}
