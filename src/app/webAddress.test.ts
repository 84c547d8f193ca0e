/*
 * Checks what `webAddress` takes out of a page address, encoded or plain, and that anything but a
 * readable web address gives undefined.
 */
import { expect, it } from 'vitest'
import { webAddress } from './webAddress'

const PAGE = '/pages/webview/webview?src='
/**
 * A plain address must keep `&name=`, while an encoded one ends at the first bare `&`.
 */
const address = 'https://shop.example/a?from=1&name=%E8%8C%B6#/b?c=2'

it.each([
  ['an encoded address', encodeURIComponent(address), address],
  ['and nothing after it', `${encodeURIComponent(address)}&shareUserId=3`, address],
  ['a plain one with all its fields', address, address],
  ['no script', 'javascript:alert(1)', undefined],
  ['no encoded script', encodeURIComponent('javascript:alert("https://a.b")'), undefined],
  ['no text of a page', 'data:text/html,hi', undefined],
  ['nothing unreadable', '%E8%8', undefined],
  ['nothing at all', '', undefined],
])('takes %s', (_, src, found) => {
  expect(webAddress(PAGE + src)).toBe(found)
})
