import { ACTIVITY_TYPE, giftsOf, isActDiscount, isActGive, isActReduction, levelsOf, reachOf, termTexts, type Terms } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import { has } from '@/tenant/template'

/** An activity as its page shows it. */
export interface ActivityDetail extends Terms {
  id: Id
  name: string
  /** 0 not started, 1 running, 2 and 3 over. */
  status?: number
  actStartTime?: string
  actEndTime?: string
  /** "2" shows the merchant's banner. */
  pageType?: string
  pageBannerImg?: string
  /** "1" when coupons go with it. */
  isCoupon?: string
  /** A package: so many pieces for so many cents. */
  pieceQuantity?: number
  totalAmount?: number
  shareTitle?: string
  shareSubTitle?: string
  shareImage?: string
}

const rising = (activity: Terms) => levelsOf(activity).toSorted((a, b) => Number(a.term) - Number(b.term))

/** The levels of a gift activity, each with what it gives. */
export const giftLevels = (activity: Terms) => rising(activity).map(level => ({
  reach: reachOf(activity, level),
  gifts: giftsOf(activity).filter(({ id }) => id === level.id),
  isGone: Number(level.giveNum) <= Number(level.nowNum),
}))

export const packageOffer = ({ totalAmount, pieceQuantity = 0 }: ActivityDetail) => `${centToYuan(totalAmount)}元任选${pieceQuantity}件`

export function kindOf(activity: ActivityDetail) {
  if (isActReduction(activity) || isActDiscount(activity)) return 'terms'
  if (isActGive(activity)) return 'gifts'
  if (activity.actType === ACTIVITY_TYPE.INTERNAL) return 'internal'
  if (activity.actType === ACTIVITY_TYPE.BUYOUT_PRICE) return 'package'
}

/** The merchant's own picture; gifts have one whenever it is there. */
export const bannerOf = (activity: ActivityDetail) =>
  activity.pageType === '2' || isActGive(activity) && has('giftBanner') ? activity.pageBannerImg : undefined

/** What the activity asks and gives, a line each. */
export function rulesOf(activity: ActivityDetail): string[] {
  switch (kindOf(activity)) {
    case 'terms': return termTexts(activity, rising(activity))
    case 'gifts': return giftLevels(activity).map(({ reach, gifts }) => `${reach}赠${gifts.map(({ prodName }) => prodName).join('，')}`)
    case 'package': return [`活动商品范围内，任选${activity.pieceQuantity ?? 0}件仅需${centToYuan(activity.totalAmount)}元。`]
    default: return []
  }
}

export const shareTitleOf = (activity: ActivityDetail) =>
  activity.shareTitle || (kindOf(activity) === 'package' ? `${packageOffer(activity)}活动进行中。。。` : activity.name)
