import { webUrl } from '@/lib/webUrl'

/**
 * The web address that the page's own address carries as `src`. One that wasn't encoded has its query fields
 * beside `src`, and takes them along. Other addresses than web pages aren't shown.
 */
export function webAddress(pageUrl: string): string | undefined {
  const [, rest = ''] = /[?&]src=(.*)/.exec(pageUrl) ?? []
  if (webUrl(rest)) return rest
  try {
    const address = decodeURIComponent(rest.split('&')[0]!)
    return webUrl(address) ? address : undefined
  } catch {
    return undefined
  }
}
