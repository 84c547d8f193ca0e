import { request, session } from '@/gateway'
import { getStatisticsDate } from '@/statistics'
import type { Id } from '@/store/action'
import type { Goods } from './goods'

/** What the gateway wants to know of the way to the goods; it also chooses the activity by it. */
export interface GoodsQuestion {
  prodId: Id
  shareUserId?: string
  actId?: Id
  roomId?: Id
  requestId?: string
  selectAct?: Id
}

const APP = 1

/** The goods, and what the gateway has to say of them now. */
export async function fetchGoods({ prodId, shareUserId, actId, roomId = '', requestId = '', selectAct = '' }: GoodsQuestion) {
  const { shopProduct, showMsg } = await request<{ shopProduct: Goods, showMsg?: string }>('GET /api/shop/getNewPithyProductInfo/{prodId}', {
    params: { prodId },
    query: {
      shareMerchantId: shareUserId || session.merchantId, clientType: APP,
      actId: Number(actId) <= 0 ? '' : actId, roomId, scene: '', requestId, selectAct,
    },
  })
  return { goods: shopProduct, showMsg }
}

/** Whether the shopper may buy: 0 yes, 1 no, 2 not before a certification, to which `jumpUrl` leads. */
export const qualificationsCheck = (prodId: Id) =>
  request<{ data: { type: number, jumpUrl?: string } }>('GET /api/shop/qualificationsCheck/{prodId}', { params: { prodId } })

export const checkGoodGroupInfo = (groupId: Id) =>
  request<{ canJoin: boolean, msg?: string }>('GET /api/groupShop/checkJoinGroup/{groupId}', { params: { groupId } })

/** `amt` is the price of one piece. */
export const addToCart = (goods: { num: number, skuId: Id, productId: Id, actId: Id, amt: number }) =>
  request('POST /api/shop/addCartCheck', { data: { ...goods, ...getStatisticsDate() } })
