function pairs(name: string, value: unknown): string[] {
  if (value === undefined || value === null) return []
  if (typeof value !== 'object') return [`${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`]
  return Object.entries(value).flatMap(([key, member]) => pairs(`${name}[${key}]`, member))
}

/** The form encoding of a record: absent fields are left out, records and lists within it take bracket notation. */
export const encodeForm = (fields: object) =>
  Object.entries(fields).flatMap(([name, value]) => pairs(name, value)).join('&')
