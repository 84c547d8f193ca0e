/*
 * Checks that `background` makes a picture of a whole address, while colours and an address
 * followed by more text stay as they came.
 */
import { expect, it } from 'vitest'
import { background } from './background'

it.each([
  ['', undefined],
  ['#FFFFFF', '#FFFFFF'],
  ['rgb(0, 0, 0)', 'rgb(0, 0, 0)'],
  ['https://img.shop.example/a.png', 'url("https://img.shop.example/a.png") repeat center/100% auto'],
  ['https://x.example/a.png") red', 'https://x.example/a.png") red'],
])('%s', (value, style) => expect(background(value)?.background).toBe(style))
