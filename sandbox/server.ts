import { readdirSync, readFileSync, statSync } from 'node:fs'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import { extname, join, normalize } from 'node:path'
import { fileURLToPath } from 'node:url'
import { gzipSync } from 'node:zlib'
import { envelope, GATEWAY, readBody, Refusal, type Endpoint } from './protocol'
import { Shop } from './shop'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8', '.js': 'text/javascript', '.css': 'text/css', '.json': 'application/json',
  '.svg': 'image/svg+xml', '.png': 'image/png', '.jpg': 'image/jpeg', '.webp': 'image/webp', '.woff2': 'font/woff2', '.mp4': 'video/mp4',
}

/** Pictures are asked for with the size in which they are shown; here they come as they are. */
const PICTURE_SIZE = /\/(w\d+|h\d+|\d+x\d+(\/fitCenter)?)$/

interface Row { method: string, pattern: RegExp, endpoint: Endpoint }

async function loadEndpoints(): Promise<Row[]> {
  const rows: Row[] = []
  for (const file of readdirSync(here('./endpoints'))) {
    const { default: endpoints } = await import(`./endpoints/${file}`)
    for (const [name, endpoint] of Object.entries<Endpoint>(endpoints)) {
      const [method = '', path = ''] = name.split(' ')
      rows.push({ method, pattern: new RegExp(`^${path.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`), endpoint })
    }
  }
  return rows
}

async function bodyOf(request: IncomingMessage) {
  const chunks: Buffer[] = []
  for await (const chunk of request) chunks.push(chunk as Buffer)
  return Buffer.concat(chunks).toString()
}

function sendFile(response: ServerResponse, folder: string, path: string): boolean {
  const file = join(folder, normalize(decodeURIComponent(path)))
  if (!file.startsWith(folder) || !statSync(file, { throwIfNoEntry: false })?.isFile()) return false
  const cache = /-[\w-]{8}\.\w+$/.test(file) ? 'max-age=31536000, immutable' : 'no-cache'
  const type = TYPES[extname(file)] ?? 'application/octet-stream'
  const packed = /text|svg|json/.test(type)
  response.writeHead(200, { 'content-type': type, 'cache-control': cache, ...packed && { 'content-encoding': 'gzip' } })
  response.end(packed ? gzipSync(readFileSync(file)) : readFileSync(file))
  return true
}

export interface Sandbox {
  /** Answers a request for the gateway or one of its pictures; false when it is for neither. */
  handle(request: IncomingMessage, response: ServerResponse): Promise<boolean>
  shop: Shop
}

/** The tenant's platform, played on this machine. */
export async function createSandbox({ log = console.warn } = {}): Promise<Sandbox> {
  const rows = await loadEndpoints()
  const shop = new Shop()

  async function answer(request: IncomingMessage, url: URL) {
    const path = url.pathname.startsWith(GATEWAY) ? url.pathname.slice(GATEWAY.length) : url.pathname
    for (const { method, pattern, endpoint } of rows) {
      const match = request.method === method && pattern.exec(path)
      if (!match) continue
      try {
        const fields = await endpoint({
          params: Object.fromEntries(Object.entries(match.groups ?? {}).map(([name, value]) => [name, decodeURIComponent(value)])),
          query: Object.fromEntries(url.searchParams),
          data: readBody(await bodyOf(request), request.headers['content-type']),
          headers: request.headers as Record<string, string>,
          shop,
        })
        return envelope('000000', '成功', fields ?? {})
      } catch (error) {
        if (error instanceof Refusal) return envelope(error.code, error.message, error.fields)
        throw error
      }
    }
  }

  return {
    shop,
    async handle(request, response) {
      const url = new URL(request.url!, 'http://sandbox')
      const upload = shop.uploads[Number(/^\/static\/upload\/(\d+)/.exec(url.pathname)?.[1])]
      if (upload) {
        response.writeHead(200, { 'content-type': upload.type }).end(upload.content)
        return true
      }
      if (url.pathname.startsWith('/static/')) return sendFile(response, here('./static'), url.pathname.slice('/static'.length).replace(PICTURE_SIZE, ''))
      if (!url.pathname.startsWith(GATEWAY) && !url.pathname.startsWith('/capture/')) return false
      try {
        const body = await answer(request, url)
        if (!body) log(`no endpoint: ${request.method} ${url.pathname.replace(GATEWAY, '')}`)
        response.writeHead(body ? 200 : 404, { 'content-type': 'application/json; charset=utf-8' })
        response.end(JSON.stringify(body ?? {}))
      } catch (error) {
        log(`${request.method} ${url.pathname}`, error)
        response.writeHead(500).end()
      }
      return true
    },
  }
}

/** Serves a built app and the sandbox on one port. */
export async function serve(dist: string, port: number, options = {}) {
  const sandbox = await createSandbox(options)
  const server = createServer(async (request, response) => {
    if (await sandbox.handle(request, response)) return
    const path = new URL(request.url!, 'http://sandbox').pathname
    if (!sendFile(response, dist, path === '/' ? '/index.html' : path)) response.writeHead(404).end()
  })
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, () => resolve())
  })
  const address = server.address()
  return { ...sandbox, server, url: `http://localhost:${typeof address === 'object' ? address!.port : port}` }
}
