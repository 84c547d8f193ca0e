import areas from 'china-area-data/data.json' with { type: 'json' }
import type { Endpoints } from '../protocol'

const ROOT = '86'
const below = areas as Record<string, Record<string, string>>

export default {
  /** The regions below one, the provinces below 0. A city that is its own province bears its name. */
  'POST /api/shop/getAreaList': ({ data }) => {
    const parent = Number(data.id) ? String(data.id) : ROOT
    const list = Object.entries(below[parent] ?? {}).map(([code, name]) =>
      ({ id: Number(code), code, name: name === '市辖区' ? below[ROOT]![parent] : name }))
    return { list }
  },
} satisfies Endpoints
