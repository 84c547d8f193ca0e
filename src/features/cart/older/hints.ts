import { handleDiscount } from '@/features/promotions'
import type { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import type { ActivityType, Gift } from './activity'

/** How far the chosen goods have come in an activity, as the gateway calculates it. Amounts are in cents. */
export interface ActivityProgress {
  /** 0 not met, 1 met, 2 beyond the company's quota. */
  fulfilled: number
  discount: number
  /** What is missing to the next level, in cents or pieces; below 0 there are too many. */
  termValue: number
  /** How many times the gift is given. */
  giftNum: number
  /** The level that is met or aimed at; 0 when none. */
  levelId: Id
  internalDiscountLimit: number
  overflowAmount: number
  goodsCount: number
  goodsPrice: number
}

const STARTING: ActivityProgress =
  { fulfilled: 0, discount: 0, termValue: -1, giftNum: 1, levelId: 0, internalDiscountLimit: 0, overflowAmount: 0, goodsCount: 0, goodsPrice: 0 }

const findLevel = ({ levels }: ActivityType, levelId: Id) => levelId ? levels.find(({ id }) => id === levelId) : levels[0]
const findGift = ({ gifts }: ActivityType, levelId: Id) => gifts.find(({ id }) => id === levelId)

const measure = ({ by }: ActivityType, value: number) => by === 'count' ? `${value}件` : `${centToYuan(value)}元`

/** `gain` is a gift, or the cents that are off. */
function reached(type: ActivityType, value: number, gain: Gift | number) {
  const words = typeof gain === 'number' ? `减${centToYuan(gain)}元` : `赠送${gain.prodName}`
  return value ? `已满${measure(type, value)}${words}` : `已${words}`
}

/** `gain` is a gift, the cents that will be off, or the part of the price. */
function missing(type: ActivityType, value: number, gain: Gift | number) {
  const more = `再买${measure(type, value)}`
  if (typeof gain === 'object') return `${more}可获赠${gain.prodName}`
  return more + (type.kind === 'reduction' ? `可减${centToYuan(gain)}元` : `可打${handleDiscount(gain)}折`)
}

function levelHint(type: ActivityType, progress = STARTING): string {
  const level = findLevel(type, progress.levelId)
  const gift = level && type.kind === 'gift' ? findGift(type, level.id) : undefined
  if (!level || type.kind === 'gift' && !gift) return ''
  const { term, dis } = level
  if (progress.fulfilled !== 1) return missing(type, progress.termValue > 0 ? progress.termValue : term, gift ?? dis)

  if (type.isRepeated && term > 0) {
    const total = type.by === 'count' ? progress.goodsCount : progress.goodsPrice
    const times = Math.floor(total / term)
    const isPart = type.kind !== 'reduction'
    return [
      times && reached(type, times * term, gift ?? (isPart ? progress.discount : times * dis)),
      missing(type, (times + 1) * term - total, gift ?? (isPart ? dis : (times + 1) * dis)),
    ].filter(Boolean).join('/')
  }

  const now = reached(type, term, gift ?? (type.kind === 'reduction' ? dis : progress.discount))
  const next = type.levels[type.levels.indexOf(level) + 1]
  const nextGain = gift ? type.gifts[type.gifts.indexOf(gift) + 1] : next?.dis
  return next && nextGain !== undefined && progress.termValue ? `${now}/${missing(type, progress.termValue, nextGain)}` : now
}

function packageHint({ offer }: ActivityType, progress?: ActivityProgress): string {
  if (!offer) return ''
  const { pieceQuantity, totalAmount } = offer
  const start = progress?.fulfilled === 1 ? `已满${pieceQuantity}件` : `再买${progress?.termValue ?? pieceQuantity}件`
  return `${start}，下单立享【${centToYuan(totalAmount)}元任选${pieceQuantity}件】`
}

/** How far the shopper has come, and what a little more would bring: 已满100元减10元/再买50元可减30元. */
export function hintOf(type: ActivityType, progress?: ActivityProgress): string {
  if (type.kind === 'package') return packageHint(type, progress)
  if (type.kind === 'internal' && progress?.fulfilled === 2)
    return `可用优惠额度${centToYuan(progress.internalDiscountLimit)}元，超额部分${centToYuan(progress.overflowAmount)}元按原价结算`
  return levelHint(type, progress)
}

/** Why a package price doesn't apply. */
export function packageProblem({ kind }: ActivityType, progress?: ActivityProgress): string {
  if (kind !== 'package' || !progress || progress.fulfilled === 1 && progress.termValue >= 0) return ''
  return `打包一口价商品${progress.fulfilled === 1 ? '超出数量' : '数量过少'}，不使用打包一口价活动请换促销`
}

/** The gift that the goods have earned, with how many of it. */
export function earnedGift(type: ActivityType, progress?: ActivityProgress): Gift | undefined {
  if (progress?.fulfilled !== 1) return undefined
  const level = findLevel(type, progress.levelId)
  const gift = level && findGift(type, level.id)
  return gift && { ...gift, num: gift.num * (progress.giftNum || 1) }
}
