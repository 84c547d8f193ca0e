import { goodsPage, SEARCH, searchBody, type GoodsPage, type Search } from '@/features/catalogue'
import { identity, oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import type { PageAnswer } from '@/lib/paging'
import { hold } from '@/lib/shape'
import { action } from '@/store/action'
import { PAGED, type Page } from '@/store/pages'
import { has } from '@/tenant/template'

interface Paging { page: number, pageSize: number }
type Order = 'asc' | 'desc'

/** Counts, and amounts in cents. */
export interface CentreFigures {
  earnTodaySum?: number
  earnAllSum?: number
  earningAllSum?: number
  firstOrderToday?: number
  firstOrderAll?: number
  clientToday?: number
  clientAll?: number
  availableBalance?: number
  goodsNum?: number
}

const statistics = <Figures>(kind: '1' | '2' | '3'): Promise<Figures> =>
  oldRequest<{ data?: Figures }>('GET /api/distributionStatistics/getStatistics/{kind}', { params: { kind } }).then(({ data }) => data ?? {} as Figures)

export const getCenterData = () => statistics<CentreFigures>('1')
export const getTodayDetailData = () => statistics<Record<string, number | undefined>>('2')
export const getTotalDetailData = () => statistics<Record<string, number | undefined>>('3')

/** An order on which an agent earns. */
export interface CommissionOrder {
  orderId: string
  /** 1 when an own customer ordered, anything else through an invited agent. */
  stage: number
  status: number
  productPic?: string
  productName?: string
  orderAmt?: number
  amt?: number
  placeAnOrderTime?: string | number
  createTime?: string | number
  sourceMerchantName?: string
  sourceMerchantMobile?: string
}
export interface OrderTotals { totalOrderAmt?: number, totalProfitAmt?: number, totalOrderNumber?: number }
export interface OrderQuestion { tab: number, beginDate: string, endDate: string, timeSort: Order, filterList: Id[] }

export function getOrderList({ tab, ...data }: OrderQuestion, paging: Paging): Promise<PageAnswer<CommissionOrder> & { stat?: OrderTotals }> {
  const params = { ...paging, tab }
  if (has('agentFilters')) return oldRequest('POST /api/distributionOrder/list/{page}/{pageSize}/{tab}', { params, data })
  const { beginDate, endDate } = data
  return has('commissionPeriod')
    ? oldRequest('POST /api/distributionOrder/myDistributionOrderList/{page}/{pageSize}/{tab}', { params, body: 'form', data: { beginDate, endDate } })
    : oldRequest('GET /api/distributionOrder/myDistributionOrderList/{page}/{pageSize}/{tab}', { params })
}

export interface CommissionLine {
  id: Id
  logo: string
  name: string
  skuName: string
  isGive?: number
  actualAmt: number
  num: number
  profitAmt?: Id
  profitStatus?: string
  remark?: string
}
export const getDistributionOrderDetail = (orderType: string, orderId: string): Promise<{ list: CommissionLine[] }> =>
  oldRequest('GET /api/distributionOrder/myDistributionOrderDetail/{orderType}/{orderId}', { params: { orderType, orderId }, query: { orderType, orderId } })

/** Whoever is bound to an agent or a guide. */
export interface Customer {
  merchantId: Id
  merchantHead?: string
  merchantLogo?: string
  userNickname?: string
  userMobile?: string
  /** 2 when they are bound to the agent whose number is `refUserMobile`. */
  status?: number
  refUserMobile?: string
  /** What they think of their guide, in stars. */
  score?: number
  /** 0 while the agent earns on their orders. */
  validityFlag?: number
  validityTime?: string
  /** 1 when that ends soon. */
  validityType?: number
  bindTime?: string
  protectTime?: string
  protectType?: number | boolean
  /** Whether they bought something in the last 30 days. */
  trade?: number | boolean
}
export interface CustomerQuestion { timeSort: Order, filterList: Id[] }

export const getMyConsumerList = (data: CustomerQuestion, paging: Paging): Promise<PageAnswer<Customer>> =>
  oldRequest('POST /api/distributionUser/myConsumerListV2/{page}/{pageSize}', { params: { ...paging }, data })

/** All customers (`expireType` 0), those who count (1) or no longer do (2); with `dateType` 1 only today's. */
export const getConsumersByState = (state: { expireType: number, dateType: number }, paging: Paging): Promise<PageAnswer<Customer>> =>
  oldRequest('GET /api/distributionUser/myConsumerList/{page}/{pageSize}/{expireType}/{dateType}', { params: { ...paging, ...state } })

/** The customer with a mobile number, if there is one. */
export async function searchCustomer(mobile: string): Promise<Customer | undefined> {
  const call = { params: { mobile }, query: { mobile } }
  if (has('agentFilters')) {
    const customer = await oldRequest<Customer>('GET /api/distributionUser/userSearchV2/{mobile}', call)
    return customer.merchantId ? customer : undefined
  }
  const customer = await oldRequest<Customer>('GET /api/distributionUser/userSearch/{mobile}', call)
  const status = Number(customer.status)
  return status ? { ...customer, status, merchantHead: customer.merchantLogo } : undefined
}

const ownId = () => identity().merchantId ?? ''

export const getExclusiveUserList = ({ page, pageSize }: Paging, userMobile = ''): Promise<PageAnswer<Customer>> =>
  oldRequest('POST /api/exclusiveUser/getUserPage', { body: 'form', data: { page, pageSize, userMobile, exclusiveUserId: ownId() } })

export interface Agent { merchantHead?: string, userNickname?: string, userMobile?: string }
export const getMyDistributionSalerList = (): Promise<{ list: Agent[] }> => oldRequest('GET /api/distributionUser/myDistributionUserList')
export const getDistributionInfo = (userId: string): Promise<{ userNickname?: string }> =>
  oldRequest('GET /userCenter/getUserInf/{userId}', { params: { userId } })
export const bindDistributor = (sharerId: string) => oldRequest('GET /api/distributionUser/bindDistributionUser/{sharerId}', { params: { sharerId } })
export const getAgreementData = (): Promise<{ data?: string }> => oldRequest('POST /oem/getDistributionProtocol')

/** An exclusive guide's account, and the card that they write themselves. */
export interface Guide extends Agent { userId: Id }
export interface GuideCard { img?: string, name?: string, mobile?: string, weixin?: string, remark?: string }
export interface GuideAnswer { data?: Guide, info?: GuideCard }

export const getGuideById = (userId: string): Promise<GuideAnswer> =>
  oldRequest('GET /api/distributionUser/getDistributionUserInfoByUserId/{userId}', { params: { userId } })
export const getGuideByMobile = (mobile: string): Promise<GuideAnswer> =>
  oldRequest('GET /api/distributionUser/getDistributionUserInfoByMobile/{mobile}', { params: { mobile } })
export const getOwnCard = () => getGuideById(ownId())
export const saveExclusiveInfo = (data: Required<GuideCard>) => oldRequest('POST /api/exclusiveUser/saveExclusiveInfo', { data })

export const bindExclusiveRight = (userId: Id) => oldRequest('GET /api/distributionUser/bindExclusiveRight/{userId}', { params: { userId } })
export const unbindExclusiveRight = () => oldRequest('GET /api/distributionUser/unbindExclusiveRight')

/** A guide and a customer of theirs; whoever isn't named is the caller. */
export interface Pair { guideId?: Id, customerId?: Id }
const pairData = ({ guideId = ownId(), customerId = ownId() }: Pair) => ({ merchantId: customerId, exclusiveUserId: guideId })

export interface GuidedOrder {
  orderId: string
  orderAmt: number
  /** In stars; empty or 0 until the customer has given some. */
  score?: number
  goods: { id: Id, logo: string, name: string, skuName: string, productAmt: number, num: number }[]
}
export const getExclusiveOrderList = (pair: Pair, paging: Paging): Promise<PageAnswer<GuidedOrder>> =>
  oldRequest('POST /api/exclusiveUser/getOrderPage', { holds: { list: [{ goods: [] }] }, body: 'form', data: { ...paging, ...pairData(pair) } })
export const saveExOrderScore = (orderId: string, score: number) =>
  oldRequest('POST /api/exclusiveUser/saveOrderScore', { body: 'form', data: { orderId, score } })

export interface MonthScore { score?: number, remark?: string, createTime?: string }
export const getScoreMonthList = (pair: Pair, paging: Paging): Promise<PageAnswer<MonthScore>> =>
  oldRequest('POST /api/exclusiveUser/getScoreMonthPage', { body: 'form', data: { ...paging, ...pairData(pair) } })
export const saveScoreMonth = (data: { firstMerchantId: Id, remark: string, score: number }) =>
  oldRequest('POST /api/exclusiveUser/saveScoreMonth', { data })

/** Goods that an agent can promote. They are opened for themselves, not under an activity. */
export const listGoodsDistributionAction = action<Search, GoodsPage>(SEARCH, {
  defaults: PAGED, guest: true,
  read(answer) {
    const { list, ...page } = hold(goodsPage, answer)
    return { ...page, list: list.map(({ actId: _, ...goods }) => goods) }
  },
  fill: search => ({ data: searchBody({ defaultPartake: 1 }, search) }),
})

export const merchantRelationCountAction = action('POST /merchant/app/getMerchantRelationCountInf', { body: 'envelope' })
export const merchantRecommendListAction = action<Partial<Paging> & { type: Id }, Page<object>>(
  'POST /merchant/app/getMerchantRecommendList',
  { defaults: PAGED, body: 'envelope', fill: ({ page, ...rest }) => ({ data: { ...rest, pageNum: page } }) },
)

/** Makes the member whose code the shopper has scanned the one who recommended the shop to them. */
export const bindRecommender = (fromUserId: string) =>
  oldRequest('POST /api/goodsDistribution/create', { body: 'form', data: { fromUserId, toUserId: ownId(), goodsId: '0' }, mustLogin: true })
