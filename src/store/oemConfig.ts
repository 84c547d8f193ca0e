import { shallowRef } from 'vue'
import { request } from '@/gateway'
import { appEvents } from '@/lib/events'
import { shared } from '@/lib/shared'
import { has } from '@/tenant/template'

/** What the tenant turns on and off, and how it is until the tenant says so. */
const SWITCHES = {
  isShowSalesVolume: true,
  isShowStock: true,
  isShowComment: true,
  /** Goods list their coupons, activities and services. */
  productIsActivity: true,
  /** Goods show the nearest store. */
  isShowSaleroom: false,
  /** The shop sells from abroad: customs want to know who buys. */
  isHaitao: false,
  /** Shoppers tell of their children. */
  isShowExclusiveInfo: false,
  /** Agents don't see what they have earned. */
  showCommissionBalanceDisable: false,
}
type Switch = keyof typeof SWITCHES

/** A code, or its text. */
type Code = number | string

/** What the tenant has set up for its shop. Nothing is known until the first answer, so every key may be missing. */
export interface OemConfig extends Partial<Record<Switch, Code>> {
  componentAppId?: string
  componentAppType?: Code
  tencentYoushuAppId?: string
  /** 1 a link and its QR code, 2 a card of the mini program. */
  shareType?: Code
  wxMiniProgramId?: string
  sellerLogo?: string
  sellerName?: string
  shareContent?: string
  /** 2 is the mode with exclusive guides. */
  model?: Code
  distributionName?: string
  distributionTemplet?: string
  shareBackgroupimg?: string
  shareBackgroupimgList?: string[]
  shareColor?: string
  commissionBalanceUnit?: string
}

export interface ServiceConfig {
  /** Empty where the tenant has no online chat. */
  serviceDomain: string
  serviceAppId?: string
  serviceAppKey?: string
  webCode?: string
  imUserKey?: string
  webLink?: string
}

/** A link for the link router. */
type Link = string | object

export type SpecialPage = 'gift_card_store' | 'point_store'

export const useOemConfig = shared(() => {
  const storeOemConfig = shallowRef<OemConfig>({})
  const isOn = (name: Switch) => !!Number(storeOemConfig.value[name] ?? SWITCHES[name])
  /** How customer service is reached online; unknown until the gateway has told it. */
  const udeskConfig = shallowRef<ServiceConfig>()
  const specialPagesUrl = shallowRef<Record<SpecialPage, Link>>({ gift_card_store: '', point_store: '' })

  async function getOemConfig() {
    const answer: { data: Record<'distributionConfig' | 'shopConfig', OemConfig | undefined> } =
      await request('POST /oem/getOemConfigMap.do', { holds: { data: {} } })
    storeOemConfig.value = { ...answer.data.distributionConfig, ...answer.data.shopConfig }
    return answer.data
  }

  // The tenant may set up its shop differently for each shopper.
  for (const change of ['shopperChanged', 'loginOut'] as const) appEvents.on(change, () => void getOemConfig().catch(() => {}))

  async function getUDeskCommonConfigData() {
    const answer: ServiceConfig = await request('GET /api/udesk/getUdeskConfig')
    return udeskConfig.value = answer
  }

  /** The link of a special page; empty where the tenant has none. */
  async function getSpecialPagesUrl(page: SpecialPage) {
    if (!specialPagesUrl.value[page]) {
      const answer: { cardHomeUrl: Link, integralShopHomeUrl: Link } = await request('POST /oem/getShopUrlConfigMap')
      specialPagesUrl.value = { gift_card_store: answer.cardHomeUrl, point_store: answer.integralShopHomeUrl }
    }
    return specialPagesUrl.value[page]
  }

  return { storeOemConfig, isOn, udeskConfig, specialPagesUrl, getOemConfig, getUDeskCommonConfigData, getSpecialPagesUrl }
})

/** What stands after an amount of earnings: the tenant's own unit, once the template has it in that place. */
export const earningsUnit = (place: 'commissionUnit' | 'walletUnit' | 'withdrawalUnit' = 'withdrawalUnit') =>
  has(place) ? useOemConfig().storeOemConfig.commissionBalanceUnit ?? '' : '元'
