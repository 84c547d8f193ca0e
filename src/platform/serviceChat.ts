import { hasPlugin, usePlugin } from './plugin'
import type { ServiceChat } from './plugins'

const CHAT = 'Hv-UdeskPlugin'

export const hasServiceChat = hasPlugin(CHAT)

/** Opens the chat with customer service. `onLink` hears of each link that is tapped in it. */
export const openServiceChat = (chat: ServiceChat, onLink?: (url: string) => void) =>
  usePlugin(CHAT, plugin => plugin.setUdeskConfig(chat, ({ url }) => { if (url) onLink?.(url) }))
