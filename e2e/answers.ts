import type { Shop } from '../sandbox/shop'

type Fields = Record<string, unknown>

/** The answer with other values in it, also within those that are JSON texts; its result code and message stay. */
export const changed = (change: (value: unknown, name?: string) => unknown): Shop['distort'] => answer => {
  const { REP_BODY: { RSPCOD, RSPMSG, ...fields } } = answer as { REP_BODY: Fields }
  const within = (value: unknown): unknown => {
    if (typeof value === 'string' && /^[{[]./.test(value)) return JSON.stringify(within(JSON.parse(value)))
    if (Array.isArray(value)) return value.map(item => typeof item === 'object' ? within(item) : walk(item))
    return value && typeof value === 'object' ? Object.fromEntries(Object.entries(value).map(([name, value]) => [name, walk(value, name)])) : value
  }
  const walk = (value: unknown, name?: string) => within(change(value, name))
  return { text: JSON.stringify({ REP_BODY: { ...within(fields) as Fields, RSPCOD, RSPMSG } }) }
}

/** A number loses nothing of it: no zero in front, no digits at the end. */
const isNumeric = (value: unknown) => typeof value === 'string' && /^(0|[1-9]\d{0,14})$/.test(value)

/** Numbers come as texts, and texts as numbers. */
export const swapped = changed(value => isNumeric(value) ? Number(value) : typeof value === 'number' ? String(value) : value)

const long = (id: unknown) => `90071992547${String(id).padStart(8, '0')}`

/** Ids come with more digits than a number holds: 12 is "9007199254700000012". */
export const lengthened = changed((value, name = '') => {
  if (name === 'specPath') return String(value).split('>').map(long).join('>')
  return /(^i|I)d$/.test(name) && typeof value === 'number' && value > 0 ? long(value) : value
})

/** What the app sends, with the ids that the shop itself knows. */
export const shortened = (text: string) => text.replace(/("|%22)?90071992547(\d{8})\1/g, (_, _quote, id) => String(Number(id)))
