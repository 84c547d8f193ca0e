/** What an activity is, as its `actType` says. */
export const ACTIVITY_TYPE = {
  TIME_LIMITED: 2,
  MAKE_GROUP: 3,
  /** Full reduction or full discount; `disType` tells which. */
  DISCOUNT: 11,
  GIVE: 12,
  /** What companies buy for their people, within a quota. */
  INTERNAL: 13,
  VIP: 15,
  /** Goods for points. */
  POINTS: 17,
  /** Any few of its goods for one price. */
  BUYOUT_PRICE: 18,
  NEW_USER: 20,
  LIVE: 22,
  LIVE_PRICE: 24,
} as const

/** What an activity's thresholds count and what they bring, as its `disType` says. Gifts share the first two codes. */
export const DISCOUNT_TYPE = {
  reductionByPrice: '1',
  reductionByCount: '2',
  discountByPrice: '3',
  discountByCount: '4',
  giveByPrice: '1',
  giveByCount: '2',
} as const

/** Whether a level counts once or for every multiple of its threshold, as the activity's `timeType` says. */
export const LEVEL_TRIGGER_TYPE = { MAX: '1', ALL: '2' } as const

interface Kind { actType?: number, disType?: string }

export const isActReduction = ({ actType, disType }: Kind) =>
  actType === ACTIVITY_TYPE.DISCOUNT && (disType === DISCOUNT_TYPE.reductionByPrice || disType === DISCOUNT_TYPE.reductionByCount)
export const isActDiscount = ({ actType, disType }: Kind) =>
  actType === ACTIVITY_TYPE.DISCOUNT && (disType === DISCOUNT_TYPE.discountByPrice || disType === DISCOUNT_TYPE.discountByCount)
export const isActGive = ({ actType }: Kind) => actType === ACTIVITY_TYPE.GIVE
