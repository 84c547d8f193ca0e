import { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import type { Held } from '@/lib/shape'
import { DISCOUNT_TYPE, isActDiscount, isActGive, isActReduction, LEVEL_TRIGGER_TYPE } from './codes'

/** A threshold, in cents or pieces, and what is off there: cents, or a part of the price. Of gifts `giveNum` are there and `nowNum` gone. */
const level = { id: Id, term: 0, dis: 0, giveNum: Infinity, nowNum: 0 }
interface Level extends Held<typeof level> {}

/** What an activity asks and gives. */
export const terms = {
  /** What thresholds count and what they bring, by `DISCOUNT_TYPE`. */
  disType: String,
  timeType: String,
  termJson: [level],
  /** The gifts; each belongs to the level with its id. */
  prodList: [{ id: Id, prodName: '', skuName: String, img: '', num: 0, remark: String }],
}
export interface Terms extends Held<typeof terms> { actType: number }

/** What every answer says of an activity. */
export const activity = {
  ...terms,
  id: Id,
  actType: 0,
  name: '',
  /** 0 not started, 1 running, others over. */
  status: Number,
  actStartTime: '',
  actEndTime: '',
  /** The server's time when it answered. */
  currentDate: '',
}

/** What a level asks for: 每满100元, 满3件. */
export function reachOf({ disType, timeType }: Terms, { term }: Level): string {
  const isByCount = disType === DISCOUNT_TYPE.reductionByCount || disType === DISCOUNT_TYPE.discountByCount
  return `${timeType === LEVEL_TRIGGER_TYPE.ALL ? '每满' : '满'}${isByCount ? `${term}件` : `${centToYuan(term)}元`}`
}

/** The part taken off as the tenth of the price that is left: 0.2 is 8折. What isn't a part is written so already. */
export const handleDiscount = (part: number) => part > 1 ? String(part) : ((1 - part) * 10).toFixed(1).replace('.0', '')

/** The terms in words, level by level: 每满100元减10元, 满3件打8折, 满2件送茶巾. */
export function termTexts(activity: Terms, levels = activity.termJson): string[] {
  function gain({ id, dis }: Level) {
    if (isActGive(activity)) return activity.prodList.filter(gift => gift.id === id).map(({ prodName }) => `送${prodName}`)
    if (isActReduction(activity)) return [`减${centToYuan(dis)}元`]
    if (isActDiscount(activity)) return [`打${handleDiscount(dis)}折`]
    return []
  }
  return levels.flatMap(level => gain(level).map(words => reachOf(activity, level) + words))
}
