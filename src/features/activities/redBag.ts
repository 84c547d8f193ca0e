import { oldRequest } from '@/gateway'
import { centToYuan } from '@/lib/money'
import { has } from '@/tenant/template'

/** What a shared link says of a red envelope: its id, who handed it out and who forwarded it. */
export interface BagLink { bId: string, dId?: string, fId?: string }

/** 1 opened now or still to open, 2 opened before, 3 all taken, 4 expired. */
export interface BagState {
  result: number
  /** In yuan, as it is shown. */
  money?: string
  shareTitle?: string
  shareImg?: string
}

export const bagTip = ({ result }: BagState) =>
  result === 3 ? '来晚了，红包已被抢光' : result === 4 ? '来晚了，红包已过期' : '已存入余额，可抵扣现金'

interface BagAnswer extends Partial<BagState> { data: BagState }

/** The first gateways told what to share beside the state. */
const stateOf = async (answer: Promise<BagAnswer>): Promise<BagState> => {
  const { data, shareTitle, shareImg } = await answer
  return { shareTitle, shareImg, ...data }
}

/** The first gateways only know when it is opened. */
export const checkBagStatus = async (id: string): Promise<BagState> => has('countedBags')
  ? stateOf(oldRequest<BagAnswer>('GET /api/market/redEnvelope/getRedEnvelopeResult/{id}', { params: { id } }))
  : { result: 1 }

export const openBag = ({ bId, dId = '', fId = '' }: BagLink) =>
  stateOf(oldRequest<BagAnswer>('PUT /api/market/redEnvelope/open/{id}', { params: { id: bId }, query: { forwardUserId: fId, distributeUserId: dId } }))

export interface BagDetail {
  id: number
  name: string
  /** 1 equal shares, 2 shares by luck. */
  type: number
  count: number
  amount: number
  shareTitle?: string
  shareImg?: string
}

export const fetchBag = async (id: string) =>
  (await oldRequest<{ redEnvelope: BagDetail }>('GET /api/market/redEnvelope/detail/{id}', { params: { id }, mustLogin: true })).redEnvelope

export const reportForward = async (id: string) => {
  if (has('countedBags')) await oldRequest('GET /api/market/redEnvelope/forward/{id}', { params: { id } })
}

interface BagClaims {
  count: number
  remainCount: number
  amount: number
  logs: { userHeadImgUrl: string, userName: string, receiveTime: string | number, receiveAmount: number, lucky?: boolean }[]
}

export const fetchClaims = async (id: string) =>
  (await oldRequest<{ result: BagClaims }>('GET /api/market/redEnvelope/log/{id}', { params: { id } })).result

export const claimsTitle = ({ count, remainCount, amount }: BagClaims) =>
  remainCount === 0 ? `${count}个红包${has('firstWords') ? '' : '共'}${centToYuan(amount)}元已抢光.` : `领取${count - remainCount || 0}/${count}个`
