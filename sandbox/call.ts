import type { Agency } from './agency'
import type { Member } from './members'
import { DEFAULT_GUEST, Refusal } from './protocol'
import type { Shop } from './shop'

export interface Call {
  /** The texts that stand for `{name}` in the endpoint's path. */
  params: Record<string, string>
  query: Record<string, string>
  /** The body's fields, whether they came as JSON, as a form or in a form envelope. */
  data: Record<string, any>
  headers: Record<string, string | undefined>
  shop: Shop
}

/** Answers a call with the body's fields; throws a `Refusal` to answer with another result code. */
export type Endpoint = (call: Call) => object | void | Promise<object | void>

/** Endpoints by method and path: `'GET /api/goods/{id}'`. */
export type Endpoints = Record<string, Endpoint>

/** Refuses a token that nobody holds. Guests have theirs, and whoever is about to log in may still send an old one. */
export function checkToken(path: string, token: unknown, shop: Shop) {
  if (token && token !== DEFAULT_GUEST.token && !path.includes('/login/') && !shop.members.byToken(String(token)))
    throw new Refusal('900102', '登录信息无效，请重新登录')
}

/** The member who calls; a guest is refused. */
export function caller({ shop, headers }: Call): Member {
  const member = shop.members.byToken(headers.token)
  if (!member) throw new Refusal('900101', '登录已失效，请重新登录')
  return member
}

/** What a member has as an agent: only the demo member has sold anything. */
export const agencyOf = (call: Call): Agency => caller(call).userId === '86001' ? call.shop.agency : { ...call.shop.agency, customers: [], sales: [], invited: [] }
