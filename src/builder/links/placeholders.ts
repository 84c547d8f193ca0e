import { identity } from '@/gateway'
import { webUrl } from '@/lib/webUrl'
import { handOff } from '@/store/handOff'
import { tenant } from '@/tenant/profile'

const SECRETS = ['token', 'secretCode']

/** The address that the merchant's own link has opened last. */
export const merchantPage = handOff('merchantPage', '')

function mayHaveLogin(address: string) {
  const { protocol, host } = webUrl(address) ?? {}
  return protocol === 'https:' && (merchantPage.read() === address || Object.values(tenant.profile).some(value => webUrl(value)?.host === host))
}

/**
 * Fills `{oemId}` and the like in an address with who is calling. The login is for the tenant's own hosts and for the
 * page that the merchant's own link leads to, and only where nobody can read it on the way.
 */
export function fillPlaceholders(address: string, { withLogin = mayHaveLogin(address) } = {}): string {
  const fields = identity()
  return address.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const value = !withLogin && SECRETS.includes(name) ? undefined : fields[name]
    return value === undefined ? placeholder : encodeURIComponent(value)
  })
}
