import { goodsCall, type GoodsQuestion } from '@/features/catalogue'
import { complete, oldRequest, type Failure } from '@/gateway'
import type { Id } from '@/lib/id'
import { toast } from '@/platform/toast'
import { action } from '@/store/action'
import { has } from '@/tenant/template'
import type { Goods } from './goods'
import type { OlderGoods } from './olderGoods'

/** What every choice and every line of the goods' facts has. */
const HELD = { prodSkuKeys: [{ vals: [] }], prodSpuKeys: [{ vals: [] }] }

/** The goods, and what the gateway has to say of them now. */
export async function fetchGoods(question: GoodsQuestion) {
  const { endpoint, ...call } = goodsCall(question)
  const { shopProduct, showMsg } = await oldRequest<{ shopProduct?: Goods | OlderGoods, showMsg?: string }>(endpoint, call)
  if (!shopProduct) {
    toast('商品不存在')
    throw { ok: false, message: '商品不存在' } satisfies Failure
  }
  const record = complete(shopProduct, HELD)
  return { goods: has('salePromotions') ? record as Goods : (await import('./olderGoods')).readOlderGoods(record as OlderGoods), showMsg }
}

/** The record of goods by whatever names them. */
export const getProductDetail = (query: Record<string, Id>) => oldRequest<object>('GET /api/shop/getProductDetail', { query })

/** Whether the shopper may buy: 0 yes, 1 no, 2 not before a certification, to which `jumpUrl` leads. */
export const qualificationsCheck = (prodId: Id) =>
  oldRequest<{ data: { type: number, jumpUrl?: string } }>('GET /api/shop/qualificationsCheck/{prodId}', { params: { prodId } })

export const checkGoodGroupInfo = (groupId: Id) =>
  oldRequest<{ canJoin: boolean, msg?: string }>('GET /api/groupShop/checkJoinGroup/{groupId}', { params: { groupId } })

export const getProductNumInShopCart = (productId: Id) =>
  oldRequest<{ num: number }>('POST /api/shop/getProductNumInShopCart', { body: 'form', data: { productId } })
export const fetchReminderStatus = (prodId: Id) =>
  oldRequest<{ status: number }>('GET /api/shop/getProdRemindStatus/{prodId}', { params: { prodId } })
export const saveReminder = (prodId: Id) => oldRequest('POST /api/shop/saveUserRemind/', { query: { prodId } })

/** The merchant's page with the form by which the goods are booked. */
export const fetchAppointPage = (prodId: Id) =>
  oldRequest<{ AppointInfo?: { pageId: Id } }>('GET /api/appoint/getAppointPage/{prodId}', { params: { prodId } })

/** What the shopper's level is called; `displayType` 1 means that its prices show. */
export const getLevelInfo = () => oldRequest<{ levelName?: string, displayType?: number }>('POST /membershipValue/levelInfo')

/** The channel that shared goods are credited to. With `isChannelUser` 1 it stands alone, without the person who shares. */
export const getChannelCode = (name: string) =>
  oldRequest<{ channelCode?: string, isChannelUser?: number }>('POST /api/promotionChannel/getChannelCode', { body: 'form', data: { name } })

export interface ShippingRule { name: string, deliveryType: number, detail: string }
export const getPostageSpecification = (actId: Id) =>
  oldRequest<{ list: ShippingRule[], explain: string }>('GET /api/shop/getPostageSpecification/{actId}', { holds: { list: [] }, params: { actId } })

export const saveUserTrackAction = action<{ prodId: Id }>(
  'GET /api/shop/saveUserTrack/{prodId}',
  { keepLogin: true, needsSeller: true },
)
