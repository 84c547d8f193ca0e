/*
 * Turns a failed call into one form post whose `content` is JSON text. Parameters, message,
 * answer, data and request headers pass through `tellable` before they are written into it.
 */
import { identity } from '@/gateway'
import type { AppEvents } from '@/lib/events'
import { tellable } from '@/lib/tellable'
import { stack } from '@/navigation'
import { app, os } from '@/platform/device'
import { tenant } from '@/tenant/profile'
import { tell } from './tell'
import { terminal } from './visit'

const env = tenant.profile

const deviceInfo = {
  system: os,
  appVersion: app.version,
  userAgent: navigator.userAgent,
  screen: `${screen.width}x${screen.height}`,
}

/** Tells the tenant of a failed call, of which only what may be told goes out. */
export function reportFailure({ endpoint, params = {}, query, data = query, failure }: AppEvents['callFailed']) {
  const values = tellable(params) as Record<string, unknown>
  const { message, code, json } = failure
  // With `id` 5, `GET /order/{id}` gives the `eventId` `/order/5`; a name without a value keeps
  // its braces. An `Error` goes in as a string, since JSON would make it `{}`. Pages `/a`, `/b` on
  // the stack become `b;a`.
  const content = JSON.stringify({
    eventId: endpoint.split(' ')[1]!.replace(/\{(\w+)\}/g, (place, name: string) => String(values[name] ?? place)),
    message: JSON.stringify({ message: tellable(message, true), code, json: json instanceof Error ? tellable(String(json), true) : tellable(json) }),
    other: data && JSON.stringify(tellable(data)),
    platform: env.PLATFORM,
    deviceInfo,
    currentPage: stack.value.map(page => page.path.slice(1)).reverse().join(';'),
    env: 'production',
    baseApi: env.API_HOST,
    oemId: env.PACK_OEM_ID,
    requestHeader: tellable(identity()),
    terminalInfo: terminal(),
  })
  return tell('POST /capture/errorReport', { content }, { body: 'form' })
}
