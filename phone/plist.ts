/** A value as Apple's files hold it. */
export type Plist = string | boolean | Plist[] | { [key: string]: Plist }

/**
 * `&` goes first: the other way round, `<` would become `&lt;` and then `&amp;lt;`.
 */
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

/**
 * Leaves out the `<dict>` around the pairs, so they can also go into one that exists; plist() adds
 * it and comes back here for nested objects.
 */
export const entries = (values: { [key: string]: Plist }) => Object.entries(values).map(([key, value]) => `<key>${key}</key>\n${plist(value)}`).join('\n')

function plist(value: Plist): string {
  if (typeof value === 'string') return `<string>${escaped(value)}</string>`
  if (typeof value === 'boolean') return value ? '<true/>' : '<false/>'
  // Must come before the last return, as an array is an object too.
  if (Array.isArray(value)) return `<array>\n${value.map(plist).join('\n')}\n</array>`
  return `<dict>\n${entries(value)}\n</dict>`
}

/** A whole file around these values. */
export const plistFile = (values: { [key: string]: Plist }) => `<?xml version="1.0" encoding="UTF-8"?>
<!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
<plist version="1.0">
${plist(values)}
</plist>
`
