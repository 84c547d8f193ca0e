import type { Call } from '@/gateway'
import { identity } from '@/gateway/identity'
import type { Id } from '@/lib/id'
import { entryQuery, type Query } from '@/navigation/query'
import { has } from '@/tenant/template'

export const GOODS_PAGE = '/pages/goods/goods-detail'

/** How the shopper came to the goods. Codes that are printed small use one letter for a name. */
export interface Entry {
  prodId: string
  shareUserId: string
  channel: string
  roomId: string
  actId: string
  selectAct: string
  requestId: string
  /** The shopper came to spend points. */
  byPoints: boolean
}

export function readEntry(address: Query): Entry {
  const query = entryQuery(address)
  const first = (...names: string[]) => names.map(name => query[name]).find(Boolean) ?? ''
  return {
    prodId: first('id', 'G'),
    shareUserId: first('shareUserId', 'suid', 'U'),
    channel: first('chl', 'C'),
    roomId: has('livePrices') ? first('room_id', 'R') : '',
    actId: first('actId', 'A'),
    selectAct: first('selectAct') || '1',
    requestId: first('requestId'),
    byPoints: query.isFromnItegral === 'true',
  }
}

/** What the gateway wants to know of the way to the goods; it also chooses the activity by it. */
export interface GoodsQuestion {
  prodId: Id
  shareUserId?: string
  actId?: Id
  roomId?: Id
  requestId?: string
  selectAct?: Id
}

/** What the goods' own page asks. Whoever came by themselves counts as the one who led there. */
export const questionOf = (entry: Entry): GoodsQuestion => ({ ...entry, shareUserId: entry.shareUserId || (identity().merchantId ?? '') })

const APP = 1

export const goodsCall = ({ prodId, shareUserId = '', actId, roomId = '', requestId = '', selectAct = '' }: GoodsQuestion) => ({
  endpoint: 'GET /api/shop/getNewPithyProductInfo/{prodId}',
  params: { prodId },
  query: {
    shareMerchantId: shareUserId, clientType: APP,
    actId: Number(actId) <= 0 ? '' : actId,
    ...has('livePrices') && { roomId },
    ...has('gatewayActivity') && { scene: '', requestId, selectAct },
  },
}) satisfies Call
