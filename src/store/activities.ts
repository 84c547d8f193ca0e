import { action, type Id } from './action'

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
  return { ...rest, ...terms as object } as ActivityRecord
}

export const getActivityDetailAction = action<{ id: Id }, ActivityRecord>('GET /api/shop/getMarketDetail/{id}', {
  entry: 'activityDetail', key: ['id'], guest: true, read: activity => liftTerms(activity, [11, 12, 18]),
})

/** Moves goods of the cart to another activity. */
export const cartChangeActivityAction = action<{ sku: { skuId: Id, productId: Id }, actId: Id }>('POST /api/shop/addCartCheck', {
  entry: 'changeActivity', fill: ({ sku: { skuId, productId }, actId }) => ({ data: { skuId, productId, num: 0, actId } }),
})

/** The activities of a type that the shopper's group may join. */
export const getActivitiesIdsAction = action<{ actType: number }>('GET /api/shop/getUserGroupActs/{actType}', { entry: 'activityIds' })
