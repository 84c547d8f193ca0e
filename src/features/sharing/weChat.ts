import { pageLink } from '@/builder/share'
import type { ShareRecord } from '@/navigation'
import { isInstalled } from '@/platform/openUrl'
import { canShare, share, type ShareScene } from '@/platform/share'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'

/** Whether the tenant passes pages on as those of its mini program, as it does with one unless it says otherwise; else they are web pages. */
export function sharesMiniProgram() {
  const { shareType, componentAppId } = useOemConfig().storeOemConfig
  return Number(shareType ?? (componentAppId ? 2 : 1)) === 2
}

/** Sends a page to friends; true when it went. A chat can hold a card of the mini program, the moments only a link. */
export async function shareToWeChat(
  { title, content: summary = '', imageUrl, path = '/pages/index/index' }: ShareRecord,
  { scene = 'WXSceneSession', asCard = scene === 'WXSceneSession' && sharesMiniProgram() }: { scene?: ShareScene, asCard?: boolean } = {},
) {
  if (!canShare || !await isInstalled('weixin')) {
    toast(canShare ? '请安装微信' : '请在手机App中分享到微信')
    return false
  }
  const { sellerLogo = '', componentAppId = '', componentAppType = 0 } = useOemConfig().storeOemConfig
  const message = { scene, title, imageUrl: imageUrl || sellerLogo } as const
  const href = pageLink(path)
  return share(asCard
    ? { ...message, kind: 'miniProgram', miniProgram: { id: componentAppId, path, type: Number(componentAppType), webUrl: href } }
    : { ...message, kind: 'web', summary, href })
}
