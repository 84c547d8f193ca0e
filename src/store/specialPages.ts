import { request } from '@/gateway'
import { Link } from '@/lib/link'

const fetchLinks = () => request('POST /oem/getShopUrlConfigMap', { holds: { cardHomeUrl: Link, integralShopHomeUrl: Link } })
let known: Awaited<ReturnType<typeof fetchLinks>> | undefined

/** The tenant's own pages for gift cards and for points; nothing where it has none. */
export async function fetchSpecialPage(name: keyof Awaited<ReturnType<typeof fetchLinks>>) {
  if (!known?.[name]) known = await fetchLinks()
  return known[name]
}
