import type { Id } from '@/lib/id'

export interface ActivityRecord {
  id: Id
  name: string
  actType: number
  [term: string]: unknown
}

/** An activity's terms come in a record of their own; for these types they are lifted onto the activity. */
export function liftTerms(activity: ActivityRecord, types: number[]): ActivityRecord {
  if (!types.includes(activity.actType)) return activity
  const { [`act${activity.actType}Vo`]: terms, ...rest } = activity
  const lifted = { ...rest, ...terms as object } as ActivityRecord
  // Codes are compared as texts.
  for (const code of ['disType', 'timeType']) if (code in lifted) lifted[code] = String(lifted[code])
  return lifted
}
