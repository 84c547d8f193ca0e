import { centToYuan } from '@/lib/money'
import { earningsUnit } from '@/store/oemConfig'

/** The unit that commissions are counted in. */
export const unit = () => earningsUnit('commissionUnit')

/** A figure that isn't known yet is no 0. */
export const yuan = (cents?: number) => cents === undefined ? '-' : centToYuan(cents)
