import type { Id } from '@/lib/id'
import { has } from '@/tenant/template'
import type { Address } from './addresses'
import type { Shipment, Slot } from './api'

export const DELIVERY_NAMES: Record<number, string> = { 3: '物流配送', 2: '同城配送', 1: '上门自提' }

/** Why the city's couriers can't bring an order to an address, if they can't. */
export function rangeProblem(orders: Shipment[], address?: Address): string | undefined {
  const city = `${(has('cityCodes') ? address?.areaCode2 : address?.areaName2) ?? ''}`
  const failed = orders.findIndex(({ intraCityName }) => intraCityName !== city)
  if (failed < 0) return
  const range = orders.slice(0, failed + 1).map(order => order.intraCityCode.name ?? order.intraProvinceCode.name).findLast(Boolean)
  return range ? `同城配送范围仅支持${range}` : '没有可用的配送方式，请联系客服解决'
}

export interface SlotChoice {
  id: Id
  /** As the gateway takes it. */
  text: string
  /** As people read it. */
  label: string
  /** Nobody else can come then. */
  isFull: boolean
}

export const slotChoices = (slots: Slot[]): SlotChoice[] => slots.map(({ id, day, startTime, endTime, manNum, num }) => ({
  id,
  isFull: num >= manNum,
  text: `${day}-${startTime}~${endTime}`,
  label: `${Number(day.slice(4, 6))}月${Number(day.slice(6, 8))}日 ${startTime}~${endTime}`,
}))
