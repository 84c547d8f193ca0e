import { createHash } from 'node:crypto'
import type { Tenant } from './keys.ts'

/** Where an iPhone's package has the app. */
const OWN = "'self' capacitor://localhost"

/** Browsers that are too old can't read the app, so its page itself speaks to them. `at` came with the oldest that can. */
export const TOO_OLD = `[].at || document.write('<p style="margin: 40vh 24px 60vh; text-align: center">请更新手机系统或浏览器后再打开')`

/**
 * What a build may load and whom it may call, as its page tells the browser. Scripts come from the build alone, so
 * that no text from outside can bring one; pictures, videos and framed pages may be anybody's.
 */
export function policyOf({ profile, deployment }: Tenant): string {
  const { API_HOST, APPOINT_API_HOST, STATISTICS_API_HOST, IMAGE_CDN, SHARE_HOST_ORIGIN } = profile
  const named = [API_HOST, APPOINT_API_HOST, STATISTICS_API_HOST, IMAGE_CDN, SHARE_HOST_ORIGIN, ...Object.values(deployment.TEST_ENVS), `https://${deployment.OBJECT_STORAGE_HOST}`]
  const hosts = [...new Set(named.flatMap(address => /^https?:\/\/[^/]+/.exec(address) ?? []))]
  // Phones find a demo shop on this machine, without https.
  const anybody = API_HOST.startsWith('http:') ? 'https: http:' : 'https:'
  const rules = Object.entries({
    'default-src': "'none'",
    'script-src': `${OWN} 'sha256-${createHash('sha256').update(TOO_OLD).digest('base64')}'`,
    'style-src': OWN,
    // Merchants' texts have colours and sizes of their own.
    'style-src-attr': "'unsafe-inline'",
    'img-src': `${OWN} ${anybody} data: blob:`,
    'media-src': `${OWN} ${anybody} blob:`,
    'connect-src': `${OWN} ${hosts.join(' ')} data: blob:`,
    'frame-src': 'https: http:',
    'base-uri': "'none'",
    'form-action': "'none'",
  }).map(([what, whence]) => `${what} ${whence.replace(/ +/g, ' ')}`)
  // Merchants' older texts name their pictures by http, which iPhones would leave out. A demo shop may itself be served so.
  if (API_HOST.startsWith('https:')) rules.push('upgrade-insecure-requests')
  return rules.join('; ')
}
