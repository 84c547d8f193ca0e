import type { BookingItem, BookingTimes, BookingValue } from './api'

/** How the gateway names a value; shoppers read the names of goods. */
export function nameOf({ fieldType }: BookingItem, value: BookingValue | undefined, forShopper = false): string {
  if (!value) return ''
  if (fieldType === 1) return `${value.startTime}~${value.endTime}`
  return fieldType === 2 ? value.valName ?? '' : String((forShopper ? value.prodName : value.prodId) ?? '')
}

const DAY = 86_400_000
const HOLIDAYS = ['1-1', '5-1', '10-1']

/** The days that can be booked, as "YYYY-MM-DD". */
export function bookingDays({ startDate, endDate }: Pick<BookingTimes, 'startDate' | 'endDate'>, workdaysOnly: boolean): string[] {
  const start = Date.parse(startDate)
  const end = Date.parse(endDate) || start
  const days: string[] = []
  for (let time = start; time <= end; time += DAY) {
    const date = new Date(time)
    const isFree = [0, 6].includes(date.getUTCDay()) || HOLIDAYS.includes(`${date.getUTCMonth() + 1}-${date.getUTCDate()}`)
    if (!workdaysOnly || !isFree) days.push(date.toISOString().slice(0, 10))
  }
  return days
}

/** The entry that tells how many places are left for what is chosen. */
export const placesFor = ({ itemList, numList }: BookingTimes, chosen: (BookingValue | undefined)[]) => {
  const path = itemList.map((item, index) => nameOf(item, chosen[index])).join('>')
  return numList?.find(({ pathCn }) => pathCn === path)
}
