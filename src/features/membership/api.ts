import type { ConfiguredLink } from '@/builder/links'
import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import type { PageAnswer } from '@/lib/paging'
import { action } from '@/store/action'
import type { TaskRow } from './tasks'

export interface SignInDay {
  /** "今天" for today. */
  day: string
  status: number
}

export interface SignInInfo { todayStatus?: boolean | number, continueDay?: number, datas?: SignInDay[] }

export const getSignInfo = (): Promise<SignInInfo> => oldRequest('POST /api/point/signInfo')
export const getSignConfig = (): Promise<{ signRemind?: boolean | number }> => oldRequest('POST /api/point/signConfig')
export const switchSignRemind = (isOn: boolean) =>
  oldRequest('POST /api/point/signRemind', { body: 'form', data: { remindStatus: Number(isOn) } })
export const doSignIn = () => oldRequest('POST /membershipValue/cumulationValue/', { query: { type: '0' } })

export const apiPointTaskList = (): Promise<{ list?: TaskRow[] }> => oldRequest('GET /api/point/taskList', { mustLogin: true })

/** A task that the merchant wrote, with a link to where it is done. */
export interface TaskData {
  title?: string
  desc?: string
  iconUrl?: string
  linkData?: { linkValue?: string | ConfiguredLink }
  /** 0 once it is done. */
  status?: number
}

export const getTaskStatus = (task: TaskData[]): Promise<{ list?: TaskData[] }> => oldRequest('POST /api/point/getTaskStatus', { data: { task } })

/** The rules of the points. */
export const getExplain = (): Promise<{ explain?: string }> => oldRequest('GET /api/point/explain/0')

export interface PointsChange { changeDesc: string, changeTime: string | number, changeAmt: number | string }

/** All changes (0), what came (1) or what went (2). Nobody says how many there are: a page that isn't full is the last. */
export async function getPointList(type: number, page: number, pageSize: number): Promise<PageAnswer<PointsChange>> {
  const { list = [] }: { list?: PointsChange[] } =
    await oldRequest('GET /api/point/pointList/{type}/{page}/{pageSize}', { params: { type, page: page - 1, pageSize } })
  return { list, totalSize: list.length < pageSize ? list.length : Infinity }
}

/** What a prize is; all other types come by themselves. */
export const PRIZE = { goods: 3, none: 6 }

export interface Prize {
  id: Id
  prizePic: string
  prizeValue: string
  prizeType: number
  prodId?: Id
}

export interface Turntable {
  info: {
    name?: string
    title?: string
    shareName?: string
    coverPic?: string
    backgroundPic?: string
    /** The points that a draw costs. */
    point: number
    /** 1 as many draws as the points buy, 2 and 3 no more than `lotteryCount`. */
    numType: number
    /** 2 runs from `startTime` to `endTime`. */
    timeType?: number
    startTime?: number
    endTime?: number
    /** 1 a wheel, 2 a grid. */
    pageClass: number
    /** 0 hides who has won. */
    isShow?: number
    explain?: string
  }
  prizeList: Prize[]
  lotteryCount: number
  /** JSON lists of who may take part; empty for everybody. */
  backLevelJson?: string
  backUserJson?: string
}

export interface Winner { mobile: string, prizeValue: string, createTime: string | number }

export const getTurntableDetail = (id: string): Promise<Turntable> =>
  oldRequest('GET /api/point/turntableDetail/{id}', { needs: 'info', holds: { prizeList: [] }, params: { id } })
export const getListOfWinners = (id: string): Promise<{ list?: Winner[] }> => oldRequest('GET /api/point/getListOfWinners/{id}', { params: { id } })
export const doLottery = (id: string): Promise<{ prize: { id: Id, recordId: Id } }> => oldRequest('POST /api/point/doLottery/{id}', { params: { id } })

export interface WinRecord {
  id?: Id
  prodId?: Id
  prizeValue: string
  createTime: string | number
  /** 1 once the prize has been claimed. */
  status?: number | string
}

export const getPrizeList = (page: number, pageSize: number): Promise<PageAnswer<WinRecord>> =>
  oldRequest('GET /api/point/turntableOrderList/{page}/{pageSize}', { params: { page: page - 1, pageSize } })

/** Has a won prize sent; the gateway makes an order of it. */
export const receiveAward = (data: { addressId: Id, skuId: Id, userName: string, recordId: Id }) =>
  oldRequest('POST /api/point/receiveAward', { body: 'form', data })

export const pointsAction = action<object, { available: number }>('GET /api/point/base/')

interface PointsPlace { showPlace: 1 | 2, showPic?: string, showName: string, showType: string }
export const homeListAction = action<object, { list: PointsPlace[] }>('GET /api/point/homeList/')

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

const changeJob = (jobId: number, change: (job: Job) => Partial<Job>) =>
  jobAction.update(jobs => ({ ...jobs, list: jobs.list.map(job => job.id === jobId ? { ...job, ...change(job) } : job) }))

/** Does a task. */
export const createAction = action<{ jobId: number }, { isOver: number }>('POST /api/point/creat/{jobId}', {
  after: ({ isOver }, { jobId }) => changeJob(jobId, ({ hasDoTime }) => ({ canReceiveTime: isOver, isOver, hasDoTime: hasDoTime + 1 })),
})

/** Collects a task's reward. */
export const receiveAction = action<{ jobId: number }>('POST /api/point/receive/{jobId}', {
  after: (_, { jobId }) => changeJob(jobId, ({ hasDoTime }) => ({ canReceiveTime: 0, hasReceiveTime: hasDoTime })),
})
