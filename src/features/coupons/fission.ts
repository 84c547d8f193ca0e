import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import type { PageAnswer } from '@/lib/paging'
import { tenant } from '@/tenant/profile'
import type { Coupon } from './api'
import { faceValue } from './coupon'

/** Sharing an activity until enough friends have helped brings a coupon; every friend gets one, too. */
export const FISSION_COUPON_ACT_TYPE = { notStart: 0, invite: 1, finished: 2, delete: 3 } as const

export interface Friend { assistId: Id, assistPic?: string }

export interface FissionActivityInfo {
  activityStatus: number
  sendId: Id
  /** These two name the activity to the gateway when somebody helps. */
  fissionId?: Id
  shareId?: Id
  /** So many friends have to help. */
  shareNum?: number | string
  assistUserList?: Friend[]
  /** What the sharer gets, and what every friend gets. */
  fatherCouponInfo?: Coupon
  childCouponInfo?: Coupon
  initiatorName?: string
  initiatorPic?: string
  /** 1 once enough friends have helped. */
  initiatorIsDone?: number | string
  /** 1 when the viewer has helped already. */
  assistStatus?: number | string
  backgroundPic?: string
  shareTitle?: string
  shareSubTitle?: string
  shareImage?: string
}

/** Somebody's activity; asking for one's own joins it. */
export const getFissionInfoApi = async (sendId: Id, userId: string) => (await oldRequest<{ data: FissionActivityInfo }>(
  'POST /api/market/coupon/getFission/{sendId}/{userId}', { params: { sendId, userId }, body: 'form' })).data

export const getFissionCouponAssistApi = ({ shareId = '', fissionId = '' }: FissionActivityInfo, userId: string) =>
  oldRequest('POST /api/market/coupon/fissionCouponAssist/{shareId}/{userId}/{fissionId}', { params: { shareId, userId, fissionId }, body: 'form' })

/** One of the shopper's own activities, as their list tells it. */
export interface FissionShareItem extends Pick<FissionActivityInfo, 'sendId' | 'shareNum' | 'assistUserList' | 'shareTitle' | 'shareSubTitle' | 'shareImage'> {
  name: string
  status: number | string
  isDone?: boolean | number
  couponInfo?: Coupon
}

export const getUserFissionListApi = (page: number, pageSize: number) => oldRequest<PageAnswer<FissionShareItem>>(
  'GET /api/market/coupon/fissionCouponShareList/{page}/{pageSize}', { params: { page, pageSize } })

export const missing = ({ shareNum = 0, assistUserList = [] }: Pick<FissionActivityInfo, 'shareNum' | 'assistUserList'>) =>
  Math.max(0, Number(shareNum) - assistUserList.length)

/** What friends get, in a few signs: 满100减10, 无门槛8.5折. */
export function friendsGift({ require, ...coupon }: Coupon): string {
  const isReduction = Number(coupon.type) === 1
  if (!isReduction && Number(coupon.type) !== 2) return ''
  const { value, after = '' } = faceValue(coupon)
  return require ? `满${centToYuan(require, { digits: 0 })}${isReduction ? '减' : '享'}${value}${after}` : `无门槛${value}${after || '元'}`
}

/** The activity as friends are asked to help with it. */
export const invitation = ({ sendId, shareTitle, shareSubTitle, shareImage }: Partial<FissionShareItem>, userId = '') => ({
  title: shareTitle || '好友为你送来一张优惠券，点击速领',
  content: shareSubTitle,
  imageUrl: shareImage || `${tenant.profile.STATIC_HOST}/base/fission-coupon/wx_share_def.png`,
  path: `/pages/fission-coupon/share-coupon?uId=${userId}&cId=${sendId ?? ''}`,
})

type FissionStep = 'join' | 'share' | 'use'

/** The main button of an activity: what it says, and what a tap does if anything. `mayJoin` offers the viewer one of their own. */
export function fissionButton(info: FissionActivityInfo, mayJoin: boolean): { text: string, step?: FissionStep } {
  const { invite, finished, notStart } = FISSION_COUPON_ACT_TYPE
  if (mayJoin) return { text: '参与分享领劵活动', step: 'join' }
  if (Number(info.initiatorIsDone)) return { text: '分享成功，查看优惠券', step: 'use' }
  switch (info.activityStatus) {
    case invite: return { text: info.assistUserList?.length ? `还差${missing(info)}人继续分享` : '分享领券', step: 'share' }
    case finished: return { text: '活动已结束' }
    case notStart: return { text: '活动未开始' }
    default: return { text: '活动不存在' }
  }
}
