import { pageLink } from '@/builder/share'
import { imageUrl } from '@/gateway'
import type { ShareRecord } from '@/navigation'
import { isInstalled } from '@/platform/openUrl'
import { canShare, share, type ShareScene } from '@/platform/share'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'

/** Whether the tenant passes pages on as those of its mini program; else they are web pages. */
export const sharesMiniProgram = () => useOemConfig().storeOemConfig.shareType === 2

/** Sends a page to friends; true when it went. A chat can hold a card of the mini program, if the tenant has one, the moments only a link. */
export async function shareToWeChat(
  { title, content: summary = '', imageUrl: picture, path = '/pages/index/index' }: ShareRecord,
  { scene = 'WXSceneSession', asCard }: { scene?: ShareScene, asCard?: boolean } = {},
) {
  if (!canShare || !await isInstalled('weixin')) {
    toast(canShare ? '请安装微信' : '请在手机App中分享到微信')
    return false
  }
  const config = useOemConfig()
  if (!config.isKnown) await config.load()
  const { sellerLogo = '', componentAppId, componentAppType } = config.storeOemConfig
  const id = asCard ?? (scene === 'WXSceneSession' && sharesMiniProgram()) ? componentAppId : undefined
  // WeChat takes small pictures only: wide ones on cards, square ones beside links.
  const thumbnail = imageUrl(picture || sellerLogo, id ? { width: 300, height: 240 } : { width: 200, height: 200 })
  if (!thumbnail) {
    toast('分享缩略未配置,请联系客服')
    return false
  }
  const message = { scene, title, imageUrl: thumbnail } as const
  const href = pageLink(path)
  return share(id
    ? { ...message, kind: 'miniProgram', miniProgram: { id, path, type: componentAppType, webUrl: href } }
    : { ...message, kind: 'web', summary, href })
}
