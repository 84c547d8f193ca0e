import type { Shop } from '../sandbox/shop'

type Fields = Record<string, unknown>

/** The answer with other values in it, also within those that are JSON texts; its result code and message stay. */
export const changed = (change: (value: unknown) => unknown): Shop['distort'] => answer => {
  const { REP_BODY: { RSPCOD, RSPMSG, ...fields } } = answer as { REP_BODY: Fields }
  const within = (value: unknown): unknown => {
    if (typeof value === 'string' && /^[{[]./.test(value)) return JSON.stringify(within(JSON.parse(value)))
    if (Array.isArray(value)) return value.map(item => typeof item === 'object' ? within(item) : walk(item))
    return value && typeof value === 'object' ? Object.fromEntries(Object.entries(value).map(([name, value]) => [name, walk(value)])) : value
  }
  const walk = (value: unknown) => within(change(value))
  return { text: JSON.stringify({ REP_BODY: { ...within(fields) as Fields, RSPCOD, RSPMSG } }) }
}

/** A number loses nothing of it: no zero in front, no digits at the end. */
const isNumeric = (value: unknown) => typeof value === 'string' && /^(0|[1-9]\d{0,14})$/.test(value)

/** Numbers come as texts, and texts as numbers. */
export const swapped = changed(value => isNumeric(value) ? Number(value) : typeof value === 'number' ? String(value) : value)
