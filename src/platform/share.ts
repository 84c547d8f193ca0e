import { plainUrl } from './openUrl'
import { hasPlugin } from './plugin'
import { useWeChat } from './weChat'

/** Where in WeChat something goes: a chat, the moments, the favourites. */
export type ShareScene = 'WXSceneSession' | 'WXSenceTimeline' | 'WXSceneFavorite'
const SCENES: ShareScene[] = ['WXSceneSession', 'WXSenceTimeline', 'WXSceneFavorite']

type ShareMessage = { scene?: ShareScene } & (
  | { kind: 'web', title: string, summary: string, href: string, imageUrl: string }
  | { kind: 'image', imageUrl: string }
  /** A card that opens a page of a mini program, or `webUrl` where there are none. */
  | { kind: 'miniProgram', title: string, imageUrl: string, miniProgram: MiniProgram & { webUrl: string } }
)

/** A page of a WeChat mini program; `type` names its version, 0 the released one. */
interface MiniProgram { id: string, path: string, type: number }

function wording(message: ShareMessage) {
  switch (message.kind) {
    case 'image': return { type: 'image', imageUrl: message.imageUrl } as const
    case 'web': return { type: 'link', title: message.title, description: message.summary, link: message.href, thumbUrl: message.imageUrl } as const
    case 'miniProgram': {
      const { title, imageUrl, miniProgram: { id, path, type, webUrl } } = message
      return {
        type: 'miniprogram', title, thumbUrl: imageUrl,
        miniProgramUsername: id, miniProgramPath: path, miniProgramType: type, miniProgramWebPageUrl: webUrl,
      } as const
    }
  }
}

/** Whether this phone can hand something to WeChat, if it has it. */
export const canShare = hasPlugin('CapacitorWechat')

/** Shares in WeChat. False when the shopper changed their mind or WeChat refused. */
export const share = (message: ShareMessage): Promise<boolean> =>
  useWeChat(weChat => weChat.share({ scene: SCENES.indexOf(message.scene ?? 'WXSceneSession'), ...wording({ ...message, imageUrl: plainUrl(message.imageUrl) }) }))
    .then(() => true, () => false)

/** Opens a page of a mini program in WeChat; rejects where there is no WeChat. */
export const openMiniProgram = async ({ id, path, type }: MiniProgram) => {
  await useWeChat(weChat => weChat.openMiniProgram({ username: id, path, type }))
}
