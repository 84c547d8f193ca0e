/** Hides the middle of a text behind stars, at most `maxStars` of them when that is given. */
export function plusXing(text: string, keepHead: number, keepTail: number, maxStars = 0): string {
  const hidden = Math.max(0, text.length - keepHead - keepTail)
  const stars = maxStars ? Math.min(hidden, maxStars) : hidden
  return text.slice(0, keepHead) + '*'.repeat(stars) + text.slice(Math.max(keepHead, text.length - keepTail))
}

/** A count as people read it: 999, 1K, 12.3K. What the gateway has put into words already stays. */
export function numFormatter(value: number | string, digits = 1): string {
  const number = Number(value)
  if (Number.isNaN(number)) return String(value)
  const [count, unit] = number >= 1000 ? [number / 1000, 'K'] : [number, '']
  return Number(count.toFixed(digits)) + unit
}

/** What the gateway sent with its signs escaped, as it was written. */
export function escape2Html(text: string) {
  const field = document.createElement('textarea')
  return text.replace(/&#?\w+;/g, entity => {
    field.innerHTML = entity
    return field.value.replace('\u00a0', ' ')
  })
}

/** The values of a SKU's text, without their names: `规格:250g 研磨:咖啡豆` reads `250g 咖啡豆`. */
export const skuText = (skuName = '') => skuName.split(/\s+/).map(pair => pair.slice(pair.indexOf(':') + 1)).join(' ')

/** Merchants write "\n" where the name of a category or a tab goes on in a second line. */
export const brokenName = (name: string) => name.replace('\\n', '\n')
