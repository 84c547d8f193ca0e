import { choose, vendor } from './vendor'

/** What the people of customer service see of the shopper, and of the goods or the order that they ask about. */
export interface ServiceChat {
  /** "0" about nothing special, "1" about goods, "2" about an order. */
  type: string
  user: { nickName?: string, mobile?: string, avatar?: string }
  /** The tenant's account with the chat's vendor. */
  config: { domain: string, appKey?: string, appId?: string, sdkToken?: string }
  order: { orderNo?: string, orderTitle?: string, orderUrl: '', orderPrice?: string, orderStatus?: string, orderRemark: '', orderPayTime?: string, orderTime?: string }
  product: { productTitle?: string, productImageUrl?: string, productURL?: string, productDetail?: string }
}

interface ChatService {
  /** Opens the chat; `report` hears of each link that is tapped in it. */
  setUdeskConfig(chat: ServiceChat, report: (result: { url?: string }) => void): Promise<unknown>
}

const service = vendor<ChatService>('Hv-UdeskPlugin', {
  async setUdeskConfig({ product, order }, report) {
    const about = product.productTitle ?? order.orderTitle
    const answers = { 结束对话: '', ...product.productURL && { 点开商品链接: product.productURL } }
    report({ url: await choose('在线客服', about ? `正在咨询：${about}` : '您好，请问有什么可以帮您？', answers) })
  },
})

export const openServiceChat = (chat: ServiceChat, onLink?: (url: string) => void) =>
  service(plugin => plugin.setUdeskConfig(chat, ({ url }) => { if (url) onLink?.(url) }))
