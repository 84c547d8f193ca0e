import { appEvents } from '@/lib/events'
import { hold, type Held } from '@/lib/shape'
import { takeAhead } from './ahead'
import { guest } from './caller'
import { exchange, type Call } from './exchange'
import { API_CODE, codeOf, getNetStatusCodePrompt, type Envelope } from './protocol'
import type { Road } from './roads'
import { session, dropLogin } from './session'

export interface Failure {
  ok: false
  /** What the shopper should read; empty when there is nothing to say. */
  message: string
  /** The result code, when the answer had one. */
  code?: string
  /** The call needs a login, and the shopper is being asked for it. */
  loginNeeded?: boolean
  /** The answer's body, whatever it was. */
  body?: unknown
}

type Answer = Awaited<ReturnType<typeof exchange>>

export type Outcome<Shape> = { ok: true, body: Held<Shape> } | Failure

/** A call whose answer has a shape. */
type Shaped<Shape> = Call & { holds?: Shape }

const LOGIN_REFUSED: string[] = [API_CODE.authorizedOver, API_CODE.authorizedError, API_CODE.authorizedInfoMissed]

/** The app's own text for a result code. Codes that have one are part of shopping, not faults to report. */
const ownText = (code: string, road: Road): string | undefined =>
  code === API_CODE.levelLimit ? '会员等级不足' : road.texts?.[code]

/** A short plain text may stand in for an envelope; some network's login page may not. */
const isMessage = (body: unknown): body is string => typeof body === 'string' && /^[^<{]{1,80}$/.test(body)

function judge<Shape extends object>({ holds = {} as Shape, needs }: Shaped<Shape>, { status, body }: Answer, road: Road): Outcome<Shape> {
  if (status >= road.firstBadStatus) return { ok: false, message: getNetStatusCodePrompt(status), body }
  const reply = (body as { REP_BODY?: Envelope } | null)?.REP_BODY
  if (!reply) return { ok: false, message: isMessage(body) ? body : road.noAnswer, body }
  const code = codeOf(reply)
  if (code === API_CODE.success) {
    if (needs && (reply[needs] ?? undefined) === undefined) return { ok: false, message: '暂无数据', body }
    return { ok: true, body: hold(holds, reply) }
  }
  if (LOGIN_REFUSED.includes(code)) return { ok: false, message: '', code, loginNeeded: true, body }
  return { ok: false, message: ownText(code, road) ?? (reply.RSPMSG || `未知错误，错误代码${code}`), code, body }
}

/** Much is there for guests, too, and for them a login that ran out is none. */
const mayGuestAsk = ({ keepLogin, mustLogin, endpoint }: Call) => keepLogin || (!mustLogin && endpoint.startsWith('GET'))

function report(call: Call, road: Road, { code, message, body }: Failure, error?: unknown) {
  if (road.unreported || message === call.expected || (code && ownText(code, road) !== undefined)) return
  appEvents.emit('callFailed', { ...call, failure: { message, code, json: body ?? error } })
}

let departures = 0
appEvents.on('personLeft', () => departures++)

/** Sends one call and says how it went. It never rejects, and shows the shopper nothing but the login. */
export async function send<Shape extends object>(call: Shaped<Shape>, road: Road): Promise<Outcome<Shape>> {
  const { token } = session
  const departuresBefore = departures
  // The answer to an old login must not end a new one.
  const askForLogin = (delay: number) => setTimeout(() => session.token === token && dropLogin(), delay)

  if (call.mustLogin && !token) {
    askForLogin(road.loginDelay)
    return { ok: false, message: '', loginNeeded: true }
  }
  let outcome: Outcome<Shape>
  let fault: unknown
  try {
    outcome = judge(call, await (takeAhead(call) ?? exchange(call, road)), road)
    if (!outcome.ok && outcome.loginNeeded && token && mayGuestAsk(call)) {
      const asGuest = judge(call, await exchange(call, road, guest()), road)
      if (asGuest.ok) outcome = asGuest
    }
  } catch (error) {
    console.error(call.endpoint, error)
    fault = error
    outcome = { ok: false, message: road.noAnswer }
  }
  // What was asked for a shopper who has left since is nobody's business any more.
  if (departures !== departuresBefore) return { ok: false, message: '' }
  if (outcome.ok) return outcome
  if (!outcome.loginNeeded) report(call, road, outcome, fault)
  else if (!call.keepLogin) askForLogin(500)
  return outcome
}
