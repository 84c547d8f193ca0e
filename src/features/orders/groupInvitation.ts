import { pageLink } from '@/builder/share'
import { identity, imageUrl } from '@/gateway'
import { share } from '@/platform/share'
import { useOemConfig } from '@/store/oemConfig'
import type { GroupInfo } from '@/store/orders'

const MINI_PROGRAM = 2

/** The group's page as friends open it; whoever joins is credited to the shopper. */
const pathOf = (orderId: string) => `pages/store-order/assemble-order-detail?id=${orderId}&shareUserId=${identity().merchantId ?? ''}`

/** Asks friends in a WeChat chat to join a group. */
export async function inviteToGroup(orderId: string, { goods, marketShareConfig = {} }: GroupInfo) {
  const { shareType, componentAppId = '', componentAppType = 0 } = useOemConfig().storeOemConfig
  const { shareTitle: title = '', shareSubTitle: summary = '' } = marketShareConfig
  const path = pathOf(orderId)
  const message = { provider: 'weixin', scene: 'WXSceneSession', title, imageUrl: imageUrl(goods[0]?.logo, { width: 320, height: 320 }) } as const
  const href = pageLink(`/${path}`)
  await share(Number(shareType) === MINI_PROGRAM
    ? { ...message, kind: 'miniProgram', miniProgram: { id: componentAppId, path, type: Number(componentAppType), webUrl: href } }
    : { ...message, kind: 'web', summary, href })
}
