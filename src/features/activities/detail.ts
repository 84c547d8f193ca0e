import { activity, ACTIVITY_TYPE, isActDiscount, isActGive, isActReduction, reachOf, termTexts, type Terms } from '@/features/promotions'
import { centToYuan } from '@/lib/money'
import { asIs, byName, hold, readAs, type Held } from '@/lib/shape'
import { has } from '@/tenant/template'

const detail = {
  ...activity,
  /** 2 shows the merchant's banner. */
  pageType: 1,
  pageBannerImg: '',
  /** 1 when coupons go with it. */
  isCoupon: 0,
  /** A package: so many pieces for so many cents. */
  pieceQuantity: 0,
  totalAmount: 0,
  shareTitle: '',
  shareSubTitle: '',
  shareImage: '',
}
/** An activity as its page shows it. */
export interface ActivityDetail extends Held<typeof detail> {}

/** These have their terms in a record of their own. */
const OWN_TERMS: number[] = [ACTIVITY_TYPE.DISCOUNT, ACTIVITY_TYPE.GIVE, ACTIVITY_TYPE.BUYOUT_PRICE]

export function readActivity(answer: unknown): ActivityDetail {
  const fields = readAs(byName(asIs), answer)!
  const { actType } = hold(activity, fields)
  return hold(detail, { ...fields, ...OWN_TERMS.includes(actType) && readAs(byName(asIs), fields[`act${actType}Vo`]) })
}

const rising = ({ termJson }: Terms) => termJson.toSorted((a, b) => a.term - b.term)

/** The levels of a gift activity, each with what it gives. */
export const giftLevels = (activity: Terms) => rising(activity).map(level => ({
  reach: reachOf(activity, level),
  gifts: activity.prodList.filter(({ id }) => id === level.id),
  isGone: level.giveNum <= level.nowNum,
}))

export const packageOffer = ({ totalAmount, pieceQuantity }: ActivityDetail) => `${centToYuan(totalAmount)}元任选${pieceQuantity}件`

export function kindOf(activity: ActivityDetail) {
  if (isActReduction(activity) || isActDiscount(activity)) return 'terms'
  if (isActGive(activity)) return 'gifts'
  if (activity.actType === ACTIVITY_TYPE.INTERNAL) return 'internal'
  if (activity.actType === ACTIVITY_TYPE.BUYOUT_PRICE) return 'package'
}

/** The merchant's own picture; gifts have one whenever it is there. */
export const bannerOf = (activity: ActivityDetail) =>
  activity.pageType === 2 || isActGive(activity) && has('giftBanner') ? activity.pageBannerImg : ''

/** What the activity asks and gives, a line each. */
export function rulesOf(activity: ActivityDetail): string[] {
  switch (kindOf(activity)) {
    case 'terms': return termTexts(activity, rising(activity))
    case 'gifts': return giftLevels(activity).map(({ reach, gifts }) => `${reach}赠${gifts.map(({ prodName }) => prodName).join('，')}`)
    case 'package': return [`活动商品范围内，任选${activity.pieceQuantity}件仅需${centToYuan(activity.totalAmount)}元。`]
    default: return []
  }
}

export const shareTitleOf = (activity: ActivityDetail) =>
  activity.shareTitle || (kindOf(activity) === 'package' ? `${packageOffer(activity)}活动进行中。。。` : activity.name)

const offer = { ...detail, isCanJoin: false, activeImage: '', activeRuleText: '' }

/** What the shop offers new members; its terms have their own record. What it is passed on with stands outside. */
export function readOffer(answer: unknown) {
  const { act20Vo, ...fields } = readAs(byName(asIs), answer)!
  const { name, shareTitle, shareSubTitle, shareImage, isCanJoin } = hold(offer, fields)
  return {
    offer: hold(offer, { ...fields, ...readAs(byName(asIs), act20Vo) }),
    isCanJoin,
    share: { title: shareTitle || name, content: shareSubTitle, imageUrl: shareImage },
  }
}
