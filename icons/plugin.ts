import { createRequire } from 'node:module'
import type { Plugin } from 'vite'
import { APP, GENERAL } from './table.ts'

const require = createRequire(import.meta.url)

function drawingOf(source: string): string {
  const [set, name] = source.includes(':') ? source.split(':') : ['tabler', source]
  const { body } = require(`@iconify-json/${set}/icons.json`).icons[name!]
  return body
    // The icon element says once how lines are drawn.
    .replace(/ (fill="none"|stroke="currentColor"|stroke-linecap="round"|stroke-linejoin="round"|stroke-width="2")/g, '')
    .replace(/^<g>(.*)<\/g>$/, '$1')
    .replaceAll('fill="currentColor"', 'fill="currentColor" stroke="none"')
}

const sources = new Map([
  ...Object.entries(GENERAL),
  ...Object.entries(APP).map(([name, source]) => [`kx-${name}`, source] as const),
])

/** The icons that a module names: texts given to a `name` or an `icon`, and every text that starts with `kx-`. */
function namesIn(code: string) {
  const places = [...code.matchAll(/(?:name|icon)["']?\s*:([^,}\n]*)/gi)].map(match => match[1]).join()
  const texts = [...places.matchAll(/["']([\w-]+)["']/g), ...code.matchAll(/["'](kx-[\w-]+)["']/g)]
  return [...new Set(texts.map(match => match[1]!))].filter(name => sources.has(name))
}

/**
 * Brings the icons' drawings into the app. A module carries those it names, so they are there at once;
 * `virtual:icons` has all of them, for names that only turn up while the app runs.
 */
export function icons(): Plugin {
  return {
    name: 'icons',
    resolveId: id => id === 'virtual:icons' ? '\0virtual:icons' : undefined,
    load(id) {
      if (id !== '\0virtual:icons') return
      return `export default ${JSON.stringify([...sources].map(([name, source]) => [name, drawingOf(source)]))}`
    },
    transform(code, id) {
      if (!/\/src\/(kit|builder|features|app)\/.*\.(vue|ts)$/.test(id) || id.endsWith('/kit/drawings.ts')) return
      const named = namesIn(code).map(name => [name, drawingOf(sources.get(name)!)])
      if (!named.length) return
      return { code: `${code}\nimport { addDrawings as $addDrawings } from '@/kit/drawings'\n$addDrawings(${JSON.stringify(named)})\n`, map: null }
    },
  }
}
