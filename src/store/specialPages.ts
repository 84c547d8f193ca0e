import { request } from '@/gateway'
import { asIs } from '@/lib/shape'

const fetchLinks = () => request('POST /oem/getShopUrlConfigMap', { holds: { cardHomeUrl: asIs, integralShopHomeUrl: asIs } })
let known: Awaited<ReturnType<typeof fetchLinks>> | undefined

/** The tenant's own pages for gift cards and for points, as links for the link router; empty where it has none. */
export async function fetchSpecialPage(name: keyof Awaited<ReturnType<typeof fetchLinks>>) {
  if (!known?.[name]) known = await fetchLinks()
  return known[name]
}
