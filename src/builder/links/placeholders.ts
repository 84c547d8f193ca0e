import { identity } from '@/gateway'
import { webUrl } from '@/lib/webUrl'
import { tenant } from '@/tenant/profile'

const SECRETS = ['token', 'secretCode']

/** Whether an address lies on one of the tenant's own hosts, where what it carries can't be read on the way. */
function isOwnHost(link: string) {
  const url = webUrl(link)
  return url?.protocol === 'https:' && Object.values(tenant.profile).some(value => webUrl(value)?.host === url.host)
}

/**
 * Fills `{token}`, `{oemId}` and the like in a link with who is calling. A link that the merchant didn't write gets
 * the login only for the tenant's own hosts.
 */
export function fillPlaceholders(link: string, fromMerchant: boolean): string {
  const fields = identity()
  const keepsSecrets = !fromMerchant && !isOwnHost(link)
  return link.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const value = keepsSecrets && SECRETS.includes(name) ? undefined : fields[name]
    return value === undefined ? placeholder : encodeURIComponent(value)
  })
}
