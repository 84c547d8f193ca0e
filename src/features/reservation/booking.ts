import { MEMBERS, request } from '@/gateway'
import { addDays, formatDate, toDate } from '@/lib/date'
import { Id } from '@/lib/id'
import { Link } from '@/lib/link'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'

const config = {
  appointTitle: '',
  headExplain: '',
  footExplain: '',
  /** 2 has names above their fields. */
  formStyle: 1,
  formBackVai: '',
  /** 1 where the shopper chooses among the shops. */
  selSaleroomStatus: 0,
  excludeWeekendsStatus: 0,
  saleroomList: [{ saleroomId: Id, saleroomName: '' }],
  paramList: [{ id: Id, configNameType: Number, userDefinedName: '', configType: 0, configVal: '' }],
}

/** What a merchant asks of those who book, and where. */
export const fetchBookingConfig = async (appointId: string) => (await request('GET /api/appoint/getAppointConfig/{appointId}', {
  ...MEMBERS, params: { appointId }, needs: 'appointConfig', holds: { appointConfig: config },
})).appointConfig

/** A value that can be booked: a time slot, an option or goods. */
const value = { id: Id, startTime: '', endTime: '', valName: '', prodId: '', prodName: '', masterImgUrl: '' }
export interface BookingValue extends Held<typeof value> {}

const item = {
  fieldName: '',
  /** 1 time slots, 2 options, 3 goods. */
  fieldType: 0,
  configValList: [value],
}
interface BookingItem extends Held<typeof item> {}

export const bookingTimes = {
  startDate: '',
  endDate: '',
  itemList: [item],
  /** The places left for a value of each item, their names joined by ">". */
  numList: [{ pathCn: '', joinNum: Number }],
}
interface BookingTimes extends Held<typeof bookingTimes> {}

export const fetchBookingTimes = async (appointId: string, saleroomId: Id = 0) => (await request('GET /api/appoint/getSellerConfig/{appointId}/{saleroomId}', {
  ...MEMBERS, params: { appointId, saleroomId }, needs: 'sellerConfig', holds: { sellerConfig: bookingTimes },
})).sellerConfig

/** How the gateway names a value; shoppers read the names of goods. */
export function nameOf({ fieldType }: BookingItem, value: BookingValue | undefined, forShopper = false): string {
  if (!value) return ''
  if (fieldType === 1) return `${value.startTime}~${value.endTime}`
  return fieldType === 2 ? value.valName : forShopper ? value.prodName : value.prodId
}

const DAY = 'YYYY-MM-DD'
const HOLIDAYS = ['01-01', '05-01', '10-01']
/** So far ahead people book; some merchants never end. */
const MOST_DAYS = 90

/** The days that can still be booked, as "YYYY-MM-DD". */
export function bookingDays({ startDate, endDate }: Pick<BookingTimes, 'startDate' | 'endDate'>, workdaysOnly: boolean): string[] {
  const [first, last] = [startDate, endDate || startDate].map(date => formatDate(date, DAY))
  const today = formatDate(Date.now(), DAY)
  const start = first! > today ? first! : today
  return Array.from({ length: MOST_DAYS }, (_, count) => formatDate(addDays(start, count), DAY)).filter(day => {
    const isFree = [0, 6].includes(toDate(day).getDay()) || HOLIDAYS.includes(day.slice(5))
    return first && day <= last! && !(workdaysOnly && isFree)
  })
}

/** A time of today that has gone by. */
export const isOver = (day: string, { startTime, endTime }: BookingValue) =>
  startTime < endTime && `${day} ${endTime}` < formatDate(Date.now(), `${DAY} hh:mm`)

/** The entry that tells how many places are left for what is chosen. */
export const placesFor = ({ itemList, numList }: BookingTimes, chosen: (BookingValue | undefined)[]) => {
  const path = itemList.map((item, index) => nameOf(item, chosen[index])).join('>')
  return numList.find(({ pathCn }) => pathCn === path)
}

/** A day and a value of each item, as a booking names them. */
export interface Choice { pathCn?: string, appointDate: string, startTime: string, endTime: string, itemDescription: string }

/** What can be booked of what is chosen; nothing while a choice is missing, over or has no places. In shops only counted places can be had. */
export function choiceOf(times: BookingTimes, chosen: (BookingValue | undefined)[], day: string | undefined, inShop: boolean): Choice | undefined {
  const { itemList, numList } = times
  const places = placesFor(times, chosen)
  const isFull = places ? places.joinNum === 0 : inShop && numList.length > 0
  if (!day || !itemList.length || isFull) return undefined
  if (itemList.some((_, row) => !chosen[row] || isOver(day, chosen[row]))) return undefined
  const { startTime = '', endTime = '' } = chosen.find(value => value?.startTime && value.endTime) ?? {}
  const itemDescription = itemList.map((item, row) => `${item.fieldName}:${nameOf(item, chosen[row], true)}`).join('>')
  return { pathCn: places?.pathCn, appointDate: day, startTime, endTime, itemDescription }
}

interface Booking extends Choice {
  appointConfigId: string
  paramValList: object[]
  saleroomId?: Id | ''
}

export const book = deed(({ appointConfigId }: Booking) => `booking ${appointConfigId}`, (data: Booking) =>
  request('POST /api/appoint/saveAppointOrder', { ...MEMBERS, data, holds: { skipUrl: Link } }), {
  done: '预约成功，可在预约记录里查看',
  again: ['刚才可能已预约成功。\n请先到“查看预约记录”看看，以免重复预约。', '仍要预约'],
})
