/** What a JSON text says, or the fallback where it is none. */
export function readJson<T>(text: string | undefined, fallback: T): T {
  try {
    return JSON.parse(text!) ?? fallback
  } catch {
    return fallback
  }
}
