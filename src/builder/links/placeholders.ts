import { identity } from '@/gateway'
import { webUrl } from '@/lib/webUrl'
import { tenant } from '@/tenant/profile'

const SECRETS = ['token', 'secretCode']

/** Whether an address lies on one of the tenant's own hosts. */
const isOwnHost = (link: string) => Object.values(tenant.profile).some(value => webUrl(value)?.host === webUrl(link)?.host)

/**
 * Fills `{token}`, `{oemId}` and the like in a link with who is calling. The login goes out only where nobody can read
 * it on the way, and with a link that the merchant didn't write only to the tenant's own hosts.
 */
export function fillPlaceholders(link: string, fromMerchant: boolean): string {
  const fields = identity()
  const keepsSecrets = webUrl(link)?.protocol === 'http:' || !fromMerchant && !isOwnHost(link)
  return link.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const value = keepsSecrets && SECRETS.includes(name) ? undefined : fields[name]
    return value === undefined ? placeholder : encodeURIComponent(value)
  })
}
