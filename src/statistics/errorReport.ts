import { identity } from '@/gateway'
import type { AppEvents } from '@/lib/events'
import { stack } from '@/navigation'
import { app, os } from '@/platform/device'
import { tenant } from '@/tenant/profile'
import { maskedJson } from './mask'
import { tell } from './tell'
import { terminal } from './visit'

const env = tenant.profile

const deviceInfo = {
  system: os,
  appVersion: app.version,
  userAgent: navigator.userAgent,
  screen: `${screen.width}x${screen.height}`,
}

/** Tells the tenant of a failed call, without the shopper's secrets. */
export function reportFailure({ endpoint, params = {}, query, data = query, failure }: AppEvents['callFailed']) {
  const values = JSON.parse(maskedJson(params)) as Record<string, unknown>
  const content = maskedJson({
    eventId: endpoint.split(' ')[1]!.replace(/\{(\w+)\}/g, (place, name: string) => String(values[name] ?? place)),
    message: JSON.stringify(failure),
    other: data && JSON.stringify(data),
    platform: env.PLATFORM,
    deviceInfo,
    currentPage: stack.value.map(page => page.path.slice(1)).reverse().join(';'),
    env: 'production',
    baseApi: env.API_HOST,
    oemId: env.PACK_OEM_ID,
    requestHeader: identity(),
    terminalInfo: terminal(),
  })
  return tell('POST /capture/errorReport', { content }, 'form')
}
