import { shallowRef } from 'vue'
import { guardLogin, identity } from '@/gateway'
import { hereOnTop } from '@/kit/here'
import { topPage, type Page } from '@/navigation'
import { openUrl } from '@/platform/openUrl'
import { hasServiceChat, openServiceChat } from '@/platform/serviceChat'
import { hideLoading, showLoading, toast } from '@/platform/toast'
import { useServiceConfig } from '@/store/oemConfig'
import { useUser } from '@/store/user'
import { tenant } from '@/tenant/profile'
import { has } from '@/tenant/template'

/** What the shopper asks about. Texts, as customer service reads them. */
export interface Inquiry {
  product?: { title: string, image?: string, url: string, price: string }
  order?: { orderNo: string, orderTitle: string, orderPrice: string, orderStatus: string, orderPayTime: string, orderTime: string }
  /** Opens a link that was tapped in the chat. */
  onLink?: (url: string) => void
}

/** An inquiry that can be made by phone or in the chat; a sheet over its page asks which. */
export const undecided = shallowRef<Inquiry & { page: Page }>()

export const callService = () => openUrl(`tel:${useUser().storeUserInfo.kefuTel}`)

/** The chat's account, which may have changed, so it is asked for each time. The shopper waits for it where they are. */
async function fetchAccount() {
  const account = useServiceConfig()
  showLoading()
  await account.load()
  hideLoading()
  return account.data
}

/** Opens the online chat, unless the shopper has gone on meanwhile. */
export async function openChat({ product, order, onLink }: Inquiry = {}) {
  const here = hereOnTop()
  const account = await fetchAccount()
  if (!account || !here.isHere()) return
  const { serviceDomain, serviceAppId, serviceAppKey } = account
  const { userNickName, merchantMobile, merchantLogo } = useUser().storeUserInfo
  await openServiceChat({
    type: order ? '2' : product ? '1' : '0',
    user: { nickName: userNickName, mobile: merchantMobile, avatar: merchantLogo },
    config: { domain: serviceDomain, appKey: serviceAppKey, appId: serviceAppId, sdkToken: identity().userId },
    order: { ...order, orderUrl: '', orderRemark: '' },
    product: { productTitle: product?.title, productImageUrl: product?.image, productURL: product?.url, productDetail: product?.price },
  }, onLink)
}

async function offersChat(hasPhone: boolean) {
  if (!hasServiceChat) return false
  if (!has('serviceConfig')) return tenant.deployment.hasChat
  const account = useServiceConfig()
  // Right after the start nobody may have asked yet; who can call needn't wait for it.
  if (!account.data && !hasPhone) await fetchAccount()
  return !!account.data?.serviceDomain
}

/** Brings the shopper to the shop's customer service, by the way that the tenant offers. */
export const launchServer = (inquiry: Inquiry = {}) => guardLogin(async () => {
  const here = hereOnTop()
  const { kefuTel } = useUser().storeUserInfo
  const hasChat = await offersChat(!!kefuTel)
  if (!here.isHere()) return
  if (hasChat && kefuTel) undecided.value = { ...inquiry, page: topPage.value! }
  else if (hasChat) openChat(inquiry).catch(() => {})
  else if (kefuTel) callService()
  else toast('暂无客服联系方式~')
})
