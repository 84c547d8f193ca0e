import { centToYuan } from '@/lib/money'
import { earningsUnit, useOemConfig } from '@/store/oemConfig'
import { has } from '@/tenant/template'

export const DEFAULT_TITLE = has('promoterTitle') ? '品牌推广师' : '分销员'

/** What the tenant calls its agents. */
export const agentTitle = () => useOemConfig().storeOemConfig.distributionName || DEFAULT_TITLE

/** The unit that commissions are counted in. */
export const unit = () => earningsUnit('commissionUnit')

/** A figure that isn't known yet is no 0. */
export const yuan = (cents?: number) => cents === undefined ? '-' : centToYuan(cents)
