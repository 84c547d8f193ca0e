import data from 'china-area-data/data.json' with { type: 'json' }

const ROOT = '86'
const below = data as Record<string, Record<string, string>>

/** A city's own place in the table, where others have a name. */
const ITSELF = '市辖区'

/** The regions below one, the provinces below 0. A city that is its own province bears its name, and is no district of itself. */
export function regionsBelow(id: string | number) {
  const parent = Number(id) ? String(id) : ROOT
  const province = below[ROOT]![parent]
  return Object.entries(below[parent] ?? {})
    .filter(([, name]) => name !== ITSELF || province)
    .map(([code, name]) => ({ id: Number(code), code, name: name === ITSELF ? province! : name }))
}

/** The name of a province, city or district. */
export function regionName(id: string | number) {
  const code = String(id)
  const parent = code.endsWith('0000') ? 0 : code.endsWith('00') ? `${code.slice(0, 2)}0000` : `${code.slice(0, 4)}00`
  return regionsBelow(parent).find(region => region.code === code)?.name
}
