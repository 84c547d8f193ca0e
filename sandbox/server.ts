/*
 * Answers the app's requests from a shop held in memory, over HTTP. `createSandbox` makes the shop
 * and a handler that deals with uploads, the tenant's site, pictures and gateway calls in that
 * order, and passes anything else to `next`. `serve` puts this handler on a real port and uses
 * `next` to deliver the built app. Gateway calls run through `answer`, which finds the endpoint,
 * applies any trouble set for it, checks the token and wraps the result in an envelope.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import { setTimeout } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'
import { checkToken } from './call'
import { openDirectory } from './directory'
import { sendFile, sendPicture, sendText } from './files'
import { envelope, GATEWAY, readBody, Refusal } from './protocol'
import { Shop } from './shop'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

async function bodyOf(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  // The chunks are joined before decoding, since a character of several bytes may be split between
  // two of them.
  return Buffer.concat(chunks).toString()
}

interface Sandbox {
  /** Answers a request for the gateway or one of its pictures, and leaves the others to `next`. No request ends the shop. */
  handle(request: IncomingMessage, response: ServerResponse, next: () => void): Promise<void>
  shop: Shop
}

/** The tenant's platform, played on this machine. */
export async function createSandbox({ log = console.warn } = {}): Promise<Sandbox> {
  const find = await openDirectory(log)
  const shop = new Shop()

  async function answer(request: IncomingMessage, url: URL): Promise<{ status?: number, text: string }> {
    // Paths under `/capture/` do not start with the gateway's prefix and are looked up as they
    // are.
    const path = url.pathname.replace(GATEWAY, '')
    const found = find(request.method, path)
    if (!found) {
      log(`no endpoint: ${request.method} ${path}`)
      return { status: 404, text: '{}' }
    }
    // Trouble is taken before the token is checked, so a call with a bad token uses up one of its
    // times too.
    const trouble = shop.takeTrouble(found.name)
    if (trouble.delay) await setTimeout(trouble.delay)
    // An HTTP error or a given text replaces the answer and the endpoint does not run. The
    // comparison with `undefined` lets an empty text count as one.
    if (trouble.status || trouble.text !== undefined) return { text: '', ...trouble }
    let body
    try {
      // Thrown inside the `try`, so that a code set as trouble takes the same way out as an
      // endpoint's own refusal.
      if (trouble.code) throw new Refusal(trouble.code, trouble.message ?? '')
      checkToken(path, request.headers.token, shop)
      body = envelope('000000', '成功', await found.endpoint({
        params: Object.fromEntries(Object.entries(found.params).map(([name, value]) => [name, decodeURIComponent(value)])),
        query: Object.fromEntries(url.searchParams),
        data: readBody(await bodyOf(request), request.headers['content-type']),
        headers: request.headers as Record<string, string>,
        shop,
      }) ?? {})
    } catch (error) {
      // A refusal is a regular answer with a code. Other errors go up to `handle`, which logs them
      // and answers 500.
      if (!(error instanceof Refusal)) throw error
      body = envelope(error.code, error.message, error.fields)
    }
    // `distort` sees the finished envelope, refusals included, and what it returns is sent
    // instead; without a text the answer is empty.
    const { status, text = '' } = shop.distort?.(body) ?? { text: JSON.stringify(body) }
    // Endpoints name pictures as `/static/…`; the app gets their full addresses.
    return { status, text: text.replace(/(\\*")\/static\//g, `$1http://${request.headers.host}/static/`) }
  }

  async function respond(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    const url = new URL(request.url!, 'http://sandbox')
    // The number in the path is an index into `uploads`. Other paths give `NaN`, which finds
    // nothing. This has to come before the general `/static/` branch, which would look for a file.
    const upload = shop.uploads[Number(/^\/static\/upload\/(\d+)/.exec(url.pathname)?.[1])]
    if (upload) {
      response.writeHead(200, { 'content-type': upload.type, 'x-content-type-options': 'nosniff' }).end(upload.content)
      return true
    }
    // The tenant's site. Links that are shared mean the app there, which is at home at the root here.
    if (/^\/(web-app|appdown)\//.test(url.pathname)) {
      // A file of that name is served if there is one; otherwise `/web-app/index.html?oemId=1` is
      // sent on to `/?oemId=1`.
      if (!sendFile(response, here('./static'), url.pathname)) response.writeHead(302, { location: `/${url.search}` }).end()
      return true
    }
    if (url.pathname.startsWith('/static/')) {
      const send = (path: string) => sendPicture(response, here('./static'), path)
      const picture = url.pathname.slice('/static'.length)
      // Themes without pictures here borrow them.
      return await send(picture) || send(picture.replace(/^\/(base|red|wexley)\//, '/orange/'))
    }
    if (!url.pathname.startsWith(GATEWAY) && !url.pathname.startsWith('/capture/')) return false
    const { status = 200, text } = await answer(request, url)
    sendText(response, text, { 'content-type': 'application/json; charset=utf-8' }, status)
    return true
  }

  return {
    shop,
    async handle(request, response, next) {
      try {
        // `next` is called within the `try`, so an error it throws is also logged and answered
        // with 500.
        if (!await respond(request, response)) next()
      } catch (error) {
        log(`${request.method} ${request.url}`, error)
        // Headers that are already out cannot be changed, so in that case the response is just
        // ended.
        if (!response.headersSent) response.writeHead(500)
        response.end()
      }
    },
  }
}

/** Serves a built app and the sandbox on one port, to this machine unless another `host` is given. */
export async function serve(dist: string, port: number, { host = '127.0.0.1', ...options }: { host?: string, log?: typeof console.warn } = {}) {
  const sandbox = await createSandbox(options)
  const server = createServer((request, response) => void sandbox.handle(request, response, () => {
    const path = new URL(request.url!, 'http://sandbox').pathname
    if (!sendFile(response, dist, path === '/' ? '/index.html' : path)) response.writeHead(404).end()
  }))
  // A port that cannot be opened shows up as an `error` event, which rejects here, so the caller
  // of `serve` gets it.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, host, () => resolve())
  })
  // With port 0 the real number is known once the server listens, so the URL is built from the
  // address and not from the argument.
  const address = server.address()
  return { ...sandbox, server, url: `http://localhost:${typeof address === 'object' ? address!.port : port}` }
}
