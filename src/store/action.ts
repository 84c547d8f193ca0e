import { sellerId, send, STORE_ROAD, type Call, type Endpoint, type Failure } from '@/gateway'
import { toast } from '@/platform/toast'
import { useEntries, type Entry } from './entries'

interface Row<Payload, Answer> {
  /** What the payload may leave out. */
  defaults?: Partial<Payload>
  body?: Call['body']
  holds?: object
  needs?: keyof Answer & string
  /** What the call carries, where that isn't the payload as it is. */
  fill?: (payload: Payload) => Partial<Call>
  /** Makes of the gateway's answer what the app works with. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  read?: (answer: any, payload: Payload) => Answer
  /** What follows a good answer. */
  after?: (answer: Answer, payload: Payload) => unknown
  /** Guests may ask too. */
  guest?: boolean
  /** A login that the gateway refuses here stays as it is. */
  keepLogin?: boolean
  /** Waits until the tenant's shop is known. */
  needsSeller?: boolean
  /** Failures are the caller's to tell. */
  quiet?: boolean
}

/** For an answer that pages share. */
interface Shared<Payload> {
  /** The entry that holds the answer for all pages. */
  entry: string
  /** The payload's fields that tell apart what one entry holds side by side. */
  key?: (keyof Payload)[]
}

type Arguments<Payload> = Partial<Payload> extends Payload ? [payload?: Payload] : [payload: Payload]

/** Calls the gateway. Resolves with the answer's fields, or rejects with a `Failure` after the shopper has been told. */
type Action<Payload, Answer> = (...payload: Arguments<Payload>) => Promise<Answer>

/** Whoever doesn't wait for the answer reads it from the entry. */
interface SharedAction<Payload, Answer> extends Action<Payload, Answer> {
  /** What the entry holds now. */
  entry(key?: Partial<Payload>): Entry<Answer>
  /** Changes the answer that the entry holds, if there is one. */
  update(change: (held: Answer) => Answer, key?: Partial<Payload>): void
}

const given = (payload: object) => Object.fromEntries(Object.entries(payload).filter(([, value]) => value !== undefined))

/** Makes an action of its row: the endpoint, what goes there and, where pages share the answer, the entry in which it stays. */
export function action<Payload extends object = object, Answer extends object = object>(
  endpoint: Endpoint, row: Row<Payload, Answer> & Shared<Payload>,
): SharedAction<Payload, Answer>
export function action<Payload extends object = object, Answer extends object = object>(endpoint: Endpoint, row?: Row<Payload, Answer>): Action<Payload, Answer>
/* @__NO_SIDE_EFFECTS__ */
export function action<Payload extends object, Answer extends object>(endpoint: Endpoint, row: Row<Payload, Answer> & Partial<Shared<Payload>> = {}) {
  const { key = [], defaults, guest = false } = row
  const id = (payload: Partial<Payload> = {}) => [row.entry, ...key.map(field => payload[field])].join('$')
  const entry = (payload?: Partial<Payload>) => useEntries().read(id(payload)) as Entry<Answer>

  function run(asked: Partial<Payload> = {}): Promise<Answer> {
    const payload = { ...defaults, ...given(asked) } as Payload
    const settle = row.entry ? useEntries().begin(id(payload), !guest) : () => {}
    const call = () => ask(payload, settle)
    if (!row.needsSeller) return call()
    // Where the shop's id can't be had the caller hears so at once; the call still goes out when it can.
    return new Promise((resolve, reject) => void sellerId(() => {
      settle({ phase: 'error', error: undefined })
      reject({ ok: false, message: '' } satisfies Failure)
    }).then(call).then(resolve, reject))
  }

  async function ask(payload: Payload, settle: (fields: Partial<Entry>) => void): Promise<Answer> {
    const outcome = await send<object>({
      endpoint,
      params: payload as Call['params'],
      data: Object.fromEntries(Object.entries(payload).filter(([name]) => !endpoint.includes(`{${name}}`))),
      body: row.body,
      fills: defaults && 'page' in defaults ? { list: [], ...row.holds } : row.holds,
      needs: row.needs,
      mustLogin: !guest,
      keepLogin: guest || row.keepLogin,
      ...row.fill?.(payload),
    }, STORE_ROAD)
    if (!outcome.ok) {
      settle({ phase: 'error', error: outcome })
      if (outcome.message && !row.quiet) toast(outcome.message)
      throw outcome
    }
    const { RSPCOD, RSPMSG, ...fields } = outcome.body
    let answer
    try {
      answer = row.read ? row.read(fields, payload) : fields as Answer
    } catch (fault) {
      settle({ phase: 'error' })
      throw fault
    }
    settle({ phase: 'success', data: answer, error: undefined, launchTime: Date.now() })
    row.after?.(answer, payload)
    return answer
  }

  return Object.assign(run, {
    entry,
    update(change: (held: Answer) => Answer, payload?: Partial<Payload>) {
      const { data } = entry(payload)
      if (data) useEntries().change(id(payload), { data: change(data) })
    },
  })
}
