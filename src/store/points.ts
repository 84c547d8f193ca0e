/*
 * Asks for the points balance, the places that show points and the tasks that earn them. Doing a
 * task or collecting its reward changes the held answer of `jobAction` through `changeJob`, so the
 * task list moves on without being asked for again.
 */
import { action } from './action'

export const pointsAction = action<object, { available: number }>('GET /api/point/base/', { entry: 'integral' })

interface PointsPlace { showPlace: 1 | 2, showPic?: string, showName: string, showType: string }
export const homeListAction = action<object, { list: PointsPlace[] }>('GET /api/point/homeList/', { entry: 'homeList' })

export interface Job {
  id: number
  jobGroup: string
  jobName: string
  /** "01" is the daily sign-in. */
  pointType: string
  point: number
  /** 2 when the reward is money, in cents. */
  rewardType?: number
  /** 1 shows what has been collected, 0 what has been done. */
  isReveive?: number
  hasDoTime: number
  doLimitTime: number
  hasReceiveTime: number
  reveiveLimitTime: number
  canReceiveTime: number
  isOver: number
}

export const jobAction = action<object, { list: Job[] }>('GET /api/point/job/', { entry: 'job' })

/**
 * Copies the list and the one job; an id that isn't in the list changes no job. A job with
 * `hasDoTime` 1 that is done with `isOver` 1 gets `hasDoTime` 2 and `canReceiveTime` 1; collecting
 * then sets `canReceiveTime` to 0 and `hasReceiveTime` to 2.
 */
const changeJob = (jobId: number, change: (job: Job) => Partial<Job>) =>
  jobAction.update(jobs => ({ ...jobs, list: jobs.list.map(job => job.id === jobId ? { ...job, ...change(job) } : job) }))

/** Does a task. */
export const createAction = action<{ jobId: number }, { isOver: number }>('POST /api/point/creat/{jobId}', {
  entry: 'create', after: ({ isOver }, { jobId }) => changeJob(jobId, ({ hasDoTime }) => ({ canReceiveTime: isOver, isOver, hasDoTime: hasDoTime + 1 })),
})

/** Collects a task's reward. */
export const receiveAction = action<{ jobId: number }>('POST /api/point/receive/{jobId}', {
  entry: 'receive', after: (_, { jobId }) => changeJob(jobId, ({ hasDoTime }) => ({ canReceiveTime: 0, hasReceiveTime: hasDoTime })),
})
