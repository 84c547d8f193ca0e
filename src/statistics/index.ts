import { appEvents } from '@/lib/events'
import { analytics } from './analytics'
import { countVisits } from './visit'

export { analytics } from './analytics'
export { creditWidget, visitFields } from './visit'

/** From here on the tenant hears of visits, page views and failed calls. */
export function startStatistics() {
  countVisits()
  appEvents.on('tabTapped', text => analytics.emit('QHFClickTab', { element_type: 'tab', element_name: text }))
  // Where even this script can't be fetched, no report would get through either.
  appEvents.on('callFailed', failure => void import('./errorReport').then(({ reportFailure }) => reportFailure(failure), () => {}))
}
