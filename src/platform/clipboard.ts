import { isNative } from './device'
import { toast } from './toast'

const plugin = () => import('@capacitor/clipboard')

/** Copies a text and says so. */
export async function setClipboard(text: string, message = '复制成功') {
  try {
    // Safari lets the tap itself copy, not what has waited for a script first.
    if (isNative) await (await plugin()).Clipboard.write({ string: text })
    else await navigator.clipboard.writeText(text)
  } catch {
    return toast('复制失败')
  }
  toast(message)
}

/** The text on the clipboard. A browser is only asked where it wouldn't stop the shopper with a question. */
export async function readClipboard(): Promise<string> {
  try {
    if (!isNative && (await navigator.permissions.query({ name: 'clipboard-read' as PermissionName })).state !== 'granted') return ''
    const { Clipboard } = await plugin()
    const { value, type } = await Clipboard.read()
    return type === 'text/plain' ? value : ''
  } catch {
    return ''
  }
}

export async function clearClipboard() {
  const { Clipboard } = await plugin()
  await Clipboard.write({ string: '' })
}
