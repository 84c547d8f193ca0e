import { ACTIVITY_TYPE } from '@/features/promotions'
import { has } from '@/tenant/template'

/** What the merchant wants at the right of a price banner. */
export const COUNTDOWN = 1
export const SAVING = 2

const LIVE: number[] = [ACTIVITY_TYPE.LIVE, ACTIVITY_TYPE.LIVE_PRICE]

/** What stands there: what is saved, how long it lasts, or nothing. */
export function bannerSide(actType: number, wanted: number | undefined, isRunning: boolean): 'saving' | 'clock' | undefined {
  if (LIVE.includes(actType)) return wanted === SAVING ? 'saving' : undefined
  if (actType !== ACTIVITY_TYPE.TIME_LIMITED) return wanted === COUNTDOWN ? 'clock' : undefined
  if (wanted === SAVING && (isRunning || has('savingAhead'))) return 'saving'
  const countsDown = wanted === COUNTDOWN && (isRunning || !has('runningClock'))
  return countsDown || has('clockWithoutSaving') ? 'clock' : undefined
}
