import { DELIVERY_TYPE } from '@/store/delivery'
import type { Parcel } from './records'

/** Where a parcel is, by the express service's code. */
const STATES: Record<string, { text: string, icon: string }> = {
  0: { text: '揽件中', icon: 'kx-yilanjian' },
  1: { text: '在途中', icon: 'kx-yunshuzhong' },
  2: { text: '派件中', icon: 'kx-paisongzhong' },
  3: { text: '已签收', icon: 'kx-yiqianshou' },
}
export const parcelState = ({ expressResult }: Parcel) => STATES[expressResult.deliverystatus]

export const hasTrace = ({ expressType }: Parcel) => expressType === DELIVERY_TYPE.express

const PLAIN_NEWS: Record<string, string> = { 0: '等待揽件中', 1: '在途中', 2: '在途中', 3: '已签收', 4: '派送失败', 5: '疑难件', 6: '退件签收' }

/** An order's parcels in a line, for the order's own page. */
export function parcelNews(parcels: Parcel[]): { text: string, time?: string } | undefined {
  const [parcel] = parcels
  if (!parcel) return
  if (parcels.length > 1) return { text: `该订单已拆成${parcels.length}个包裹发出，点击可查看物流详情` }
  if (parcel.expressType === DELIVERY_TYPE.virtual) return { text: '无需物流' }
  const { deliverystatus, list, updateTime } = parcel.expressResult
  const isMoving = ['1', '2', '3'].includes(deliverystatus)
  if (isMoving && list[0]) return { text: list[0].status, time: updateTime }
  const text = PLAIN_NEWS[deliverystatus]
  return text ? { text } : undefined
}

/** Where an order's parcels are shown: each of several has a tab. */
export function parcelsPath(orderId: string, parcels: Parcel[]): string | undefined {
  const page = '/pages/store-order/order-express-'
  if (parcels.length > 1) return `${page}list?id=${orderId}`
  return parcels[0] && `${page}detail?id=${orderId}&index=${parcels[0].expressIndex}`
}
