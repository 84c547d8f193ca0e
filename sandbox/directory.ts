/*
 * Loads the endpoint files once into a list of rows, and returns a `find` that matches a method
 * and path against them. The rows keep the order of files and of keys within them, and the first
 * match wins.
 */
import { readdirSync } from 'node:fs'
import type { Endpoint } from './call'

interface Row { name: string, method: string, pattern: RegExp, endpoint: Endpoint }

const FOLDER = new URL('./endpoints/', import.meta.url)

/** Reads all endpoints, and finds the one that a call means. */
export async function openDirectory(log: (message: string) => void) {
  const rows: Row[] = []
  for (const file of readdirSync(FOLDER)) {
    const { default: endpoints } = await import(`./endpoints/${file.slice(0, -3)}.ts`)
    for (const [name, endpoint] of Object.entries<Endpoint>(endpoints)) {
      if (rows.some(row => row.name === name)) log(`Two endpoints are called ${name}: the one in ${file} is never asked`)
      const [method = '', path = ''] = name.split(' ')
      // `/goods/{id}` becomes `/goods/(?<id>[^/]*)`: the named groups later serve as `params`, and
      // a value can't reach across a slash.
      const pattern = path.replace(/\/$/, '').replace(/\{(\w+)\}/g, '(?<$1>[^/]*)')
      rows.push({ name, method, pattern: new RegExp(`^${pattern}/?$`), endpoint })
    }
  }
  return function find(method: string | undefined, path: string) {
    for (const row of rows) {
      const match = row.method === method && row.pattern.exec(path)
      if (match) return { ...row, params: match.groups ?? {} }
    }
  }
}
