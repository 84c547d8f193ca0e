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
