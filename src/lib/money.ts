/** Cents as the gateway sends them: a whole number or its text. */
type Cents = number | string | null | undefined

/** Cents as yuan, with as few decimals as the amount needs, or with `fixed` always as many as `digits` says. */
export function centToYuan(cents: Cents, { digits = 2, fixed = false } = {}): string {
  if (!cents) return fixed ? '0.00' : '0'
  const amount = Number(cents)
  if (fixed) return (amount / 100).toFixed(digits)
  if (amount % 100 === 0) return String(amount / 100)
  return (amount / 100).toFixed(amount % 10 === 0 ? 1 : digits)
}

/** What is added or taken off, with the minus before the currency: -￥5. */
export const signedYuan = (cents: number, currency = '￥') => `${cents < 0 ? '-' : ''}${currency}${centToYuan(Math.abs(cents))}`

/** Yuan, as a shopper types them, in whole cents. */
export const yuanToCent = (yuan: number | string): string => (Number(yuan) * 100).toFixed(0)
