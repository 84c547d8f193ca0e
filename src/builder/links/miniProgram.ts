import { openMiniProgram } from '@/platform/share'
import { toast } from '@/platform/toast'
import { useOemConfig } from '@/store/oemConfig'

interface MiniProgramPage {
  path?: string
  /** The mini program, when it isn't the tenant's own. */
  originalWxId?: string
}

/** Opens a page of a WeChat mini program. Resolves with whether it went there. */
export async function jumpMpPage({ path = 'pages/index/index', originalWxId }: MiniProgramPage = {}): Promise<boolean> {
  const { componentAppId, componentAppType } = useOemConfig().storeOemConfig
  const id = originalWxId || componentAppId
  if (!id) {
    toast('未配置小程序')
    return false
  }
  try {
    await openMiniProgram({ id, path, type: Number(componentAppType) || 0 })
    return true
  } catch {
    toast('当前环境不支持微信操作!')
    return false
  }
}
