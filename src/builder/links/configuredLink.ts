import type { Link } from '@/lib/link'
import { jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import { has } from '@/tenant/template'
import { takeLinkedCoupon } from './coupon'
import { jumpMpPage } from './miniProgram'
import { rechargeByLink } from './recharge'
import { urlLink } from './urlLink'

/** 2, a custom address, is what every other type is taken for. */
const URL_TYPE = { system: 1, customPage: 3, wxMiniProg: 4 }

const ACTION = { receiveCoupon: 0, jumpPage: 1, reCharge: 2, jumpMp: 3 }

/** Links within texts look the same, but aren't trusted with the login as those of the merchant's page designs are. */
type Origin = { fromMerchant: boolean }

function runSystemLink({ pageSkipType, definedUrl, callBackData: [item] }: Link, origin: Origin) {
  switch (pageSkipType) {
    case ACTION.jumpPage: return urlLink(definedUrl, origin)
    case ACTION.jumpMp: return void jumpMpPage({ path: definedUrl })
    case ACTION.receiveCoupon: return void (item && takeLinkedCoupon(item))
    case ACTION.reCharge: return void (item?.id && rechargeByLink(String(item.id)))
    default: toast('当前APP版本过低 请升级后重试')
  }
}

/** Does what a merchant's link says: opens a page, receives a coupon, starts a recharge or goes to the mini program. */
export function handleMultiRoleLink(link: Link | undefined, origin: Origin = { fromMerchant: true }) {
  if (!link) return
  const { urlType, definedUrl } = link
  switch (urlType) {
    case URL_TYPE.system: return runSystemLink(link, origin)
    case URL_TYPE.customPage: return void (definedUrl && jumpTo(`${has('decoratePages') ? '/pages/decorate/basic' : '/pages/user-defined/user-defined'}?id=${definedUrl}`))
    // Only a mini program can open another one.
    case URL_TYPE.wxMiniProg: return console.warn('a link to another mini program', link)
    default: return urlLink(definedUrl, origin)
  }
}
