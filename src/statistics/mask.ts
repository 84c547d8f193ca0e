const SECRET_FIELD = /pwd|password|token|secret|sms|^sign$|^param$|id_?card|card_?no|bank_?card|mobile|phone|base64|active_?code|paramstr|extdata|accountinfo/i

/** Of fields named `code` only the gateway's result codes are harmless; others log in or hold money. */
const isSecretCode = (name: string, value: unknown) => name === 'code' && !/^\d{6}$/.test(String(value))

/** Mobile numbers, identity cards and bank cards, wherever they stand. */
const PERSONAL = /(^|\D)(1[3-9]\d{9}|[1-9]\d{5}(19|20)\d{2}(0[1-9]|1[0-2])\d{5}[\dXx]|[3-6]\d{15,18})(?!\d)/g
const PICTURE = /^data:|^[\w+/=\s-]{1000,}$/
const MASK = '***'

function maskText(text: string): string {
  if (PICTURE.test(text)) return MASK
  if (/^[[{]/.test(text)) {
    try {
      return maskedJson(JSON.parse(text))
    } catch {
      // Not JSON after all.
    }
  }
  return text.replace(PERSONAL, `$1${MASK}`)
}

/** A value as JSON without the shopper's secrets, also where they stand in JSON texts within it. */
export function maskedJson(value: unknown): string {
  return JSON.stringify(value, (name, member) => {
    const isText = typeof member === 'string'
    if (!isText && typeof member !== 'number') return member
    if (SECRET_FIELD.test(name) || isSecretCode(name, member)) return MASK
    const text = maskText(String(member))
    return isText || text === MASK ? text : member
  })
}
