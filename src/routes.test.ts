import { existsSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

test('every route names a screen that exists', () => {
  const files = [...readFileSync('src/routes.ts', 'utf8').matchAll(/page\('(.+?)'\)/g)].map(match => match[1])
  expect(files.length).toBeGreaterThan(100)
  expect(files.filter(file => !existsSync(`src/${file}.vue`))).toEqual([])
})
