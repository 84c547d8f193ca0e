export type Query = Record<string, string>

/** Splits a page address. Values stay as they were written, in their order. */
export function parseUrl(url: string): { path: string, query: Query } {
  const [path = '', ...rest] = url.split('?')
  const query: Query = {}
  for (const pair of rest.join('?').split('&')) {
    const [key = '', ...value] = pair.split('=')
    if (key) query[key] = value.join('=')
  }
  return { path, query }
}

export function makeQuery(params: Query): string {
  const pairs = Object.entries(params).map(([key, value]) => `${key}=${value ?? ''}`)
  return pairs.length ? `?${pairs.join('&')}` : ''
}

/** The text that a value of a query stands for. One with a lone "%" was never encoded. */
export function decoded(value = ''): string {
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}

/** What the page's address carries. The codes that mini programs print keep their query in one field, `scene`. */
export function entryQuery({ scene, ...query }: Query): Query {
  if (!scene) return query
  try {
    return { ...query, ...Object.fromEntries(new URLSearchParams(decodeURIComponent(scene))) }
  } catch {
    return query
  }
}
