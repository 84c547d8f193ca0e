import { openAlbumSettings, saveToAlbum } from '@/platform/album'
import { toast } from '@/platform/toast'
import { confirm } from './dialog'

/** Saves a picture on the shopper's wish and tells how it went. */
export async function saveImageToAlbum(url: string) {
  if (!url) return
  try {
    if (await saveToAlbum(url)) return toast('保存成功')
  } catch {
    return toast('保存失败，请重试')
  }
  const willing = await confirm({ title: '温馨提示', message: '您未打开相册权限,请到设置中心去打开权限' })
  if (willing) await openAlbumSettings()
}
