import { request } from '@/gateway'
import { Id } from '@/lib/id'
import { findItem } from '@/lib/paging'
import type { Held } from '@/lib/shape'
import { deed } from '@/store/deed'
import { pageOf } from '@/store/pages'
import { themePicture } from '@/tenant/profile'

export const GIFT_CARD_STATUS = { all: 0, noRecharge: 1, recharged: 2, gifted: 3, expired: 4 } as const

const card = {
  id: Id,
  status: 0,
  amt: 0,
  url: '',
  cardNo: '',
  /** Whoever knows it can have the value. */
  code: '',
  expiredTime: '',
  /** What it is given with. */
  shareUrl: '',
  shareTitle: '',
  shareRemark: '',
}
/** A card with value for the shopper's account. `amt` is in cents. */
export interface GiftCard extends Held<typeof card> {}

export const coverOf = ({ url }: { url?: string } = {}) => url || themePicture('gift-card/gift_card_bg_def.png')

export const fetchCards = (status: number, page: number, pageSize: number) =>
  request('GET /api/market/valueCard/getValueCardList/{page}/{pageSize}/{status}', { params: { page, pageSize, status }, holds: pageOf(card) })

/** Brings a card's value to the shopper's account. */
export const rechargeCard = deed((id: Id) => `gift card ${id}`, id =>
  request('POST /api/market/valueCard/rechargeById', { data: { id }, body: 'form' }), {
  done: '礼品卡已充值到余额',
  async look(id) {
    const { all, recharged } = GIFT_CARD_STATUS
    const found = await findItem((page, pageSize) => fetchCards(all, page, pageSize), card => card.id === id)
    return found?.status === recharged ? {} : undefined
  },
})

/** A card as it is given; `remark` says what can be done with it now. */
export const fetchGivenCard = (id: Id) =>
  request('GET /api/market/valueCard/getValueCardInfo/{id}', { params: { id }, holds: { status: 0, amt: 0, url: '', remark: '' } })

/** Takes a card that was given. Where no answer came and it isn't to be had any more, it was taken. */
export const takeCard = deed(({ id }) => `given card ${id}`, (data: { id: Id, code: string }) =>
  request('POST /api/market/valueCard/claimValueCardByGive', { data, body: 'form', mustLogin: true }), {
  done: '礼品卡已领取',
  look: async ({ id }) => (await fetchGivenCard(id)).status === GIFT_CARD_STATUS.noRecharge ? undefined : {},
})

export const fetchPerson = (userId: string) =>
  request('GET /merchant/app/getUserNameAndHead/{userId}', { params: { userId }, holds: { nickName: '', head: '' } })
