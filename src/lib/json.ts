/** What a JSON text says, or the fallback where it is none or says nothing. */
export function readJson<T>(text: string | undefined, fallback: T): T {
  try {
    return JSON.parse(text!) ?? fallback
  } catch {
    return fallback
  }
}

/** What the gateway sends as itself in one place and as its JSON text in another. */
export const unpack = <T>(value: T | string): T | undefined => typeof value === 'string' ? readJson<T | undefined>(value, undefined) : value
