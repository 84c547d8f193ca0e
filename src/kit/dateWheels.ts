/** What a date picker's wheels stand for, and how many of them each kind of picker has. */
const UNITS = ['年', '月', '日', '时', '分'] as const
const WHEEL_COUNT = { 'year-month': 2, date: 3, datetime: 5 }
export type DateKind = keyof typeof WHEEL_COUNT

const fieldsOf = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()]

const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate()

export const clampDate = (date: Date, min: Date, max: Date) =>
  new Date(Math.min(Math.max(date.getTime() || min.getTime(), min.getTime()), max.getTime()))

/** The numbers that each wheel offers while `date` is chosen; only where it touches a bound does that bound cut. */
export function dateWheels(kind: DateKind, date: Date, min: Date, max: Date) {
  const chosen = fieldsOf(date)
  const [low, high] = [fieldsOf(min), fieldsOf(max)]
  const first = [low[0]!, 1, 1, 0, 0]
  const last = [high[0]!, 12, daysIn(chosen[0]!, chosen[1]!), 23, 59]
  const touches = (bound: number[], level: number) => chosen.slice(0, level).every((field, index) => field === bound[index])

  return UNITS.slice(0, WHEEL_COUNT[kind]).map((unit, level) => {
    const from = (touches(low, level) ? low : first)[level]!
    const to = (touches(high, level) ? high : last)[level]!
    const numbers = Array.from({ length: to - from + 1 }, (_, index) => from + index)
    return { unit, numbers, chosen: numbers.indexOf(chosen[level]!) }
  })
}

/** The date after one wheel has turned to a number. A month too short for the day gives its last day. */
export function turnDate(date: Date, level: number, number: number, min: Date, max: Date) {
  const [year, month, day, hour, minute] = fieldsOf(date).map((field, index) => index === level ? number : field) as [number, number, number, number, number]
  return clampDate(new Date(year, month - 1, Math.min(day, daysIn(year, month)), hour, minute), min, max)
}
