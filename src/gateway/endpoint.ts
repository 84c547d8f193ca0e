export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

/** A method and a path. Each `{name}` in the path is a place that one of the call's `params` fills. */
export type Endpoint = `${Method} /${string}`

type Place<Text> = Text extends `${string}{${infer Name}}${infer Rest}` ? Name | Place<Rest> : never

export type Params<E extends Endpoint> = [Place<E>] extends [never]
  ? { params?: Record<string, string | number> }
  : { params: Record<Place<E>, string | number> }

function segment(value: string | number | undefined, name: string) {
  if (value === undefined || value === null) throw new Error(`no value for {${name}}`)
  const text = String(value)
  // A browser would walk up the path on these, also when they are encoded.
  if (text === '.' || text === '..') throw new Error(`{${name}} can't be "${text}"`)
  // Lists of ids travel with their commas as they are.
  return encodeURIComponent(text).replaceAll('%2C', ',')
}

/** Splits an endpoint into its method and its path, each place filled with one encoded segment. */
export function resolveEndpoint(endpoint: Endpoint, params: Record<string, string | number> = {}) {
  const [method, path] = endpoint.split(' ') as [Method, string]
  return { method, path: path.replace(/\{(\w+)\}/g, (_, name: string) => segment(params[name], name)) }
}
