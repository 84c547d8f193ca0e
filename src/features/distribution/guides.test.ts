/*
 * Checks which member a scanned text names.
 */
import { expect, test } from 'vitest'
import { memberInCode } from './guides'

// Text behind a second question mark is dropped, the first `UID` wins, and its capitals matter.
test.each([
  ['https://shop.example/appdown/?chl=App&UID=1234&oemId=5', '1234'],
  ['https://shop.example/?UID=42', '42'],
  ['https://shop.example/?UID=42?y=1', '42'],
  ['https://shop.example/?UID=1&UID=2', '1'],
  ['https://shop.example/?uid=42', undefined],
  ['UID=42', undefined],
  ['', undefined],
])('%s names the member %s', (text, id) => expect(memberInCode(text)).toBe(id))
