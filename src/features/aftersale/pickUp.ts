import { addDays, formatDate } from '@/lib/date'
import { storage } from '@/platform/storage'

interface PickUpAddress { receiveName: string, receiveMobile: string, receiveAddress: string }

/** What the pages of a courier's visit hand to each other: the chosen time, its text, and an address from the list. */
const KEYS = ['sendStartTime', 'checkDate', 'pickUpAddress'] as const

export const forgetPickUp = () => KEYS.forEach(storage.remove)

export function readPickUp() {
  const [sendStartTime, checkDate] = [storage.get('sendStartTime'), storage.get('checkDate')]
  return {
    time: sendStartTime && checkDate ? { sendStartTime, checkDate } : undefined,
    address: storage.get<PickUpAddress>('pickUpAddress'),
  }
}

export function keepPickUpTime({ start, text }: Slot) {
  storage.set('sendStartTime', start)
  storage.set('checkDate', text)
}

/** Couriers come from nine to seven, within two hours. */
const HOURS = [9, 11, 13, 15, 17]
const DAYS = ['今天', '明天', '后天']
const NOTICE = 3_600_000

interface Slot { start: string, hours: string, text: string }

/** The times that can be booked, by day. */
export function pickUpTimes(now: number): { day: string, slots: Slot[] }[] {
  return DAYS.map((name, offset) => {
    const date = addDays(now, offset)
    const slots = HOURS.flatMap(hour => {
      const start = new Date(date).setHours(hour, 0, 0, 0)
      const hours = `${String(hour).padStart(2, '0')}:00-${hour + 2}:00`
      return start < now + NOTICE ? [] : [{ start: formatDate(start), hours, text: `${formatDate(start, 'MM-DD')} ${hours}` }]
    })
    return { day: `${name} ${formatDate(date, 'MM-DD')}`, slots }
  }).filter(({ slots }) => slots.length)
}
