import type { Method } from './endpoint'
import { API_CODE } from './protocol'

/** What the roads to the gateway do differently. */
export interface Road {
  /** The address field that keeps caches from answering. */
  stamp: (method: Method) => string | undefined
  /** Milliseconds until a call is given up. */
  timeout: number
  /** HTTP statuses from here on are failures, whatever the body says. */
  firstBadStatus: number
  /** What the shopper reads when no answer came. */
  noAnswer: string
  /** Texts in place of the gateway's own, by result code; an empty one means silence. */
  texts?: Record<string, string>
  /** Milliseconds until a guest's refused call leads to the login. */
  loginDelay: number
  /** In a form envelope the caller's identity stands over the call's fields of the same name. */
  identityWins?: boolean
  /** The tenant does not hear of failures. */
  unreported?: boolean
}

/** For calls that don't say who may ask: guests may try. */
export const PAGE_ROAD: Road = {
  stamp: method => method === 'GET' ? 'markingTimeTwo' : undefined,
  timeout: 60_000,
  firstBadStatus: 401,
  noAnswer: '网络请求错误',
  texts: { [API_CODE.balanceNotEnough]: '余额不足', [API_CODE.pointsNotEnough]: '' },
  loginDelay: 500,
  identityWins: true,
}

/** For calls that say who may ask: members, or everybody. */
export const STORE_ROAD: Road = {
  stamp: () => 'markingTime',
  timeout: 30_000,
  firstBadStatus: 400,
  noAnswer: '网络请求失败',
  loginDelay: 300,
}
