/** A length for a style: numbers are pixels, texts carry their unit, which may be rpx. */
export function length(value?: string | number): string | undefined {
  if (typeof value === 'number') return `${value}px`
  return value?.replace(/(-?[\d.]+)rpx\b/g, 'calc($1 * var(--rpx))')
}
