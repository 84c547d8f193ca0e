import { hereOnTop } from '@/kit/here'
import { openMiniProgram } from '@/platform/share'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'
import { tenant } from '@/tenant/profile'

interface MiniProgramPage {
  path?: string
  /** The mini program, when it isn't the tenant's own. */
  originalWxId?: string
  /** What the shopper is asked before the app is left. */
  dialogMsg?: string
}

/** Opens a page of a WeChat mini program when the shopper agrees. Resolves with whether it went there, or with nothing when it can't. */
export async function jumpMpPage({ path = 'pages/index/index', originalWxId, dialogMsg = '准备打开小程序' }: MiniProgramPage = {}): Promise<boolean | undefined> {
  const message = path.includes('pages/live') ? '直播功能只能在小程序中打开\n是否前往小程序' : dialogMsg
  const { componentAppId, componentAppType } = useOemConfig().storeOemConfig
  const id = originalWxId || componentAppId
  if (!id) {
    toast('未配置小程序')
    return
  }
  if (!await hereOnTop().confirm({ title: '提示', message, confirmButtonText: '是' })) return false
  try {
    await openMiniProgram({ id, path, type: componentAppType })
    return true
  } catch {
    toast('当前环境不支持微信操作!')
  }
}

/** Opens a live room, which only the tenant's mini program can show. */
export const toMpLiveRoom = (roomId: string | number) =>
  jumpMpPage({ path: `plugin-private://${tenant.deployment.LIVE_PLAYER_ID}/pages/live-player-plugin?room_id=${roomId}` })
