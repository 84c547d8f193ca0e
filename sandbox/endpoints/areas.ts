import { regionsBelow } from '../areas'
import type { Endpoints } from '../protocol'

export default {
  'POST /api/shop/getAreaList': ({ data }) => ({ list: regionsBelow(data.id) }),
} satisfies Endpoints
