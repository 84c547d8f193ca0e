/** A text as the web address that it is; nothing for any other text. */
export function webUrl(text = '', base?: string): URL | undefined {
  try {
    const url = new URL(text, base)
    return /^https?:$/.test(url.protocol) ? url : undefined
  } catch {
    return undefined
  }
}
