import { unpack } from '@/lib/json'
import { jumpTo } from '@/navigation'
import { toast } from '@/platform/toast'
import { has } from '@/tenant/template'
import { takeLinkedCoupon } from './coupon'
import { jumpMpPage } from './miniProgram'
import { rechargeByLink } from './recharge'
import { urlLink } from './urlLink'

/** A link as merchants set it up in the page designer. Numbers may come as texts. */
export interface ConfiguredLink {
  urlType?: number | string
  /** What a system link does; without one it opens a page. */
  pageSkipType?: number | string | null
  /** The link text, the id of a custom page or the page of a mini program. */
  definedUrl?: string | null
  /** The coupon or the product of an action: the only element of a list, or of its JSON text. */
  callBackData?: unknown
}

/** 2, a custom address, is what every other type is taken for. */
const URL_TYPE = { system: 1, customPage: 3, wxMiniProg: 4 }

const ACTION = { receiveCoupon: 0, jumpPage: 1, reCharge: 2, jumpMp: 3 }

function actionItem(data: unknown) {
  const list = unpack(data)
  if (Array.isArray(list) && list[0]) return list[0]
  console.warn('no item in the link’s callBackData', data)
}

/** Links within texts look the same, but aren't trusted with the login as those of the merchant's page designs are. */
type Origin = { fromMerchant: boolean }

function runSystemLink({ pageSkipType, callBackData }: ConfiguredLink, definedUrl: string, origin: Origin) {
  const action = Number(pageSkipType ?? ACTION.jumpPage)
  if (action === ACTION.jumpPage) return urlLink(definedUrl, origin)
  if (action === ACTION.jumpMp) return void jumpMpPage({ path: definedUrl })
  if (action !== ACTION.receiveCoupon && action !== ACTION.reCharge) return toast('当前APP版本过低 请升级后重试')
  const item = actionItem(callBackData)
  if (!item) return
  if (action === ACTION.receiveCoupon) void takeLinkedCoupon(item)
  else if (item.id) void rechargeByLink(String(item.id))
}

/** Does what a merchant's link says: opens a page, receives a coupon, starts a recharge or goes to the mini program. */
export function handleMultiRoleLink(link: string | ConfiguredLink | undefined | null, origin: Origin = { fromMerchant: true }) {
  if (!link) return
  if (typeof link === 'string') return urlLink(link, origin)
  const definedUrl = link.definedUrl ?? ''
  switch (Number(link.urlType)) {
    case URL_TYPE.system: return runSystemLink(link, definedUrl, origin)
    case URL_TYPE.customPage: return void (definedUrl && jumpTo(`${has('decoratePages') ? '/pages/decorate/basic' : '/pages/user-defined/user-defined'}?id=${definedUrl}`))
    // Only a mini program can open another one.
    case URL_TYPE.wxMiniProg: return console.warn('a link to another mini program', link)
    default: return urlLink(definedUrl, origin)
  }
}
