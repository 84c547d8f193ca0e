/** Keeps an amount that a shopper types to whole cents: 1.239 becomes 1.24. */
export const wholeCents = (text: string) => /\.\d{3}/.test(text) ? String(Number(Number(text).toFixed(2))) : text
