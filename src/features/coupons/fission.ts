import { identity, request } from '@/gateway'
import { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import { maybe, type Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'
import { tenant } from '@/tenant/profile'
import { coupon, COUPON_TYPE, type Coupon } from './api'
import { faceValue } from './coupon'

/** Sharing an activity until enough friends have helped brings a coupon; every friend gets one, too. */
export const FISSION_STATUS = { notStart: 0, invite: 1, finished: 2, delete: 3 } as const

const progress = {
  sendId: Id,
  /** So many friends have to help. */
  shareNum: 0,
  assistUserList: [{ assistId: '', assistPic: '' }],
  shareTitle: '',
  shareSubTitle: '',
  shareImage: '',
}
type Progress = Held<typeof progress>
export type Friend = Progress['assistUserList'][number]

const fission = {
  ...progress,
  activityStatus: Number,
  /** These two name the activity to the gateway when somebody helps. */
  fissionId: '',
  shareId: '',
  /** What the sharer gets, and what every friend gets. */
  fatherCouponInfo: maybe(coupon),
  childCouponInfo: maybe(coupon),
  initiatorName: '',
  initiatorPic: '',
  /** Enough friends have helped. */
  initiatorIsDone: false,
  /** The viewer has helped already. */
  assistStatus: false,
  backgroundPic: '',
}
export interface Fission extends Held<typeof fission> {
  /** Whose it is. */
  userId: string
}

/** Somebody's activity; asking for one's own joins it. */
export async function fetchFission(sendId: Id, userId: string): Promise<Fission> {
  const { data } = await request('POST /api/market/coupon/getFission/{sendId}/{userId}', {
    params: { sendId, userId }, body: 'form', holds: { data: fission }, needs: 'data',
  })
  return { ...data, userId }
}

/** The friend who helps gets a coupon for it. */
export const helpFriend = deed(({ shareId, fissionId }) => `help ${shareId} ${fissionId}`, ({ shareId, fissionId }: Fission) =>
  request('POST /api/market/coupon/fissionCouponAssist/{shareId}/{userId}/{fissionId}', {
    params: { shareId, userId: identity().userId ?? '', fissionId }, body: 'form',
  }), {
  done: '助力成功，优惠券已领取',
  look: async ({ sendId, userId }) => (await fetchFission(sendId, userId)).assistStatus ? {} : undefined,
})

const ownFission = { ...progress, name: '', status: 0, isDone: false, couponInfo: maybe(coupon) }
/** One of the shopper's own activities, as their list tells it. */
export interface OwnFission extends Held<typeof ownFission> {}

export const fetchOwnFissions = (page: number, pageSize: number) =>
  request('GET /api/market/coupon/fissionCouponShareList/{page}/{pageSize}', { holds: pageOf(ownFission), params: { page, pageSize } })

export const missing = ({ shareNum, assistUserList }: Pick<Progress, 'shareNum' | 'assistUserList'>) => Math.max(0, shareNum - assistUserList.length)

/** What friends get, in a few signs: 满100减10, 无门槛8.5折. */
export function friendsGift(coupon: Coupon): string {
  const isReduction = coupon.type === COUPON_TYPE.reduction
  if (!isReduction && coupon.type !== COUPON_TYPE.discount) return ''
  const { value, after = '' } = faceValue(coupon)
  return coupon.require ? `满${centToYuan(coupon.require, { digits: 0 })}${isReduction ? '减' : '享'}${value}${after}` : `无门槛${value}${after || '元'}`
}

/** The activity as friends are asked to help with it. */
export const invitation = ({ sendId, shareTitle, shareSubTitle, shareImage }: Partial<Progress>, userId = '') => ({
  title: shareTitle || '好友为你送来一张优惠券，点击速领',
  content: shareSubTitle,
  imageUrl: shareImage || `${tenant.profile.STATIC_HOST}/base/fission-coupon/wx_share_def.png`,
  path: `/pages/fission-coupon/share-coupon?uId=${userId}&cId=${sendId ?? ''}`,
})

type Step = 'join' | 'share' | 'use'

/** The main button of an activity: what it says, and what a tap does if anything. `mayJoin` offers the viewer one of their own. */
export function fissionButton(info: Pick<Fission, 'activityStatus' | 'initiatorIsDone' | 'shareNum' | 'assistUserList'>, mayJoin: boolean): { text: string, step?: Step } {
  if (mayJoin) return { text: '参与分享领劵活动', step: 'join' }
  if (info.initiatorIsDone) return { text: '分享成功，查看优惠券', step: 'use' }
  switch (info.activityStatus) {
    case FISSION_STATUS.invite: return { text: info.assistUserList.length ? `还差${missing(info)}人继续分享` : '分享领券', step: 'share' }
    case FISSION_STATUS.finished: return { text: '活动已结束' }
    case FISSION_STATUS.notStart: return { text: '活动未开始' }
    default: return { text: '活动不存在' }
  }
}
