import { identity } from '@/gateway'
import { isShareCurrentPage, onShare, topPage, type ShareRecord } from '@/navigation'
import { tellableUrl } from '@/navigation/tellableUrl'
import { analytics } from '@/statistics'
import { useOemConfig } from '@/store/oemConfig'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'
import { SPECIAL_PAGE, specialPage, type StoredPage } from './storedPage'

/** A page of the app as anybody's browser can open it. */
export function pageLink(path: string) {
  const { oemId, appCode } = identity()
  return `${tenant.profile.SHARE_HOST_HOST}?oemId=${oemId}&appCode=${appCode}#${path}`
}

/**
 * The picture of a code that opens a page of the tenant's mini program, which the gateway draws. The page gets `scene` as
 * it is. For the home page the gateway wants both in a form of their own.
 */
export function miniProgramCode(page: string, scene?: string, id = useOemConfig().storeOemConfig.wxMiniProgramId ?? '') {
  const address = `${tenant.profile.API_HOST}/api/wechatApplet/getWxaCodeImage?authorizerAppid=${encodeURIComponent(id)}&page=`
  if (page === '/pages/index/index') return `${address}pages/index/index&scene=${scene}`
  return `${address}${page}${scene === undefined ? '' : `&scene=${encodeURIComponent(scene)}`}`
}

/** The part of a shared address that credits the shopper; a guest is nobody. */
export const credit = () => `shareUserId=${identity().merchantId ?? ''}`

/** What a page is shared as that says nothing itself: as the page that it is, where it can stand alone, else as the shop. */
export function getMpShareConfig(): ShareRecord {
  const { sellerName, shareContent = '' } = useOemConfig().storeOemConfig
  // The home page's words, which nobody may have asked for yet.
  const home = specialPage(SPECIAL_PAGE.home).design.json?.pageInfo
  const title = home?.title || sellerName || topPage.value?.title || ''
  const address = has('shareCurrentPage') && isShareCurrentPage() ? tellableUrl(topPage.value!) : '/pages/index/index'
  const path = `${address}${address.includes('?') ? '&' : '?'}${credit()}`
  analytics.emit('page_share_app_message', { from_type: 'button', share_title: title, share_path: credit(), share_image_url: home?.shareIcon ?? '' })
  return { title, content: home?.shareDesc || shareContent, imageUrl: home?.shareIcon, path, query: credit() }
}

/** A merchant's page is shared as the page with its id, also where it is a tab here. */
export const useShareById = (source: StoredPage) => onShare(() => {
  const { title = '', shareDesc = '', shareIcon } = source.design.json?.pageInfo ?? {}
  const query = `id=${source.id}&${credit()}`
  return { title, content: shareDesc, imageUrl: shareIcon, path: `/pages/user-defined/user-defined?${query}`, query }
})
