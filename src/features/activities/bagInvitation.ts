import { useUser } from '@/store/user'
import { tenant } from '@/tenant/profile'
import type { BagState } from './redBag'

/** A red envelope as friends see it in a chat: with the merchant's words and picture, where it has some. */
export const bagInvitation = ({ shareTitle, shareImg }: Partial<BagState> = {}) => ({
  title: shareTitle || `${useUser().storeUserInfo.userNickName ?? ''}给你发来一个红包，速抢！`,
  imageUrl: shareImg || `${tenant.profile.STATIC_HOST}/base/redBag/def_bg.png`,
})
