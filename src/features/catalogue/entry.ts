import type { Call } from '@/gateway'
import { identity } from '@/gateway/identity'
import { Id } from '@/lib/id'
import { entryQuery, type Query } from '@/navigation/query'
import { has } from '@/tenant/template'

export const GOODS_PAGE = '/pages/goods/goods-detail'

/** How the shopper came to the goods. Codes that are printed small use one letter for a name. */
export interface Entry {
  /** 0 where none is named. */
  prodId: Id
  actId: Id
  shareUserId: string
  channel: string
  /** By a printed code, not by a link. */
  isCode: boolean
  roomId: string
  selectAct: string
  requestId: string
  /** The shopper came to spend points. */
  byPoints: boolean
}

export function readEntry(address: Query): Entry {
  const query = entryQuery(address)
  const first = (...names: string[]) => names.map(name => query[name]).find(Boolean) ?? ''
  return {
    prodId: Id(first('id', 'G')),
    actId: Id(first('actId', 'A')),
    shareUserId: first('shareUserId', 'suid', 'U'),
    channel: first('chl', 'C'),
    isCode: !!address.scene,
    roomId: has('livePrices') ? first('room_id', 'R') : '',
    selectAct: first('selectAct') || '1',
    requestId: first('requestId'),
    byPoints: query.isFromnItegral === 'true',
  }
}

/** What the gateway wants to know of the way to the goods; it also chooses the activity by it. */
export interface GoodsQuestion {
  prodId: Id
  actId?: Id
  shareUserId?: string
  roomId?: string
  requestId?: string
  selectAct?: string
}

/** Who led the shopper to the goods. Before 1.3 a printed code counts for its channel alone. */
export const sharerOf = ({ shareUserId, isCode }: Entry) => isCode && has('memberChannels') ? '' : shareUserId

/** What the goods' own page asks. Whoever came by themselves counts as the one who led there. */
export const questionOf = (entry: Entry): GoodsQuestion => ({ ...entry, shareUserId: sharerOf(entry) || (identity().merchantId ?? '') })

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
