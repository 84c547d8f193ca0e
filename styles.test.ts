import postcss, { type AcceptedPlugin } from 'postcss'
import { expect, test } from 'vitest'
import { postcss as settings } from './styles'

const lower = async (style: string) => (await postcss(settings.plugins as AcceptedPlugin[]).process(`a { ${style} }`, { from: undefined })).css.replace(/\s+/g, ' ')
const ifKnown = (condition: string, style: string) => `@supports ${condition} {a { ${style} } }`

// Shares of 9 and 72 lie on either side of 50, so first the other colour stands, then the named
// one. Without a share the first colour counts as 100.
test.each([
  ['width: 20rpx', 'width: calc(20 * var(--rpx))', ''],
  ['translate: 0 calc(50% - 2px)', 'transform: translate(0, calc(50% - 2px))', ''],
  ['transition: opacity 1s, scale 1s', 'transition: opacity 1s, transform 1s', ''],
  ['overflow: clip', 'overflow: hidden', ifKnown('(overflow: clip)', 'overflow: clip')],
  ['height: 100dvh', 'height: 100vh', ifKnown('(height: 1dvh)', 'height: 100dvh')],
  ...[
    ['var(--theme) 9%, #fff', '#fff'],
    ['var(--theme) 72%, rgb(0 0 0)', 'var(--theme)'],
    ['var(--surface), #000 2%', 'var(--surface)'],
  ].map(([mix, plain]) => [`color: color-mix(in srgb, ${mix})`, `color: ${plain}`, ifKnown('(color: color-mix(in srgb, red, red))', `color: color-mix(in srgb, ${mix})`)]),
])('%s is for older phones %s', async (style, older, newer) => {
  expect(await lower(style!)).toBe(`a { ${older} }${newer}`)
})
