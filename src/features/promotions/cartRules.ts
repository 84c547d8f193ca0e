import type { ActivityType } from './activityType'

/** Goods of one activity stand together in the cart, but for those that only have a price of their own. */
export const shouldGroupGoods = ({ kind }: ActivityType) => !['limited', 'member', 'none'].includes(kind)

/** A company's price stands alone; others go with a member's price and that of a limited purchase. */
export const supportsOtherPrices = ({ kind }: ActivityType) => kind !== 'internal'

type Allowed = { isSuccess: true } | { isSuccess: false, error: string }
export const validateSkuNum = ({ limit }: Pick<ActivityType, 'limit'>, productName: string, num: number): Allowed =>
  num <= limit ? { isSuccess: true } : { isSuccess: false, error: `${productName} 限购${limit}个` }
