import { request } from '@/gateway'
import { byName, type Held } from '@/lib/shape'

/** Counts, and amounts in cents. What isn't known is no 0. */
const centre = {
  earnTodaySum: Number,
  earnAllSum: Number,
  earningAllSum: Number,
  firstOrderToday: Number,
  firstOrderAll: Number,
  clientToday: Number,
  clientAll: Number,
  availableBalance: Number,
  goodsNum: Number,
}
export interface CentreFigures extends Held<typeof centre> {}

export const fetchCentreFigures = async () => (await request('GET /api/distributionStatistics/getStatistics/1', { holds: { data: centre } })).data

/** The same figures of today or of all days; the gateway names them by their period. */
export async function fetchSales(ofAllDays: boolean) {
  const [kind, period] = ofAllDays ? ['3', 'All'] : ['2', 'Today']
  const { data } = await request('GET /api/distributionStatistics/getStatistics/{kind}', { params: { kind: kind! }, holds: { data: byName(0) } })
  const sum = (name: string) => data[`${name}${period}Sum`] ?? 0
  const count = (name: string) => data[name + period] ?? 0
  return {
    earned: { all: sum('earn'), waiting: sum('earning') },
    promoted: { all: sum('firstEarn'), waiting: count('firstEarning') },
    invited: { all: sum('secondEarn'), waiting: count('secondEarning') },
    customers: count('client'),
    agents: count('invite'),
  }
}
