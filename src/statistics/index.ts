import { appEvents } from '@/lib/events'
import { countVisits } from './visit'

export { analytics } from './analytics'
export { creditWidget, getStatisticsDate } from './visit'

/** From here on the tenant hears of visits, page views and failed calls. */
export function startStatistics() {
  countVisits()
  // Where even this script can't be fetched, no report would get through either.
  appEvents.on('callFailed', failure => void import('./errorReport').then(({ reportFailure }) => reportFailure(failure), () => {}))
}
