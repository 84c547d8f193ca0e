// @vitest-environment node
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { openDirectory } from './directory'

/**
 * The path is relative, so the tests have to run from the folder that holds `src`. Comment lines
 * are cut out, or calls merely mentioned there would count.
 */
const source = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter(file => /\.(ts|vue)$/.test(file) && !file.endsWith('.test.ts'))
  .map(file => readFileSync(join('src', file), 'utf8').replace(/^ *(\/\/|\/?\*).*/gm, ''))
  .join('\n')

/** All paths that a template makes: it chooses one of two texts, or has a place for any. */
function pathsOf(template: string): string[] {
  // Handles the first place only; the recursion below fills the others, until just `{name}` parts
  // are left to become 1.
  const [place, value = ''] = /\$\{(.*?)\}/.exec(template) ?? []
  if (!place) return [template.replace(/\{\w+\}/g, '1')]
  // When the place holds a plain name, its `const` is looked up in the joined sources, and the
  // first one found counts.
  const rule = new RegExp(`const ${value.replace(/\W.*/, '')} = (.*)`).exec(source)?.[1] ?? value
  const choices = /\? '(.*?)' : '(.*?)'/.exec(value.includes('?') ? value : rule)?.slice(1) ?? ['1']
  return choices.flatMap(choice => pathsOf(template.replace(place, choice)))
}

const faults: string[] = []
const find = await openDirectory(fault => faults.push(fault))

test('the demo shop answers every call that the app knows', () => {
  const calls = [...source.matchAll(/'((?:GET|POST|PUT|DELETE) \/[^']+)'|`((?:GET|POST|PUT|DELETE) [/$][^`]+)`/g)]
    .flatMap(([, text, template]) => pathsOf(text ?? template!))
  // Without this, a pattern that finds no calls would let the last check pass on an empty list.
  expect(calls.length).toBeGreaterThan(300)
  expect(faults).toEqual([])
  expect(calls.filter(call => !find(...call.split(' ') as [string, string]))).toEqual([])
})
