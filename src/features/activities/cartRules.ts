import { failure, success, type Result } from '@/lib/result'
import type { ActivityType } from './activityType'

/** Goods of one activity stand together in the cart, but for those that only have a price of their own. */
export const shouldGroupGoods = ({ kind }: ActivityType) => !['limited', 'member', 'none'].includes(kind)

/** What a company pays for is settled apart from the rest. */
export const canPayTogether = (one: ActivityType, other?: ActivityType) => (one.kind === 'internal') === (other?.kind === 'internal')

/** A company's price stands alone; others go with a member's price and that of a limited purchase. */
export const supportsOtherPrices = ({ kind }: ActivityType) => kind !== 'internal'

/** The price of a limited sale shows also while its goods aren't selected. */
export const shouldShowHint = ({ kind }: ActivityType, isSelected: boolean) => isSelected || kind === 'limited'

export const validateSkuNum = ({ limit }: Pick<ActivityType, 'limit'>, productName: string, num: number): Result =>
  num <= limit ? success(undefined) : failure(`${productName} 限购${limit}个`)
