import { atRule, type Plugin } from 'postcss'

/** Styles give lengths in `rpx`, 750 to the width of the app's column. */
const rpx: Plugin = {
  postcssPlugin: 'rpx',
  Declaration(declaration) {
    if (declaration.value.includes('rpx'))
      declaration.value = declaration.value.replace(/(-?[\d.]+)rpx\b/g, 'calc($1 * var(--rpx))')
  },
}

const MIX = /color-mix\(in srgb, (\S+?)(?: (\d+)%)?, ((?:[^()]|\([^()]*\))+)\)/g

/** Values that older phones don't know: how a phone tells that it does, and what comes close where it doesn't. */
const NEWER: [condition: string, older: (value: string) => string][] = [
  // Where colours can't be mixed, the one with the larger share stands alone.
  ['(color: color-mix(in srgb, red, red))', value => value.replace(MIX, (_, one: string, share = '100', other: string) => Number(share) < 50 ? other : one)],
  ['(overflow: clip)', value => value.replace(/^clip$/, 'hidden')],
  ['(height: 1dvh)', value => value.replace(/(\d)dvh\b/g, '$1vh')],
]

const newer: Plugin = {
  postcssPlugin: 'newer',
  Declaration(declaration) {
    const rule = declaration.parent!
    if ((rule.parent as { name?: string }).name === 'supports') return
    for (const [params, older] of NEWER) {
      const value = older(declaration.value)
      if (value === declaration.value) continue
      rule.after(atRule({ name: 'supports', params, nodes: [rule.clone({ nodes: [declaration.clone()] })] }))
      declaration.value = value
    }
  },
}

/** Older phones move, turn and size things by `transform` alone. So no element can have two of these properties. */
const transforms: Plugin = {
  postcssPlugin: 'transforms',
  Declaration(declaration) {
    const { prop, value } = declaration
    if (/^(translate|rotate|scale)$/.test(prop))
      Object.assign(declaration, { prop: 'transform', value: `${prop}(${value.split(/\s+(?![^(]*\))/).join(', ')})` })
    else if (prop.startsWith('transition')) declaration.value = value.replace(/\b(translate|rotate|scale)\b/g, 'transform')
  },
}

export const postcss = { plugins: [rpx, newer, transforms] }
