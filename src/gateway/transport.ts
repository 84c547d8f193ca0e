import { deployment, getEnv } from '@/tenant/profile'
import { resolveEndpoint, type Endpoint, type Method } from './endpoint'
import { encodeForm } from './form'
import { postHeader } from './identity'
import { API_CODE, getNetStatusCodePrompt, type Reply } from './protocol'
import { toLogin } from './session'

export interface Call {
  endpoint: Endpoint
  params?: Record<string, string | number>
  /** Fields of the address. */
  query?: object
  /** The body's fields; a GET has none. */
  data?: object
  /** How the body travels: as JSON, as a form, or as the older endpoints' signed form envelope. */
  body?: 'json' | 'form' | 'envelope'
  /** Another host than the tenant's gateway. */
  baseUrl?: string
  /** Milliseconds until the call is given up. */
  timeout?: number
}

/** What the roads to the gateway do differently. */
export interface Policy {
  /** The field that keeps caches from answering. */
  stamp: (method: Method) => string | undefined
  timeout: number
  isBadStatus: (status: number) => boolean
  /** What the shopper reads when no answer came. */
  noAnswer: string
  /** Texts that take the place of the gateway's own, by result code. */
  texts?: Record<string, string>
  /** The login stays as it is when the gateway refuses it. */
  keepsLogin?: boolean
}

export type Outcome<T> =
  | { ok: true, body: Reply<T> }
  | {
    ok: false
    /** What the shopper should read; empty when there is nothing to say. */
    message: string
    /** The result code, when there is one. */
    code?: string
    /** The login has run out; the shopper is being asked for a new one. */
    loginNeeded?: boolean
    /** The answer's body, whatever it was. */
    body?: unknown
  }

const LOGIN_REFUSED: string[] = [API_CODE.authorizedOver, API_CODE.authorizedError, API_CODE.authorizedInfoMissed]

function encodeBody({ data = {}, body = 'json' }: Call) {
  if (body === 'json') return { type: 'application/json', text: JSON.stringify(data) }
  const fields = body === 'form' ? data
    : { REQ_MESSAGE: JSON.stringify({ REQ_BODY: data, REQ_HEAD: { SIGN: deployment.SIGN } }) }
  return { type: 'application/x-www-form-urlencoded', text: encodeForm(fields) }
}

async function exchange(call: Call, policy: Policy) {
  const { method, path } = resolveEndpoint(call.endpoint, call.params)
  const stamp = policy.stamp(method)
  const query = encodeForm({ ...call.query, ...(stamp && { [stamp]: Date.now() }) })
  const { type, text } = encodeBody(call)
  const response = await fetch((call.baseUrl ?? getEnv().API_HOST) + path + (query && `?${query}`), {
    method,
    headers: { 'content-type': type, ...postHeader() },
    body: method === 'GET' ? undefined : text,
    signal: AbortSignal.timeout(call.timeout || policy.timeout),
  })
  return { status: response.status, body: await response.json() as { REP_BODY?: Reply } }
}

/** Sends one call and says how it went. It never rejects and shows nothing. */
export async function send<T>(call: Call, policy: Policy): Promise<Outcome<T>> {
  let answer
  try {
    answer = await exchange(call, policy)
  } catch {
    return { ok: false, message: policy.noAnswer }
  }
  const { status, body } = answer
  if (policy.isBadStatus(status)) return { ok: false, message: getNetStatusCodePrompt(status), body }
  const reply = body?.REP_BODY
  if (!reply) return { ok: false, message: policy.noAnswer, body }
  const code = reply.RSPCOD
  if (code === API_CODE.success) return { ok: true, body: reply as Reply<T> }
  if (LOGIN_REFUSED.includes(code)) {
    if (!policy.keepsLogin) setTimeout(toLogin, 500)
    return { ok: false, message: '', code, loginNeeded: true, body }
  }
  const message = policy.texts?.[code] ?? (reply.RSPMSG || `未知错误，错误代码${code}`)
  return { ok: false, message, code, body }
}
