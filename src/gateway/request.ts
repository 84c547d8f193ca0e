import { toast } from '@/platform/toast'
import type { Endpoint, Params } from './endpoint'
import { API_CODE, type Reply } from './protocol'
import { isLoggedIn, toLogin } from './session'
import { send, type Call, type Policy } from './transport'

const PAGE_ROAD: Policy = {
  stamp: method => method === 'GET' ? 'markingTimeTwo' : undefined,
  timeout: 60_000,
  isBadStatus: status => status > 400,
  noAnswer: '网络请求错误',
  texts: { [API_CODE.balanceNotEnough]: '余额不足', [API_CODE.pointsNotEnough]: '' },
}

type Options<E extends Endpoint> = Omit<Call, 'endpoint' | 'params'> & Params<E> & {
  /** A guest is asked to log in, and nothing is sent. */
  mustLogin?: boolean
}

type Rest<E extends Endpoint> = Params<E> extends { params: object } ? [options: Options<E>] : [options?: Options<E>]

/**
 * Calls the gateway for a page. Resolves with the answer's body; when the call fails the shopper is told
 * and the promise rejects with the failed answer's body, or with nothing when no answer came.
 * Let the answer's type come from where it goes, so that the compiler also checks `params` against the path:
 * `const fetchGoods = (id: string): Promise<Goods> => request('GET /api/goods/{id}', { params: { id } })`.
 */
export async function request<T = object, const E extends Endpoint = Endpoint>(endpoint: E, ...[options]: Rest<E>): Promise<Reply<T>> {
  const { mustLogin, ...call } = (options ?? {}) as Options<Endpoint>
  if (mustLogin && !isLoggedIn()) {
    setTimeout(toLogin, 500)
    return Promise.reject()
  }
  const outcome = await send<T>({ endpoint, ...call }, PAGE_ROAD)
  if (outcome.ok) return outcome.body
  if (outcome.message) toast(outcome.message)
  throw outcome.body
}
