import { customerRecord, guides, midnight, profitOf, saleRecord, type Person, type Sale } from '../agency'
import { picture } from '../goods'
import { caller } from '../members'
import { dueOf, goodsOf } from '../orders'
import { pageOf, Refusal, type Call, type Endpoints } from '../protocol'
import { moment } from '../seed/activities'

const sum = (sales: Sale[]) => sales.reduce((total, { profit }) => total + profit, 0)

/** Only the demo member has anything to sell. */
const agencyOf = (call: Call) => {
  if (caller(call).agent) return call.shop.agency
  return { ...call.shop.agency, customers: [], sales: [], invited: [] }
}

/** Ids of members come with the digits of their merchant id or without. */
const plain = (id: unknown) => String(id).replace(/^10(?=86\d{3}$)/, '')

function guideBy({ shop }: Call, isIt: (person: Person) => boolean) {
  const member = shop.members.byId('86001')!
  const guide = [...guides, member].find(isIt)
  if (!guide) return {}
  const { nickname, mobile, head } = guide
  const userId = guide === member ? member.merchantId : guide.userId
  return {
    data: { userId, userNickname: nickname, userMobile: mobile, merchantHead: head, merchantLogo: head },
    info: shop.agency.cards.get(guide.userId),
  }
}

function earned(call: Call, since: number) {
  const { sales, customers, invited } = agencyOf(call)
  const valid = sales.filter(({ status, times }) => status !== 4 && times.createTime! >= since)
  const [own, through] = [1, 2].map(stage => valid.filter(sale => sale.stage === stage)) as [Sale[], Sale[]]
  const waiting = (some: Sale[]) => sum(some.filter(({ status }) => status === 1))
  return {
    all: sum(valid), waiting: waiting(valid), first: sum(own), firstWaiting: waiting(own), second: sum(through), secondWaiting: waiting(through),
    orders: valid.length, clients: customers.filter(customer => customer.since >= since).length, invited: invited.filter(agent => agent.since >= since).length,
  }
}

const inOrder = <T>(list: T[], timeSort: string) => timeSort === 'asc' ? [...list].reverse() : list

const dayOf = (time: number) => moment(time).slice(0, 10)

const PROFIT_STATES = { 1: '即将到账', 2: '已结算', 4: '无效订单' }
const TABS: Sale['status'][] = [1, 2, 4]

/** The shopper's orders that count for a guide: those that arrived. */
const guidedOrders = (call: Call) => {
  const { merchantId, exclusiveUserId } = call.data
  const { agency, members } = call.shop
  const orders = plain(exclusiveUserId) === '86001'
    ? agency.sales.filter(({ customer, status }) => customer.userId === merchantId && status !== 4)
    : members.byId(plain(merchantId))?.orders.filter(({ step }) => step === 'received' || step === 'commented') ?? []
  return orders.map(order => ({ orderId: order.orderId, orderAmt: dueOf(order), score: agency.scores.get(order.orderId) ?? 0, goods: goodsOf(order) }))
}

/** Agents, their customers and commissions; exclusive guides and their scores. */
export default {
  'GET /api/distributionStatistics/getStatistics/:kind': call => {
    const today = earned(call, midnight())
    const all = earned(call, 0)
    if (call.params.kind === '2') return { data: {
      earnTodaySum: today.all, earningTodaySum: today.waiting, firstEarnTodaySum: today.first, firstEarningToday: today.firstWaiting,
      secondEarnTodaySum: today.second, secondEarningToday: today.secondWaiting, clientToday: today.clients, inviteToday: today.invited,
    } }
    if (call.params.kind === '3') return { data: {
      earnAllSum: all.all, earningAllSum: all.waiting, firstEarnAllSum: all.first, firstEarningAll: all.firstWaiting,
      secondEarnAllSum: all.second, secondEarningAll: all.secondWaiting, clientAll: all.clients, inviteAll: all.invited,
    } }
    return { data: {
      earnTodaySum: today.all, earnAllSum: all.all, earningAllSum: all.waiting, firstOrderToday: today.orders, firstOrderAll: all.orders,
      clientToday: today.clients, clientAll: all.clients, availableBalance: caller(call).earnings, goodsNum: 36,
    } }
  },

  'POST /api/distributionOrder/list/:page/:pageSize/:tab': call => {
    const { beginDate, endDate, timeSort, filterList = [] } = call.data
    const { tab, ...page } = call.params
    const sales = agencyOf(call).sales.filter(({ stage, status, times }) => {
      const day = dayOf(times.createTime!)
      return filterList.includes(String(stage)) && (!Number(tab) || TABS[Number(tab) - 1] === status) && (!beginDate || day >= beginDate) && (!endDate || day <= endDate)
    })
    const stat = { totalOrderAmt: sales.reduce((total, sale) => total + dueOf(sale), 0), totalProfitAmt: sum(sales), totalOrderNumber: sales.length }
    return { ...pageOf(inOrder(sales, timeSort).map(saleRecord), page), stat }
  },
  'GET /api/distributionOrder/myDistributionOrderDetail/:type/:id': call => {
    const sale = call.shop.agency.saleBy(call.params.id!)
    if (!sale) throw new Refusal('200404', '订单不存在')
    return { list: sale.lines.map(line => ({
      id: line.id, logo: picture(line.item), name: line.item.name, skuName: line.sku.skuName, isGive: 0, actualAmt: line.price, num: line.num,
      profitAmt: `${(profitOf(line, sale.stage) / 100).toFixed(2)}元`, profitStatus: PROFIT_STATES[sale.status], remark: sale.status === 4 ? '订单已取消' : '确认收货7天后结算',
    })) }
  },

  'POST /api/distributionUser/myConsumerListV2/:page/:pageSize': call => {
    const { timeSort, filterList = [] } = call.data
    const { customers, sales } = agencyOf(call)
    const found = customers.filter(customer => {
      const { validityFlag } = customerRecord(customer, [])
      return filterList.includes(validityFlag ? '2' : '1') || filterList.includes('3') && customer.since >= midnight()
    })
    return pageOf(inOrder(found, timeSort).map(customer => customerRecord(customer, sales)), call.params)
  },
  'GET /api/distributionUser/userSearchV2/:mobile': call => {
    const { customers, sales } = agencyOf(call)
    const customer = customers.find(({ mobile }) => mobile === call.params.mobile)
    return customer && customerRecord(customer, sales)
  },
  'GET /api/distributionUser/myDistributionUserList': call => ({
    list: agencyOf(call).invited.map(({ head, nickname, mobile }) => ({ merchantHead: head, userNickname: nickname, userMobile: mobile })),
  }),
  'GET /userCenter/getUserInf/:id': ({ params, shop }) => ({ userNickname: shop.members.byId(plain(params.id))?.nickname ?? '' }),
  'GET /api/distributionUser/bindDistributionUser/:id': call => {
    const member = caller(call)
    if (member.agent) throw new Refusal('900002', '您已经是推广师啦')
    member.agent = 1
  },
  'POST /oem/getDistributionProtocol': () => ({ data: `<h3>推广服务协议</h3>
    <p>欢迎加入山野集。成为推广师后，您可以把喜欢的商品分享给朋友，并从他们的订单中获得佣金。</p>
    <h4>一、佣金如何计算</h4><p>好友通过您的分享下单，您获得订单实付金额的一部分；您邀请的推广师成交时，您另得邀请奖励。具体比例以商品页展示为准。</p>
    <h4>二、何时到账</h4><p>好友确认收货满7天且未退货，佣金自动转入您的收益账户，可随时提现。</p>
    <h4>三、请如实推广</h4><p>请勿夸大功效、刷单或代客下单。一经发现，相关佣金作废，并可能终止合作。</p>` }),

  'GET /api/distributionUser/getDistributionUserInfoByUserId/:id': call => guideBy(call, ({ userId }) => userId === plain(call.params.id)),
  'GET /api/distributionUser/getDistributionUserInfoByMobile/:mobile': call => guideBy(call, ({ mobile }) => mobile === call.params.mobile),
  'GET /api/distributionUser/bindExclusiveRight/:id': call => { caller(call).guide = call.params.id },
  'GET /api/distributionUser/unbindExclusiveRight': call => { caller(call).guide = undefined },

  'POST /api/exclusiveUser/getUserPage': call => {
    const { agency } = call.shop
    const mobile = call.data.userMobile
    const customers = agencyOf(call).customers.slice(0, 8).filter(customer => !mobile || customer.mobile === mobile)
    const scoreOf = (id: string) => agency.months.find(({ customer }) => customer === id)?.score ?? 0
    return pageOf(customers.map(customer => ({ ...customerRecord(customer, []), merchantLogo: customer.head, score: scoreOf(customer.userId) })), call.data)
  },
  'POST /api/exclusiveUser/getOrderPage': call => pageOf(guidedOrders(call), call.data),
  'POST /api/exclusiveUser/saveOrderScore': call => { call.shop.agency.scores.set(call.data.orderId, Number(call.data.score)) },
  'POST /api/exclusiveUser/getScoreMonthPage': call => {
    const [customer, guide] = [call.data.merchantId, call.data.exclusiveUserId].map(plain)
    return pageOf(call.shop.agency.months.filter(month => month.customer === customer && month.guide === guide), call.data)
  },
  'POST /api/exclusiveUser/saveScoreMonth': call => {
    const { months } = call.shop.agency
    const own = { customer: caller(call).userId, guide: plain(call.data.firstMerchantId) }
    const createTime = dayOf(Date.now())
    if (months.some(({ customer, guide, createTime: time }) => customer === own.customer && guide === own.guide && time.slice(0, 7) === createTime.slice(0, 7)))
      throw new Refusal('200501', '本月已经打过分啦')
    months.unshift({ ...own, score: Number(call.data.score), remark: call.data.remark, createTime })
  },
  'POST /api/exclusiveUser/saveExclusiveInfo': call => { call.shop.agency.cards.set(caller(call).userId, call.data as never) },
} satisfies Endpoints
