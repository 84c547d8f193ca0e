import { toast } from '@/platform/toast'
import type { Endpoint, Params } from './endpoint'
import type { Call } from './exchange'
import type { Reply } from './protocol'
import { PAGE_ROAD } from './roads'
import { send } from './send'

type Options<E extends Endpoint> = Omit<Call, 'endpoint' | 'params'> & Params<E>

type Rest<E extends Endpoint> = Params<E> extends { params: object } ? [options: Options<E>] : [options?: Options<E>]

/** The former form of `request`, whose callers say the answer's type. */
export async function oldRequest<T = object, const E extends Endpoint = Endpoint>(endpoint: E, ...[options]: Rest<E>): Promise<Reply<T>> {
  const { holds: fills, ...call } = options ?? {}
  const outcome = await send<T>({ endpoint, ...call, fills }, PAGE_ROAD)
  if (outcome.ok) return outcome.body
  if (outcome.message) toast(outcome.message)
  throw outcome
}
