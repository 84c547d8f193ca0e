import { toast } from '@/platform/toast'
import type { Endpoint, Params } from './endpoint'
import type { Call } from './exchange'
import type { Reply } from './protocol'
import { PAGE_ROAD } from './roads'
import { send, type Failure } from './send'

// Of a failed call the shopper has been told. A page that has nothing to add need not catch it.
addEventListener('unhandledrejection', event => {
  if ((event.reason as Failure | undefined)?.ok === false) event.preventDefault()
})

type Options<E extends Endpoint> = Omit<Call, 'endpoint' | 'params'> & Params<E>

type Rest<E extends Endpoint> = Params<E> extends { params: object } ? [options: Options<E>] : [options?: Options<E>]

/**
 * Calls the gateway for a page. Resolves with the answer's body; when the call fails the shopper is told
 * and the promise rejects with the `Failure`, whose `code` is the answer's result code.
 * Let the answer's type come from where it goes, so that the compiler also checks `params` against the path:
 * `const fetchGoods = (id: string): Promise<Goods> => request('GET /api/goods/{id}', { params: { id } })`.
 */
export async function request<T = object, const E extends Endpoint = Endpoint>(endpoint: E, ...[options]: Rest<E>): Promise<Reply<T>> {
  const outcome = await send<T>({ endpoint, ...options }, PAGE_ROAD)
  if (outcome.ok) return outcome.body
  if (outcome.message) toast(outcome.message)
  throw outcome
}
