import { readJson } from '@/lib/json'
import { centToYuan } from '@/lib/money'
import { DISCOUNT_TYPE, isActDiscount, isActGive, isActReduction, LEVEL_TRIGGER_TYPE } from './codes'

/** What an activity asks and gives. Thresholds are cents or pieces, as `disType` says. */
export interface Terms {
  actType: number
  disType?: string
  timeType?: string
  /** The levels, as JSON text. */
  termJson?: string
  /** The gifts, as JSON text; each belongs to the level with its id. */
  prodList?: string
  /** Terms of reductions and discounts may come in a record of their own. */
  act11Vo?: Partial<Terms>
}

/** A threshold and what is off there: cents, or a part of the price. Of gifts `giveNum` are there and `nowNum` gone. */
interface Level { id: number, term: number | string, dis?: number | string, giveNum?: number, nowNum?: number }
export const levelsOf = ({ termJson }: Terms) => readJson<Level[]>(termJson, [])

interface Gift { id: number, prodName: string, skuName?: string, img: string, num: number, remark?: string }
export const giftsOf = ({ prodList }: Terms) => readJson<Gift[]>(prodList, [])

/** What a level asks for: 每满100元, 满3件. */
export function reachOf({ disType, timeType }: Terms, { term }: Level): string {
  const isByCount = disType === DISCOUNT_TYPE.reductionByCount || disType === DISCOUNT_TYPE.discountByCount
  return `${timeType === LEVEL_TRIGGER_TYPE.ALL ? '每满' : '满'}${isByCount ? `${term}件` : `${centToYuan(term)}元`}`
}

/** The part taken off as the tenth of the price that is left: 0.2 is 8折. What isn't a part is written so already. */
export function handleDiscount(part: number | string): string {
  const value = Number(part)
  return value > 1 ? String(value) : ((1 - value) * 10).toFixed(1).replace('.0', '')
}

/** The terms in words, level by level: 每满100元减10元, 满3件打8折, 满2件送茶巾. */
export function termTexts(activity: Terms, levels = levelsOf(activity)): string[] {
  function gain({ id, dis = 0 }: Level) {
    if (isActGive(activity)) return giftsOf(activity).filter(gift => gift.id === id).map(({ prodName }) => `送${prodName}`)
    if (isActReduction(activity)) return [`减${centToYuan(dis)}元`]
    if (isActDiscount(activity)) return [`打${handleDiscount(dis)}折`]
    return []
  }
  return levels.flatMap(level => gain(level).map(words => reachOf(activity, level) + words))
}
