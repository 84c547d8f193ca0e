/*
 * Gives every caller the same fixed seller id and flag.
 */
import type { Endpoints } from '../call'

export default {
  'GET /api/shop/getSellerId': () => ({ sellerId: '17', isHaitao: 0 }),
} satisfies Endpoints
