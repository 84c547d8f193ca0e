import type { Endpoints } from '../protocol'

export default {
  'GET /api/shop/orderStatusNum': () => ({ initNum: 0, waitPostNum: 0, waitGetNum: 0, waitCommentNum: 0, serviceNum: 0 }),
} satisfies Endpoints
