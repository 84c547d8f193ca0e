import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import type { PageAnswer } from '@/lib/paging'
import { themePicture } from '@/tenant/profile'

export const GIFT_CARD_STATUS = { all: 0, noRecharge: 1, recharged: 2, gifted: 3, expired: 4 } as const

/** A card with value for the shopper's account. `amt` is in cents. */
export interface GiftCardInfo {
  id: Id
  status: number
  amt?: number
  url?: string
  cardNo?: string
  /** Whoever knows it can have the value. */
  code?: string
  expiredTime?: string
  /** What it is given with. */
  shareUrl?: string
  shareTitle?: string
  shareRemark?: string
}

export const coverOf = ({ url }: { url?: string } = {}) => url || themePicture('gift-card/gift_card_bg_def.png')

export const getMyGiftCardData = (page: number, pageSize: number, status: number) =>
  oldRequest<PageAnswer<GiftCardInfo>>('GET /api/market/valueCard/getValueCardList/{page}/{pageSize}/{status}', { params: { page, pageSize, status } })

export const postGiftCardRechargeApi = (id: Id) => oldRequest('POST /api/market/valueCard/rechargeById', { data: { id }, body: 'form' })

export const postRceiveGiftCardApi = (id: Id, code: string) =>
  oldRequest('POST /api/market/valueCard/claimValueCardByGive', { data: { id, code }, body: 'form', mustLogin: true })

/** A card as it is given; `remark` says what can be done with it now. */
export interface GivenCard { status?: number, amt?: number, url?: string, remark?: string }
export const getGiftCardInfoApi = (id: Id) => oldRequest<GivenCard>('GET /api/market/valueCard/getValueCardInfo/{id}', { params: { id } })

export interface Giver { nickName?: string, head?: string }
export const getGivingUserInfo = (userId: Id) => oldRequest<Giver>('GET /merchant/app/getUserNameAndHead/{userId}', { params: { userId } })
