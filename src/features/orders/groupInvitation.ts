import { credit } from '@/builder/share'
import { shareToWeChat } from '@/features/sharing'
import type { GroupInfo } from './records'

/** Asks friends in a WeChat chat to join a group; whoever joins is credited to the shopper. */
export const inviteToGroup = (orderId: string, { goods, marketShareConfig }: GroupInfo) => shareToWeChat({
  title: marketShareConfig.shareTitle,
  content: marketShareConfig.shareSubTitle,
  imageUrl: goods[0]?.logo,
  path: `/pages/store-order/assemble-order-detail?id=${orderId}&${credit()}`,
})
