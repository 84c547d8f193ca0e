import { webUrl } from '@/lib/webUrl'
import { jumpTo, parseUrl, switchTab } from '@/navigation'
import { openUrl } from '@/platform/openUrl'
import { categoryLink } from '@/store/categoryLink'
import { fillPlaceholders, merchantPage } from './placeholders'
import { findPlace, type Place } from './place'

function openPlace({ url, isTab }: Place) {
  if (!isTab) return jumpTo(url)
  const { path } = parseUrl(url)
  if (path === '/pages/category/category') categoryLink.give(url.split('?')[1] ?? '')
  switchTab(path)
}

const isWebAddress = (address: string) => /\.|^localhost$/.test(webUrl(address)?.hostname ?? '')

/** Addresses are seen, kept and passed on, so a web page's own stays as it is written until the page shows. */
function openAddress(link: string, fromMerchant: boolean) {
  const address = /^[a-z][a-z\d+.-]*:(?!\d)/i.test(link) ? link : `https://${link.replace(/^\/+/, '')}`
  if (!isWebAddress(address)) return openUrl(fillPlaceholders(link))
  if (fromMerchant) merchantPage.give(address)
  jumpTo(`/pages/webview/webview?src=${encodeURIComponent(address)}`)
}

/**
 * Opens a link in whatever form it came: a page of the app, of its shared web app or of the tenant's web shop, or any
 * web address. Links that the merchant set up go through `handleMultiRoleLink`, which trusts them with the login.
 */
export function urlLink(written: string, { fromMerchant = false } = {}) {
  // Whoever pastes an address often brings a blank along.
  const link = written?.trim()
  if (!link) return
  const place = findPlace(link)
  if (place) openPlace(place)
  else openAddress(link, fromMerchant)
}

/** Opens a link tapped in a customer-service chat; it may carry an in-app link as its first value. */
export function udeskLinkClick(link: string) {
  try {
    const first = decodeURIComponent(link.split('=')[1] ?? '')
    urlLink(first.includes('$router') ? first : link)
  } catch {
    console.warn('unreadable chat link', link.split('?')[0])
  }
}
