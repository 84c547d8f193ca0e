import { action, type Id } from './action'

/** Activity types whose terms stand in a record of their own. */
const TERMS: Record<number, string> = { 11: 'act11Vo', 12: 'act12Vo', 18: 'act18Vo' }

export interface ActivityRecord {
  name: string
  actType: number
  [term: string]: unknown
}

export const getActivityDetailAction = action<{ id: Id }, ActivityRecord>('GET /api/shop/getMarketDetail/{id}', {
  entry: 'activityDetail', key: ['id'], guest: true,
  read(activity) {
    const { [TERMS[activity.actType] ?? '']: terms, ...rest } = activity
    return { ...rest, ...terms }
  },
})
