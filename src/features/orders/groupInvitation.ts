import { credit } from '@/builder/share'
import { shareToWeChat } from '@/features/sharing'
import { imageUrl } from '@/gateway'
import { useOemConfig } from '@/store/oemConfig'
import type { GroupInfo } from './api'

/** Asks friends in a WeChat chat to join a group; whoever joins is credited to the shopper. It is a card only where the tenant says so. */
export const inviteToGroup = (orderId: string, { goods, marketShareConfig = {} }: GroupInfo) => shareToWeChat({
  title: marketShareConfig.shareTitle ?? '',
  content: marketShareConfig.shareSubTitle,
  imageUrl: imageUrl(goods[0]?.logo, { width: 320, height: 320 }),
  path: `/pages/store-order/assemble-order-detail?id=${orderId}&${credit()}`,
}, { asCard: Number(useOemConfig().storeOemConfig.shareType) === 2 })
