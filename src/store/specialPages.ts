import { request } from '@/gateway'
import { Link } from '@/lib/link'

const fetchLinks = () => request('POST /oem/getShopUrlConfigMap', { holds: { cardHomeUrl: Link, integralShopHomeUrl: Link } })
type Links = Awaited<ReturnType<typeof fetchLinks>>
let known: Links | undefined

/** The tenant's own page for gift cards or for points; nothing while it has none. */
export async function fetchSpecialPage(name: keyof Links) {
  if (!known?.[name]) known = await fetchLinks()
  return known[name]
}
