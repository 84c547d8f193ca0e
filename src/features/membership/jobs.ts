import { MEMBERS, request } from '@/gateway'
import { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import type { Held } from '@/lib/shape'
import { jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import { deed } from '@/store/deed'

const job = {
  id: Id,
  /** 1 daily, 2 an upgrade. */
  jobGroup: 0,
  jobName: '',
  /** "01" is the daily sign-in. */
  pointType: '',
  point: 0,
  /** 2 when the reward is money, in cents. */
  rewardType: Number,
  /** 1 shows what has been collected, 0 what has been done. */
  isReveive: Number,
  hasDoTime: 0,
  doLimitTime: 0,
  hasReceiveTime: 0,
  reveiveLimitTime: 0,
  /** Rewards that wait to be collected. */
  canReceiveTime: 0,
  isOver: false,
}
/** A task of the older points pages. */
export interface Job extends Held<typeof job> {}

export const fetchJobs = async () => (await request('GET /api/point/job/', { ...MEMBERS, holds: { list: [job] } })).list

export const collectReward = deed((jobId: Id) => `reward ${jobId}`, (jobId: Id) =>
  request('POST /api/point/receive/{jobId}', { ...MEMBERS, params: { jobId } }), { done: '领取成功', again: 'harmless' })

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

export const DAILY = 1
export const UPGRADE = 2
const MONEY = 2

/** How much of its reward a job has brought. */
export function progressOf({ jobGroup, point, rewardType, isReveive, hasDoTime, doLimitTime, hasReceiveTime, reveiveLimitTime }: Job): string {
  const isUpgrade = jobGroup === UPGRADE
  const showsCollected = isUpgrade || isReveive === 1
  if (!showsCollected && isReveive !== 0) return ''
  const amount = (times: number) => !isUpgrade && rewardType === MONEY ? centToYuan(times * point, { digits: 0 }) : times * point
  return `完成${amount(showsCollected ? hasReceiveTime : hasDoTime)}/${amount(isUpgrade ? reveiveLimitTime : doLimitTime)}`
}

/** What the button of a daily job says, and whether it collects a reward. */
export function buttonOf({ pointType, canReceiveTime, hasReceiveTime, reveiveLimitTime, hasDoTime, doLimitTime, isOver }: Job) {
  const { action = '去完成', done = '已完成' } = KINDS[pointType] ?? {}
  if (canReceiveTime > 0 && hasReceiveTime < reveiveLimitTime) return { text: '可领取', isReward: true, isOver: false }
  const isOpen = hasDoTime < doLimitTime && !isOver
  return { text: isOpen ? action : done, isReward: false, isOver: !isOpen }
}
