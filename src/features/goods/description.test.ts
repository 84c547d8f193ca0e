/*
 * Checks that own descriptions stay untouched and that those naming the outside host shrink to
 * their pictures.
 */
import { expect, it } from 'vitest'
import { readableDescription } from './description'

it('keeps only the pictures of descriptions from the outside shop', () => {
  const own = '<p>山里的茶</p><img src="https://cdn.example/1.jpg">'
  expect(readableDescription(own, 'old.example')).toBe(own)
  // The match starts at the slashes and ends at the extension, in either case, so "https:" and
  // "?x=1" fall away.
  expect(readableDescription('<table><td background="//old.example/a/1.JPG"><img src="https://old.example/2.png?x=1">售后', 'old.example'))
    .toBe('<img src="//old.example/a/1.JPG" style="max-width:100%"><img src="//old.example/2.png" style="max-width:100%">')
  // The host is named but no picture matches, so nothing remains.
  expect(readableDescription('只有 old.example 的字', 'old.example')).toBe('')
})
