import type { Held } from '@/lib/shape'
import { shownToast, toast } from '@/platform/toast'
import type { Endpoint, Params } from './endpoint'
import type { Call } from './exchange'
import { PAGE_ROAD, STORE_ROAD, type Road } from './roads'
import { sellerId } from './seller'
import { send, type Failure } from './send'

// Of a failed call the shopper has been told. A page that has nothing to add need not catch it.
addEventListener('unhandledrejection', event => {
  if ((event.reason as Failure | undefined)?.ok === false) event.preventDefault()
})

type Options<E extends Endpoint, Shape> = Omit<Call, 'endpoint' | 'params' | 'holds' | 'needs'> & Params<E> & {
  /** What the answer holds, as `lib/shape.ts` says. Its type comes from here: a field that isn't named isn't there. */
  holds?: Shape
  /** The record without which the answer says nothing. */
  needs?: keyof Shape & string
  /** Failures are the caller's to tell. */
  quiet?: boolean
  /** Waits until the tenant's shop is known. */
  needsSeller?: boolean
  road?: Road
}

type Rest<E extends Endpoint, Shape> = Params<E> extends { params: object } ? [options: Options<E, Shape>] : [options?: Options<E, Shape>]

const NO_ANSWER = [PAGE_ROAD, STORE_ROAD].map(({ noAnswer }) => noAnswer)

/** Without a network many calls fail. The shopper reads it once, in the words of the first, for as long as they do. */
function tell(message: string) {
  const isTold = NO_ANSWER.includes(message) && NO_ANSWER.includes(shownToast.value ?? '')
  toast(isTold ? shownToast.value : message)
}

/** For what only members may ask: `request('GET …', { ...MEMBERS })` asks a guest to log in, and sends nothing. */
export const MEMBERS = { mustLogin: true, road: STORE_ROAD } as const
/** For what everybody may ask, whatever has become of their login. */
export const EVERYBODY = { keepLogin: true, road: STORE_ROAD } as const

const shopKnown = () => new Promise<unknown>((resolve, reject) => {
  sellerId(() => reject({ ok: false, message: '' } satisfies Failure)).then(resolve)
})

/**
 * Calls the gateway. Resolves with what the answer holds; when the call fails the shopper is told and the promise
 * rejects with the `Failure`, whose `code` is the answer's result code.
 */
export async function request<const E extends Endpoint, Shape extends object = object>(
  endpoint: E, ...[options]: Rest<E, Shape>
): Promise<Held<Shape>> {
  const { road = PAGE_ROAD, quiet, needsSeller, ...call } = options ?? {}
  if (needsSeller) await shopKnown()
  const outcome = await send<Shape>({ endpoint, ...call }, road)
  if (outcome.ok) return outcome.body
  if (!quiet) tell(outcome.message)
  throw outcome
}
