import { computed, watch } from 'vue'
import { request } from '@/gateway'
import { shared } from '@/lib/shared'
import { asIs, byName, hold, readAs, type Held } from '@/lib/shape'
import { appKey, storage } from '@/platform/storage'
import { has } from '@/tenant/template'
import { insist, sharedAnswer } from './sharedAnswer'

/** What the tenant has set up for its shop, and how it is until the tenant says so. */
const settings = {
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

  /** The tenant's mini program, and its kind. */
  componentAppId: String,
  componentAppType: 0,
  /** 1 a link and its QR code, 2 a card of the mini program. */
  shareType: Number,
  wxMiniProgramId: String,
  sellerLogo: String,
  sellerName: String,
  shareContent: String,
  /** 2 is the mode with exclusive guides. */
  model: Number,
  distributionName: String,
  distributionTemplet: String,
  shareBackgroupimg: String,
  shareBackgroupimgList: [''],
  shareColor: String,
  commissionBalanceUnit: String,
}
interface OemConfig extends Held<typeof settings> {}

const service = {
  /** Empty where the tenant has no online chat. */
  serviceDomain: '',
  serviceAppId: String,
  serviceAppKey: String,
  webCode: String,
  imUserKey: String,
  webLink: String,
}

async function fetchSettings() {
  const { data: { distributionConfig, shopConfig } } = await request('POST /oem/getOemConfigMap.do', {
    holds: { data: { distributionConfig: byName(asIs), shopConfig: byName(asIs) } }, needs: 'data', quiet: true,
  })
  return hold(settings, { ...distributionConfig, ...shopConfig })
}

const KEY = appKey('KX_oemConfig')
const DEFAULTS = hold(settings, {})

// The tenant may set up its shop differently for each shopper.
const useSettings = sharedAnswer(fetchSettings)

export const useServiceConfig = sharedAnswer(() => request('GET /api/udesk/getUdeskConfig', { holds: service }))

export const useOemConfig = shared(() => {
  const answer = useSettings()
  answer.data ??= readAs(settings, storage.get(KEY))
  watch(() => answer.data, data => { if (data) storage.set(KEY, data) })
  insist(answer)
  return {
    storeOemConfig: computed((): OemConfig => answer.data ?? DEFAULTS),
    /** The tenant has told how its shop is set up, now or at an earlier start. */
    isKnown: computed(() => !!answer.data),
    load: answer.load,
  }
})

/** What the tenant calls its agents. */
export const agentTitle = () => useOemConfig().storeOemConfig.distributionName || (has('promoterTitle') ? '品牌推广师' : '分销员')

/** What stands after an amount of earnings: the tenant's own unit, once the template has it in that place. */
export const earningsUnit = (place: 'commissionUnit' | 'walletUnit' | 'withdrawalUnit' = 'withdrawalUnit') =>
  has(place) ? useOemConfig().storeOemConfig.commissionBalanceUnit ?? '' : '元'
