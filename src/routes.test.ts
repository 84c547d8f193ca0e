/*
 * Checks the sources as text: components named in `page('…')` or `byFile('…')` must be among the
 * globbed files, and quoted `/pages/…` paths must also stand in `routes.ts`. The minimum counts
 * keep a pattern that matches nothing from passing.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { files } from './screens'

const read = (file: string) => readFileSync(`src/${file}`, 'utf8')
const routes = read('routes.ts')

test('what is loaded by its file can be', () => {
  const named = [...(routes + read('widgets.ts')).matchAll(/(?:page|byFile)\('(.+?)'\)/g)].map(([, file]) => `./${file}.vue`)
  expect(named.length).toBeGreaterThan(100)
  expect(named.filter(file => !(file in files))).toEqual([])
})

test('every page that the app leads to has a route', () => {
  // What ends in a sign is the beginning of several.
  const pages = (text: string) => [...text.matchAll(/['"`(](\/pages\/[\w/-]*\w)(?![\w/-])/g)].map(match => match[1]!)
  const known = new Set(pages(routes))
  const files = (readdirSync('src', { recursive: true }) as string[]).filter(file => /\.(ts|vue)$/.test(file) && !file.endsWith('.test.ts'))
  const named = files.flatMap(file => pages(read(file)).map(page => `${file}: ${page}`))
  expect(named.length).toBeGreaterThan(200)
  // Entries read `file: /pages/x`; only the path is looked up, while a failure shows the file too.
  expect(named.filter(place => !known.has(place.split(': ')[1]!))).toEqual([])
})
