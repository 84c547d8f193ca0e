import { tenant } from '@/tenant/profile'
import { usePlugin } from './plugin'
import type { Plugins } from './plugins'

const { WX_KEY: appId, UNIVERSAL_LINK: universalLink } = tenant.profile

/** WeChat's kit looks at the phone as it begins. So it doesn't begin with the app but where it is needed: there the shopper has agreed. */
export const useWeChat = <Answer>(use: (weChat: Plugins['CapacitorWechat']) => Promise<Answer>) =>
  usePlugin('CapacitorWechat', async weChat => {
    await weChat.initialize({ appId, universalLink })
    return use(weChat)
  })
