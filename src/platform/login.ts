import type { ChatApp } from './share'
import { choose, vendor } from './vendor'

/** Who somebody is to a chat app. The plugin gives QQ's users the union id that QQ's open platform knows them by. */
export interface ChatUser {
  openId: string
  unionId: string
  nickName: string
  gender: number
  avatarUrl: string
}

const standInUser = (id: string, nickName: string, gender: number): ChatUser =>
  ({ openId: `open-${id}`, unionId: `union-${id}`, nickName, gender, avatarUrl: '' })

const service = vendor('AppLogin', {
  login: async ({ provider }: { provider: ChatApp, scope: string }): Promise<{ user?: ChatUser }> => ({
    user: await choose(provider === 'qq' ? 'QQ登录' : '微信登录', '以谁的账号登录？', {
      '李雷（老用户）': standInUser(`${provider}-lilei`, '李雷', 1),
      '韩梅梅（新用户）': standInUser(`${provider}-hanmeimei`, '韩梅梅', 2),
      取消: undefined,
    }),
  }),
  authorize: async (): Promise<{ grant?: WeixinGrant }> => ({
    grant: await choose('微信授权', '允许获取你的昵称和头像？', { 允许: { code: 'code', encryptedData: 'data', iv: 'iv' }, 拒绝: undefined }),
  }),
})

/** WeChat's word for who its user is. The gateway takes it to WeChat, which tells it more. */
export interface WeixinGrant {
  code: string
  encryptedData: string
  iv: string
}

/** Lets the shopper log in at a chat app. Resolves with nothing when they changed their mind, rejects when the app refused. */
export const loginWith = async (provider: ChatApp): Promise<ChatUser | undefined> =>
  (await service(apps => apps.login({ provider, scope: 'auth_user' }))).user

/** Asks the shopper's WeChat for its word; nothing when they said no. */
export const authorizeWeixin = async (): Promise<WeixinGrant | undefined> => (await service(apps => apps.authorize())).grant
