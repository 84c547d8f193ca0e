/** Reads JSON. What is null isn't there: default values stand in for it, and lists don't hold it. */
export const parseJson = (text: string) =>
  JSON.parse(text, (_, value) => Array.isArray(value) ? value.filter(() => true) : value ?? undefined)

/** The same for texts whose lists are read by place: what is null leaves its place empty, and nothing moves up. */
export const parseByPlace: typeof parseJson = text => JSON.parse(text, (_, value) => value ?? undefined)

/** What a JSON text says, or the fallback where it is none, says nothing, or is no list where one is expected. */
export function readJson<T>(text: string | undefined, fallback: T, parse = parseJson): T {
  try {
    const said = parse(text!) ?? fallback
    return Array.isArray(fallback) && !Array.isArray(said) ? fallback : said
  } catch {
    return fallback
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> => !!value && typeof value === 'object' && !Array.isArray(value)

/** What the gateway sends as itself in one place and as its JSON text in another. */
export const unpack = <T>(value: T | string, parse = parseJson): T | undefined =>
  typeof value === 'string' ? readJson<T | undefined>(value, undefined, parse) : value
