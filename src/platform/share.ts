import { choose, vendor } from './vendor'

export type ChatApp = 'weixin' | 'qq' | 'sinaweibo'
const NAMES = { weixin: '微信', qq: 'QQ', sinaweibo: '新浪微博' }

/** Where in WeChat something goes: a chat, the moments, the favourites. */
export type ShareScene = 'WXSceneSession' | 'WXSenceTimeline' | 'WXSceneFavorite'

export type ShareMessage = { provider: ChatApp, scene?: ShareScene } & (
  | { kind: 'web', title: string, summary: string, href: string, imageUrl: string }
  | { kind: 'image', imageUrl: string }
  /** A card that opens a page of a mini program, or `webUrl` where there are none. */
  | { kind: 'miniProgram', title: string, imageUrl: string, miniProgram: MiniProgram & { webUrl: string } }
)

/** A page of a WeChat mini program; `type` names its version, 0 the released one. */
export interface MiniProgram { id: string, path: string, type: number }

const service = vendor('AppShare', {
  isInstalled: async (_: { app: ChatApp }) => ({ installed: true }),
  share: async (message: ShareMessage) => ({
    shared: await choose(`分享到${message.scene === 'WXSenceTimeline' ? '朋友圈' : NAMES[message.provider]}`, 'title' in message ? message.title : '图片', { 分享: true, 取消: false }),
  }),
  launchMiniProgram: async ({ path }: MiniProgram) => choose('微信小程序', path, { 返回商城: undefined }),
})

export const isInstalled = (app: ChatApp): Promise<boolean> =>
  service(apps => apps.isInstalled({ app })).then(({ installed }) => installed, () => false)

/** Shares through a chat app. False when the shopper changed their mind or the app refused. */
export const share = (message: ShareMessage): Promise<boolean> =>
  service(apps => apps.share(message)).then(({ shared }) => shared, () => false)

/** Opens a page of a mini program in WeChat; rejects where there is no WeChat. */
export const openMiniProgram = (page: MiniProgram): Promise<void> => service(apps => apps.launchMiniProgram(page))
