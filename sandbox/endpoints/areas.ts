/*
 * Answers with the regions that `regionsBelow` finds for an id.
 */
import { regionsBelow } from '../areas'
import type { Endpoints } from '../call'

export default {
  'POST /api/shop/getAreaList': ({ data }) => ({ list: regionsBelow(data.id) }),
} satisfies Endpoints
