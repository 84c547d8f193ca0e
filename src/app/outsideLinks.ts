import { handleMultiRoleLink } from '@/builder/links'
import type { Link } from '@/lib/link'
import { jumpTo, parseUrl, stack, switchTab, topPage } from '@/navigation'
import { clearClipboard, readClipboard } from '@/platform/clipboard'
import { os } from '@/platform/device'
import { storage } from '@/platform/storage'
import { awayPayment } from '@/store/cashier'
import { userRelationHandle } from '@/store/relation'
import { tenant } from '@/tenant/profile'

const { GOODS_LINK, PAYMENT_RETURN_LINK } = tenant.deployment
const OWN_SITE = `${tenant.profile.SHARE_HOST_ORIGIN}/`

/** Opens something over what the shopper was doing. At the start of the app that is home, not the launch page. */
function openOver(open: () => void) {
  setTimeout(() => {
    if (topPage.value?.path === '/pages/ad/ad-splash') switchTab('/pages/index/index')
    open()
  }, 200)
}

/** Opens the link of a tapped push message. What it brings to a tab, such as a red envelope, shows over what the shopper was doing. */
export function openPushRouterUrl(link?: Link) {
  if (!link) return
  const [, ownPage] = /^\$router:\/(.+)/.exec(link.definedUrl) ?? []
  openOver(() => ownPage ? jumpTo(ownPage) : handleMultiRoleLink(link, { fromMerchant: false }))
}

/** UnionPay's app leads back to a shopper who paid with Alipay; only Android says how it went. */
function showPayment(errCode: string) {
  const error = errCode === '0000' ? '' : 'error=支付取消&'
  const result = `/pages/cashier/CashierResult?${error}jumpType=${awayPayment.jumpType.read()}&orderNo=${awayPayment.orderId.read()}`
  // The result takes the cashier's place.
  openOver(() => jumpTo(result, stack.value.length > 1 ? 'instead' : 'over'))
}

/** Does what a link says by which another app opened this one. Gives false when the app doesn't know it. */
export function openLaunchLink(link: string): boolean {
  const [address, pairs = ''] = link.split('?')
  const { query } = parseUrl(`?${pairs}`)
  if (address!.includes(PAYMENT_RETURN_LINK) && os === 'android' && query.errCode) {
    showPayment(query.errCode)
    return true
  }
  if (address !== GOODS_LINK) return false
  const { UID: shareUserId, ...rest } = query
  // Short links carry nothing but the goods, under a name of their own.
  const id = query.productId ?? Object.values(rest)[0]
  if (shareUserId) userRelationHandle({ shareUserId, productId: id })
  if (id) openOver(() => jumpTo(`/pages/goods/goods-detail?id=${id}`))
  return true
}

/** What a phone that doesn't let it be taken off the clipboard still has there, and which has been read already. */
let known: string | undefined

/** Foreign addresses may hold anything by the name of a channel, such as the secret for which a code was drawn. */
const withoutForeign = (text: string) =>
  text.replace(/(https?:\/\/|[\w-]+\.[\w.-]+[:/?])[!-~]*/gi, address => address.startsWith(OWN_SITE) ? address : '')

/** What shops and friends pass on is short. A page may have copied a book, whose reading would hold up the app. */
const LONGEST = 2000

async function look() {
  const text = (await readClipboard()).slice(0, LONGEST)
  // What else somebody has copied is their own.
  const token = withoutForeign(text)
  const channel = /chl=([^&\s#]+)/.exec(token)?.[1]
  if (channel) {
    storage.set('channel', channel)
    const shareUserId = /&uid=([^&=\s#]+)/i.exec(token)?.[1]
    if (/^chl=.*$/.test(text)) await clearClipboard()
    if (shareUserId) userRelationHandle({ shareUserId })
  }
  if (text === known) return
  known = text
  // What has been followed is taken off the clipboard: copied again, it is followed again.
  if (openLaunchLink(text)) await clearClipboard().then(() => { known = undefined }, () => {})
}

let looks = Promise.resolve()

/**
 * Reads what a share page or another shopper put on the clipboard: the channel they come from, or a goods link. One look
 * waits for the other, as it would still see what that is taking off.
 */
export function followClipboard() {
  looks = looks.then(look, look)
  return looks
}
