/** Milliseconds, also as a text, a date, or a text of the gateway: "YYYY-MM-DD hh:mm:ss", with or without the time. */
export type DateInput = number | string | Date

/** Reads texts as the phone's local time. The date is invalid when the text is none. */
export function toDate(value: DateInput): Date {
  if (typeof value !== 'string') return new Date(value)
  if (/^\d{10,}$/.test(value)) return new Date(Number(value))
  const [year, month = 1, day = 1, ...time] = (value.match(/\d+/g) ?? []).map(Number)
  return year === undefined ? new Date(NaN) : new Date(year, month - 1, day, time[0] ?? 0, time[1] ?? 0, time[2] ?? 0)
}

/** Writes a time with the tokens YYYY, MM, DD, hh (of 24), mm and ss; a missing or unreadable time is the empty text. */
export function formatDate(value: DateInput | null | undefined, pattern = 'YYYY-MM-DD hh:mm:ss'): string {
  const date = toDate(value ?? NaN)
  if (Number.isNaN(date.getTime())) return ''
  const fields: Record<string, number> = {
    YYYY: date.getFullYear(),
    MM: date.getMonth() + 1,
    DD: date.getDate(),
    hh: date.getHours(),
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  }
  return pattern.replace(/YYYY|MM|DD|hh|mm|ss/g, token => String(fields[token]).padStart(2, '0'))
}

export function addDays(value: DateInput, days: number): Date {
  const date = toDate(value)
  date.setDate(date.getDate() + days)
  return date
}

const STEPS = [['year', 31536000], ['month', 2592000], ['day', 86400], ['hour', 3600], ['minute', 60]] as const
/** Made when first needed: the phone reads up on the language for it. */
let relative: Intl.RelativeTimeFormat | undefined

/** How long ago a time was: 刚刚, 5分钟前, 昨天. On a phone whose clock is slow, what has just been written lies ahead. */
export function changeTime(value: DateInput, now: DateInput = Date.now()): string {
  const seconds = Math.max(0, (toDate(now).getTime() - toDate(value).getTime()) / 1000)
  const step = STEPS.find(([, length]) => seconds >= length)
  if (!step) return '刚刚'
  relative ??= new Intl.RelativeTimeFormat('zh-CN', { numeric: 'auto' })
  return relative.format(-Math.trunc(seconds / step[1]), step[0])
}
