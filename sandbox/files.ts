/*
 * Sends files, texts and resized pictures over HTTP. Callers give a folder and a path; sendFile
 * and sendPicture answer false without touching the response when there is no such file, so the
 * caller can still reply. Names that carry a content hash are cached for long and compressed once,
 * while other texts are compressed anew for each request. Resized pictures are kept in memory
 * under their full address.
 */
import { readFileSync, statSync } from 'node:fs'
import type { ServerResponse } from 'node:http'
import { extname, join, normalize } from 'node:path'
import { brotliCompressSync, constants, gzipSync } from 'node:zlib'
import sharp from 'sharp'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8', '.js': 'text/javascript', '.css': 'text/css', '.json': 'application/json',
  '.svg': 'image/svg+xml', '.png': 'image/png', '.jpg': 'image/jpeg', '.webp': 'image/webp', '.woff2': 'font/woff2', '.mp4': 'video/mp4',
}

function findFile(folder: string, path: string) {
  const file = join(folder, normalize(decodeURIComponent(path)))
  // Without an entry statSync gives undefined instead of throwing, so a missing file and a folder
  // both end as undefined.
  return file.startsWith(folder) && statSync(file, { throwIfNoEntry: false })?.isFile() ? file : undefined
}

const takes = ({ req }: ServerResponse, encoding: 'br' | 'gzip') => !!req.headers['accept-encoding']?.includes(encoding)
const brotli = (text: string | Buffer, quality: number) => brotliCompressSync(text, { params: { [constants.BROTLI_PARAM_QUALITY]: quality } })

/** Sends a text as small as whoever asks for it takes it. */
export function sendText(response: ServerResponse, text: string | Buffer, headers: Record<string, string>, status = 200) {
  // Brotli wins whenever it is accepted, whatever the order in the request's header. With neither,
  // the text goes out as it is and without a content-encoding.
  const encoding = (['br', 'gzip'] as const).find(encoding => takes(response, encoding))
  response.writeHead(status, { ...headers, ...encoding && { 'content-encoding': encoding } })
  response.end(encoding === 'br' ? brotli(text, 6) : encoding ? gzipSync(text) : text)
}

/** Files whose names change with their content: they are compressed once, and as well as can be. */
const compressed = new Map<string, Buffer>()

function sendLasting(response: ServerResponse, file: string, headers: Record<string, string>) {
  // Quality 11 is slow, which pays off as it runs once per file. An entry stays until the process
  // ends, so new content under the same name would not be noticed.
  if (!compressed.has(file)) compressed.set(file, brotli(readFileSync(file), 11))
  response.writeHead(200, { ...headers, 'content-encoding': 'br' }).end(compressed.get(file))
}

export function sendFile(response: ServerResponse, folder: string, path: string): boolean {
  const file = findFile(folder, path)
  if (!file) return false
  // Looks for a hyphen and eight signs before the extension: index-BxK3f9_2.js counts, tea.webp
  // does not. Any eight letters will do, so a file that may change must not be named like
  // tea-mountain.png, or browsers keep it for a year.
  const isLasting = /-[\w-]{8}\.\w+$/.test(file)
  const cache = isLasting ? 'max-age=31536000, immutable' : 'no-cache'
  const type = TYPES[extname(file)] ?? 'application/octet-stream'
  const headers = { 'content-type': type, 'cache-control': cache }
  // Lasting files of any type take this way if brotli is accepted; otherwise they go on below like
  // the rest, still with the long cache time.
  if (isLasting && takes(response, 'br')) sendLasting(response, file, headers)
  else if (/text|svg|json/.test(type)) sendText(response, readFileSync(file), headers)
  else response.writeHead(200, headers).end(readFileSync(file))
  return true
}

/** A picture's address may end in the size in which it is shown. */
const SIZED = /^(.+?)\/(?:w(\d+)|h(\d+)|(\d+)x(\d+)(\/fitCenter)?)$/

/**
 * Holds promises, not finished pictures, so requests that arrive during a resize wait for the same
 * one.
 */
const resized = new Map<string, Promise<Buffer>>()

/** Sends a picture in the size that its address asks for, as the tenant's picture host does. */
export async function sendPicture(response: ServerResponse, folder: string, path: string): Promise<boolean> {
  // One pair of names serves all three forms. tea.png/w300 gives width 300 and no height;
  // tea.png/300x200/fitCenter gives both and sets contain. An address without a size matches
  // nothing, and name stays undefined.
  const [, name, w, h, width = w, height = h, contain] = SIZED.exec(path) ?? []
  const file = name && findFile(folder, name)
  // SVG scales by itself and is sent whole, with the size cut from its path. Addresses without a
  // size and missing files also go to sendFile, which answers false for the latter.
  if (!file || extname(file) === '.svg') return sendFile(response, folder, name ?? path)
  if (!resized.has(path)) {
    const fit = contain ? 'inside' : 'cover'
    // A side that is missing or 0 becomes null, and sharp then derives it from the other one. With
    // cover the picture fills the box and is cropped; with inside it keeps its whole content.
    // Pictures smaller than asked are not blown up.
    resized.set(path, sharp(file).resize(Number(width) || null, Number(height) || null, { fit, withoutEnlargement: true }).webp().toBuffer())
  }
  response.writeHead(200, { 'content-type': 'image/webp', 'cache-control': 'max-age=600' }).end(await resized.get(path))
  return true
}
