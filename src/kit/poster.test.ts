/*
 * Checks line breaking at five characters, where an emoji counts as one and the dots take up a
 * place.
 */
import { expect, test } from 'vitest'
import { breakText } from './poster'

test.each([
  ['山里的茶', 1, ['山里的茶']],
  ['山里来的好茶叶', 1, ['山里来的…']],
  ['山里来的好茶叶', 2, ['山里来的好', '茶叶']],
  ['山里来的好茶叶送给远方的你', 2, ['山里来的好', '茶叶送给…']],
  ['🍵🍵🍵🍵🍵🍵', 1, ['🍵🍵🍵🍵…']],
  ['', 2, []],
])('%s in %i lines', (text, lines, result) => {
  expect(breakText(text, line => [...line].length <= 5, lines)).toEqual(result)
})
