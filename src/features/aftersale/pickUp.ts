/*
 * Offers the times at which a courier can be booked, and keeps the chosen time and address for
 * whoever reads them next. `pickUpTimes` makes the slots, `keepPickUpTime` stores one, and
 * `readPickUp` gives it back with the address.
 */
import { ASKER, pickedAddress, regionText } from '@/features/checkout'
import { addDays, formatDate } from '@/lib/date'
import { handOff } from '@/store/handOff'

/** The time that was chosen, and its text. */
const chosenStart = handOff('sendStartTime', '')
const chosenText = handOff('checkDate', '')

const chosenAddress = pickedAddress(ASKER.courier)

export const forgetPickUp = () => [chosenStart, chosenText, chosenAddress].forEach(({ take }) => take())

/**
 * Times are compared as text, which works because they are written from the year down with padded
 * numbers, such as '2027-01-31 15:00:00'. A time needs both its start and its text to count.
 */
export function readPickUp() {
  const [sendStartTime, checkDate] = [chosenStart.read(), chosenText.read()]
  const address = chosenAddress.read()
  return {
    // It may have gone by meanwhile.
    time: sendStartTime && sendStartTime > formatDate(Date.now()) && checkDate ? { sendStartTime, checkDate } : undefined,
    address: address && { receiveName: address.name, receiveMobile: address.mobile, receiveAddress: regionText(address) + address.address },
  }
}

export function keepPickUpTime({ start, text }: Slot) {
  chosenStart.give(start)
  chosenText.give(text)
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
      // `setHours` changes its date, so it works on a copy and leaves `date` as it was for the
      // label.
      const start = new Date(date).setHours(hour, 0, 0, 0)
      const hours = `${String(hour).padStart(2, '0')}:00-${hour + 2}:00`
      // A slot exactly an hour ahead still counts: at 14:00 the one from 15:00 stays, a moment
      // later it goes.
      return start < now + NOTICE ? [] : [{ start: formatDate(start), hours, text: `${formatDate(start, 'MM-DD')} ${hours}` }]
    })
    return { day: `${name} ${formatDate(date, 'MM-DD')}`, slots }
  }).filter(({ slots }) => slots.length)
}
