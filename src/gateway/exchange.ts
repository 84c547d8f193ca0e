import { storage } from '@/platform/storage'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'
import { resolveEndpoint, type Endpoint } from './endpoint'
import { encodeForm } from './form'
import type { Caller } from './caller'
import { identity, postHeader } from './identity'
import type { Road } from './roads'

export interface Call {
  endpoint: Endpoint
  /** Values for the places in the endpoint's path. */
  params?: Record<string, string | number>
  /** Fields of the address. */
  query?: object
  /** The body's fields; a GET has none. */
  data?: object
  /** How the body travels: as JSON, as a form, or in the older endpoints' signed form envelope. */
  body?: 'json' | 'form' | 'envelope'
  /** Another host than the tenant's gateway. */
  baseUrl?: string
  /** Milliseconds until the call is given up. */
  timeout?: number
  /** The answer's shape. */
  holds?: object
  /** The record without which the answer says nothing. */
  needs?: string
  /** A refusal in this word is an answer like others, not a fault that the tenant should hear of. */
  expected?: string
  /** A guest is asked to log in, and nothing is sent. */
  mustLogin?: boolean
  /** Guests may ask too: the login stays as it is when the gateway refuses it. */
  keepLogin?: boolean
}

/** Whether testers may point this build at another gateway. */
export const isSwitchable = () => has('environmentSwitch') && tenant.deployment.canSwitchGateway

const gatewayUrl = () => (isSwitchable() && storage.get('testStorgeEnv')) || tenant.profile.API_HOST

/** The signed form in which the older endpoints take their fields. */
export const envelope = (REQ_BODY: object) => ({ REQ_MESSAGE: JSON.stringify({ REQ_BODY, REQ_HEAD: { SIGN: tenant.deployment.SIGN } }) })

function encodeBody({ data = {}, body = 'json' }: Call, { identityWins }: Road, who?: Caller) {
  if (body === 'json') return { type: 'application/json', text: JSON.stringify(data) }
  if (body === 'form') return { type: 'application/x-www-form-urlencoded', text: encodeForm(data) }
  const said = Object.fromEntries(Object.entries(data).filter(([, value]) => value !== undefined))
  const fields = identityWins ? { ...said, ...identity(who) } : { ...identity(who), ...said }
  return { type: 'application/x-www-form-urlencoded', text: encodeForm(envelope(fields)) }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** Phone packages send natively, where nobody hears a signal: what waits for the answer hears it itself. */
const givenUp = (signal: AbortSignal) => new Promise<never>((_, reject) => {
  signal.addEventListener('abort', () => reject(new DOMException('No answer in time', 'TimeoutError')))
})

/** Carries a call to the gateway and back. Rejects when the call can't be sent or no answer comes. */
export async function exchange(call: Call, road: Road, who?: Caller): Promise<{ status: number, body: unknown }> {
  const { method, path } = resolveEndpoint(call.endpoint, call.params)
  const stamp = road.stamp(method)
  const query = encodeForm({ ...call.query, ...(stamp && { [stamp]: Date.now() }) })
  const { type, text } = encodeBody(call, road, who)
  const signal = AbortSignal.timeout(call.timeout || road.timeout)
  const sent = fetch((call.baseUrl ?? gatewayUrl()) + path + (query && `?${query}`), {
    method,
    headers: { 'accept': 'application/json', 'content-type': type, ...postHeader(who) },
    body: method === 'GET' ? undefined : text,
    signal,
  })
  const response = await Promise.race([sent, givenUp(signal)])
  return { status: response.status, body: parse(await response.text()) }
}
