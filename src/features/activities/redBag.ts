import { request } from '@/gateway'
import { Id } from '@/lib/id'
import { centToYuan } from '@/lib/money'
import type { Held } from '@/lib/shape'
import { has } from '@/tenant/template'

/** What a shared link says of a red envelope: its id, who handed it out and who forwarded it. */
export interface BagLink { bId: string, dId?: string, fId?: string }

const state = {
  /** 1 opened now or still to open, 2 opened before, 3 all taken, 4 expired. */
  result: 1,
  /** In yuan, as it is shown. */
  money: '',
  shareTitle: String,
  shareImg: String,
}
export interface BagState extends Held<typeof state> { isOpen: boolean }

export const bagTip = ({ result }: BagState) =>
  result === 3 ? '来晚了，红包已被抢光' : result === 4 ? '来晚了，红包已过期' : '已存入余额，可抵扣现金'

/** The first gateways told what to share beside the state. */
const answer = { data: state, shareTitle: String, shareImg: String }
const stateOf = ({ data, ...share }: Held<typeof answer>) => ({ ...share, ...data })

/** The first gateways only know when it is opened. */
export async function checkBag(id: string): Promise<BagState> {
  if (!has('countedBags')) return { result: 1, money: '', isOpen: false }
  const found = stateOf(await request('GET /api/market/redEnvelope/getRedEnvelopeResult/{id}', { params: { id }, holds: answer }))
  return { ...found, isOpen: found.result !== 1 }
}

/** Opened again, it says what was in it. */
export const openBag = async ({ bId, dId = '', fId = '' }: BagLink): Promise<BagState> => ({
  ...stateOf(await request('PUT /api/market/redEnvelope/open/{id}', {
    params: { id: bId }, query: { forwardUserId: fId, distributeUserId: dId }, holds: answer,
  })),
  isOpen: true,
})

const bag = {
  id: Id,
  name: '',
  /** 1 equal shares, 2 shares by luck. */
  type: 0,
  count: 0,
  amount: 0,
  shareTitle: '',
  shareImg: '',
}
export interface Bag extends Held<typeof bag> {}

export const fetchBag = async (id: string) => (await request('GET /api/market/redEnvelope/detail/{id}', {
  params: { id }, mustLogin: true, holds: { redEnvelope: bag }, needs: 'redEnvelope',
})).redEnvelope

export const reportForward = async (id: string) => {
  if (has('countedBags')) await request('GET /api/market/redEnvelope/forward/{id}', { params: { id } })
}

const claims = {
  count: 0,
  remainCount: Number,
  amount: 0,
  logs: [{ userHeadImgUrl: '', userName: '', receiveTime: '', receiveAmount: 0, lucky: false }],
}

export const fetchClaims = async (id: string) => (await request('GET /api/market/redEnvelope/log/{id}', {
  params: { id }, holds: { result: claims }, needs: 'result',
})).result

export const claimsTitle = ({ count, remainCount = count, amount }: Held<typeof claims>) =>
  remainCount === 0 ? `${count}个红包${has('firstWords') ? '' : '共'}${centToYuan(amount)}元已抢光.` : `领取${count - remainCount}/${count}个`
