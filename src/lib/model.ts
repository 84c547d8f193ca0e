/**
 * A record with the fields of `defaults`, filled from a server's record: texts become whole numbers and numbers
 * become texts where the default is one. What the server left out or wrote unreadably keeps its default.
 */
export function fromServer<Model extends object>(defaults: Model, source: { [Key in keyof Model]?: unknown }): Model {
  const read = (own: unknown, value: unknown) => {
    if (typeof own === 'number' && typeof value === 'string') {
      const number = parseInt(value)
      return Number.isNaN(number) ? own : number
    }
    if (typeof own === 'string' && typeof value === 'number') return String(value)
    return value ?? own
  }
  return Object.fromEntries(Object.entries(defaults).map(([key, own]) => [key, read(own, source[key as keyof Model])])) as Model
}
