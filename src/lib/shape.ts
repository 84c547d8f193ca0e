import { isRecord, parseByPlace, unpack } from './json'

/**
 * What an answer, a widget's settings or something stored holds. The outside world writes one field now as a number, now
 * as a text, leaves it out or sends null; a shape says what the app gets all the same, and its type comes from the same lines:
 *
 * - a value gives the type, and stands there where nothing came: `num: 0`, `prodName: ''`
 * - `Number`, `String`, `Boolean` may be missing, as may `maybe(…)`, for which an empty text is nothing
 * - `[row]` is always a list, `{ … }` always a record; both may also come as JSON text
 * - `byPlace(…)` is a list whose items are known by their places: empty ones stay
 * - `byName(…)` is a record whose names only the gateway knows
 * - `asIs` isn't looked into: what goes back as it came
 * - any other function reads its field itself, as `Id` and `Link` do
 */
export type Held<Shape> =
  Shape extends NumberConstructor ? number | undefined
    : Shape extends StringConstructor ? string | undefined
      : Shape extends BooleanConstructor ? boolean | undefined
        : Shape extends (value: unknown) => infer Read ? Read
          : Shape extends readonly (infer Row)[] ? NonNullable<Held<Row>>[]
            : Shape extends object ? Fields<Shape>
              : Shape

type Fields<Shape> = Flat<
  { [Name in keyof Shape as undefined extends Held<Shape[Name]> ? never : Name]: Held<Shape[Name]> }
  & { [Name in keyof Shape as undefined extends Held<Shape[Name]> ? Name : never]?: Held<Shape[Name]> }
>
type Flat<Record> = { [Name in keyof Record]: Record[Name] }

const number = (value: unknown) => {
  const read = typeof value === 'object' || String(value).trim() === '' ? NaN : Number(value)
  return Number.isFinite(read) ? read : undefined
}
const text = (value: unknown) => value === undefined || typeof value === 'object' ? undefined : String(value)
const boolean = (value: unknown) => value === '' || text(value) === undefined ? undefined : !['0', 'false'].includes(String(value))

const READERS = new Map<unknown, (value: unknown) => unknown>([
  [Number, number], ['number', number],
  [String, text], ['string', text],
  [Boolean, boolean], ['boolean', boolean],
])

/** What a value says by its shape, or nothing where it says something else. */
export function readAs<Shape>(shape: Shape, value: unknown): Held<Shape> | undefined
export function readAs(shape: unknown, value: unknown): unknown {
  value ??= undefined
  if (typeof shape === 'function') return (READERS.get(shape) ?? shape as (value: unknown) => unknown)(value)
  if (typeof shape !== 'object') return READERS.get(typeof shape)!(value)
  const held = unpack(value)
  if (!Array.isArray(shape)) return isRecord(held) ? fieldsOf(shape as object, held) : undefined
  if (Array.isArray(held)) return held.map(row => readAs(shape[0], row)).filter(row => row !== undefined)
}

function fieldsOf(shape: object, held: Record<string, unknown>) {
  const fields: Record<string, unknown> = {}
  for (const [name, own] of Object.entries(shape)) {
    const value = hold(own, held[name])
    if (value !== undefined) fields[name] = value
  }
  return fields
}

/** The same, with what stands there where nothing came. */
export function hold<Shape>(shape: Shape, value: unknown): Held<Shape>
export function hold(shape: unknown, value: unknown): unknown {
  const held = readAs(shape, value)
  if (held !== undefined || typeof shape === 'function') return held
  if (Array.isArray(shape)) return []
  return typeof shape === 'object' ? fieldsOf(shape!, {}) : shape
}

export const maybe = <Shape>(shape: Shape) => (value: unknown) => (value ?? '') === '' ? undefined : readAs(shape, value)

export const byPlace = <Shape>(shape: Shape) => (value: unknown) => {
  const held = unpack(value, parseByPlace)
  return Array.from(Array.isArray(held) ? held : [], row => hold(shape, row))
}

export const byName = <Shape>(shape: Shape) => (value: unknown) => {
  const held = unpack(value)
  return Object.fromEntries(Object.entries(isRecord(held) ? held : {}).flatMap(([name, own]) => {
    const read = readAs(shape, own)
    return read === undefined ? [] : [[name, read]]
  })) as Record<string, NonNullable<Held<Shape>>>
}

export const asIs = (value: unknown) => value
