import { isInstalled } from './openUrl'
import { hasPlugin, usePlugin } from './plugin'
import type { ChatUser, WeixinGrant } from './plugins'

const APPS = {
  weixin: { plugin: 'WeixinLogin', scheme: 'weixin' },
  qq: { plugin: 'QQLogin', scheme: 'mqq' },
} as const
type ChatApp = keyof typeof APPS

/** Whether the shopper can log in with their account at a chat app here. */
export const canLoginWith = async (app: ChatApp) => hasPlugin(APPS[app].plugin) && await isInstalled(APPS[app].scheme)

/** Lets the shopper log in at a chat app. Resolves with nothing when they changed their mind, rejects when the app refused. */
export const loginWith = async (app: ChatApp): Promise<ChatUser | undefined> =>
  (await usePlugin(APPS[app].plugin, chat => chat.login({ scope: 'auth_user' }))).user

export const canAuthorizeWeixin = hasPlugin('WeixinLogin')

/** Asks the shopper's WeChat for its word; nothing when they said no. */
export const authorizeWeixin = async (): Promise<WeixinGrant | undefined> => (await usePlugin('WeixinLogin', weChat => weChat.authorize())).grant
