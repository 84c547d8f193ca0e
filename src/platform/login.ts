import { isInstalled } from './openUrl'
import { hasPlugin, usePlugin } from './plugin'
import type { ChatUser, WeixinGrant } from './plugins'

/** Whether the shopper can log in with their account at a chat app here. */
export const canLoginWith = async (provider: 'weixin' | 'qq') => hasPlugin('AppLogin') && await isInstalled(provider === 'qq' ? 'mqq' : 'weixin')

/** Lets the shopper log in at a chat app. Resolves with nothing when they changed their mind, rejects when the app refused. */
export const loginWith = async (provider: 'weixin' | 'qq'): Promise<ChatUser | undefined> =>
  (await usePlugin('AppLogin', apps => apps.login({ provider, scope: 'auth_user' }))).user

export const canAuthorizeWeixin = hasPlugin('AppLogin')

/** Asks the shopper's WeChat for its word; nothing when they said no. */
export const authorizeWeixin = async (): Promise<WeixinGrant | undefined> => (await usePlugin('AppLogin', apps => apps.authorize())).grant
