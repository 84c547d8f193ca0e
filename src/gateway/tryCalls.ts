import { beforeEach, expect, test, vi } from 'vitest'
import { identity, logIn, logOut, sellerId } from './index'

/** The body by how it travels. Of an envelope only what isn't said of every caller. */
interface Body { json?: unknown, form?: object, envelope?: object }

function carried({ method, headers, body }: RequestInit): Body | undefined {
  if (method === 'GET' || !body || body === '{}') return undefined
  if ((headers as Record<string, string>)['content-type'] === 'application/json') return { json: JSON.parse(body as string) }
  const form = Object.fromEntries(new URLSearchParams(body as string))
  if (!form.REQ_MESSAGE) return { form }
  const caller = identity()
  const own = Object.entries(JSON.parse(form.REQ_MESSAGE).REQ_BODY).filter(([name, value]) => caller[name] !== value)
  return { envelope: Object.fromEntries(own) }
}

/** For tests: what calls send, where that isn't plain from their row. */
export function tryCalls(calls: [call: () => Promise<unknown>, address: string, body?: Body][]) {
  const fetched = vi.fn(async (_url: string, _init: RequestInit) => new Response('{"REP_BODY":{"RSPCOD":"000000","RSPMSG":"","sellerId":"17","data":{}}}'))

  beforeEach(async () => {
    vi.stubGlobal('fetch', fetched)
    // What pages share of earlier answers goes with the login.
    logOut()
    await logIn({ token: 't', merchantId: '7' })
    await sellerId()
    fetched.mockClear()
  })

  test.each(calls.map(([call, address, body]) => ({ call, address, body })))('$address', async ({ call, address, body }) => {
    // What counts is what went out; some calls need more of an answer than they get here.
    await call().catch(failure => { if (failure instanceof Error) throw failure })
    const [url, init] = fetched.mock.calls[0]!
    const [path] = url.split('/ve-dero-vevevo-zadoda')[1]!.split(/[?&]markingTime(?:Two)?=\d+/)
    expect(`${init.method} ${path}`).toBe(address)
    expect(carried(init)).toEqual(body)
  })
}
