/*
 * Pins the edge cases of the text helpers: short texts, rounding, entities and missing values.
 */
import { expect, test } from 'vitest'
import { escape2Html, numFormatter, plusXing, skuText } from './text'

test.each([
  ['abcdefgh', 2, 2, 0, 'ab****gh'],
  ['abcdefgh', 2, 2, 3, 'ab***gh'],
  ['abc', 2, 2, 0, 'abc'],
])('plusXing of %s keeping %i and %i', (text, head, tail, maxStars, masked) => {
  expect(plusXing(text, head, tail, maxStars)).toBe(masked)
})

// 1050 becomes 1.05, then 1.1K; 999999 rounds up to 1000K, as no larger unit exists. Negative
// numbers stay below the limit of 1000 and get no unit.
test.each([[999, '999'], [1000, '1K'], [1049, '1K'], [1050, '1.1K'], [12345, '12.3K'], [999999, '1000K'], [12.34, '12.3'], [-5000, '-5000']])(
  'numFormatter of %d', (value, text) => expect(numFormatter(value)).toBe(text))

test('escape2Html decodes once', () => {
  expect(escape2Html('&LT;b&gt;&nbsp;&amp;lt;')).toBe('<b> &lt;')
  expect(escape2Html('It&#39;s &ldquo;tea&rdquo;&hellip; & more;')).toBe('It\'s “tea”… & more;')
})

// Without an ASCII colon `indexOf` gives -1, so the slice starts at 0 and keeps everything.
test.each([['颜色:红色   尺码:XL', '红色 XL'], ['a:b:c', 'b:c'], ['颜色：红色', '颜色：红色'], [undefined, '']])(
  'skuText of %s', (skuName, text) => expect(skuText(skuName)).toBe(text))
