import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

const read = (file: string) => readFileSync(`src/${file}`, 'utf8')
const routes = read('routes.ts')

test('what is loaded by its file exists', () => {
  const files = [...(routes + read('widgets.ts')).matchAll(/(?:page|byFile)\('(.+?)'\)/g)].map(match => match[1])
  expect(files.length).toBeGreaterThan(100)
  expect(files.filter(file => !existsSync(`src/${file}.vue`))).toEqual([])
})

test('every page that the app leads to has a route', () => {
  // What ends in a sign is the beginning of several.
  const pages = (text: string) => [...text.matchAll(/['"`(](\/pages\/[\w/-]*\w)(?![\w/-])/g)].map(match => match[1]!)
  const known = new Set(pages(routes))
  const files = (readdirSync('src', { recursive: true }) as string[]).filter(file => /\.(ts|vue)$/.test(file) && !file.endsWith('.test.ts'))
  const named = files.flatMap(file => pages(read(file)).map(page => `${file}: ${page}`))
  expect(named.length).toBeGreaterThan(200)
  expect(named.filter(place => !known.has(place.split(': ')[1]!))).toEqual([])
})
