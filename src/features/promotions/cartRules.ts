import { failure, success, type Result } from '@/lib/result'
import type { ActivityType } from './activityType'

/** Goods of one activity stand together in the cart, but for those that only have a price of their own. */
export const shouldGroupGoods = ({ kind }: ActivityType) => !['limited', 'member', 'none'].includes(kind)

/** A company's price stands alone; others go with a member's price and that of a limited purchase. */
export const supportsOtherPrices = ({ kind }: ActivityType) => kind !== 'internal'

export const validateSkuNum = ({ limit }: Pick<ActivityType, 'limit'>, productName: string, num: number): Result =>
  num <= limit ? success(undefined) : failure(`${productName} 限购${limit}个`)
