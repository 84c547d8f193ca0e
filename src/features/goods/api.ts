import { goodsCall, type GoodsQuestion } from '@/features/catalogue'
import { MEMBERS, request, type Failure } from '@/gateway'
import { Id } from '@/lib/id'
import { fetchScript } from '@/lib/later'
import { Link } from '@/lib/link'
import { asIs, maybe } from '@/lib/shape'
import { toast } from '@/platform/toast'
import { has } from '@/tenant/template'
import { readGoods } from './goods'

/** The goods, and what the gateway has to say of them now. */
export async function fetchGoods(question: GoodsQuestion) {
  const { endpoint, ...call } = goodsCall(question)
  const { shopProduct, showMsg } = await request(endpoint, { ...call, holds: { shopProduct: asIs, showMsg: '' } })
  if (!shopProduct) {
    toast('商品不存在')
    throw { ok: false, message: '商品不存在' } satisfies Failure
  }
  return { goods: has('salePromotions') ? readGoods(shopProduct) : (await fetchScript(() => import('./olderGoods'))).readOlderGoods(shopProduct), showMsg }
}

/** The record of goods by whatever names them. */
export const fetchGoodsBy = (query: Record<string, string | number>) => request('GET /api/shop/getProductDetail', { query })

/** Whether the shopper may buy: 0 yes, 1 no, 2 not before a certification, to which `jumpUrl` leads. */
export const checkBuyer = async (prodId: Id) => (await request('GET /api/shop/qualificationsCheck/{prodId}', {
  holds: { data: { type: 1, jumpUrl: Link } }, needs: 'data', params: { prodId },
})).data

/** Whether a group still takes somebody. */
export const checkGroup = (groupId: Id) =>
  request('GET /api/groupShop/checkJoinGroup/{groupId}', { holds: { canJoin: false, msg: '' }, params: { groupId } })

/** How many of the goods are in the cart. */
export const fetchCartNum = (productId: Id) =>
  request('POST /api/shop/getProductNumInShopCart', { holds: { num: 0 }, body: 'form', data: { productId } })

/** `status` 1: the shopper will hear of the goods' arrival. */
export const fetchReminder = (prodId: Id) => request('GET /api/shop/getProdRemindStatus/{prodId}', { holds: { status: 0 }, params: { prodId } })
export const saveReminder = (prodId: Id) => request('POST /api/shop/saveUserRemind/', { query: { prodId } })

/** The merchant's page with the form by which the goods are booked. */
export const fetchBookingPage = async (prodId: Id) => (await request('GET /api/appoint/getAppointPage/{prodId}', {
  holds: { AppointInfo: { pageId: maybe(Id) } }, params: { prodId },
})).AppointInfo.pageId

/** What the shopper's level is called; `displayType` 1 means that its prices show. */
export const fetchLevel = () => request('POST /membershipValue/levelInfo', { holds: { levelName: '', displayType: 0 } })

/** The channel that shared goods are credited to. With `isChannelUser` 1 it stands alone, without the person who shares. */
export const fetchChannel = (name: string) =>
  request('POST /api/promotionChannel/getChannelCode', { holds: { channelCode: '', isChannelUser: 0 }, body: 'form', data: { name } })

/** From which order on nothing has to be paid for shipping, by region. */
export const fetchShippingRules = (actId: Id) => request('GET /api/shop/getPostageSpecification/{actId}', {
  holds: { list: [{ name: '', deliveryType: 0, detail: '' }], explain: '' }, params: { actId },
})

/** Keeps the goods among those that the shopper has looked at. */
export const saveVisit = (prodId: Id) => request('GET /api/shop/saveUserTrack/{prodId}', {
  ...MEMBERS, keepLogin: true, needsSeller: true, quiet: true, params: { prodId },
})
