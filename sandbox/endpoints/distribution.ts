/*
 * Answers the pages where an agent looks up sales, commissions, invited agents and customers. Most
 * handlers start from agencyOf(call), filter its lists, put them in order, map them to records and
 * let pageOf cut the page last. The statistics run earned over two periods and pick fields from
 * the results by kind. Profits are added up as they stand on the sales; the order detail divides
 * by 100 to write yuan. Binding sets the agent flag on the member, and it is the one handler here
 * that assigns to shop state itself.
 */
import { customerRecord, midnight, plain, profitOf, saleRecord, type Sale } from '../agency'
import { agencyOf, caller, type Call, type Endpoints } from '../call'
import { dueOf } from '../orders'
import { pageOf, Refusal } from '../protocol'
import { picture } from '../skus'
import { moment } from '../time'

const sum = (sales: Sale[]) => sales.reduce((total, { profit }) => total + profit, 0)

/**
 * Counts from since, inclusive, so 0 takes in everything with a time. Sales with status 4 enter no
 * figure. With a profit of 500 at stage 1 still waiting and 300 at stage 2 settled, all is 800,
 * waiting 500, first and firstWaiting 500, second 300 and secondWaiting 0.
 */
function earned(call: Call, since: number) {
  const { sales, customers, invited } = agencyOf(call)
  // A sale without createTime drops out even when since is 0, because undefined >= 0 is false.
  const valid = sales.filter(({ status, times }) => status !== 4 && times.createTime! >= since)
  // Stage 1 goes to own and stage 2 to through. The order of [1, 2] decides which is which, and
  // the cast only tells the compiler that there are two lists.
  const [own, through] = [1, 2].map(stage => valid.filter(sale => sale.stage === stage)) as [Sale[], Sale[]]
  const waiting = (some: Sale[]) => sum(some.filter(({ status }) => status === 1))
  return {
    all: sum(valid), waiting: waiting(valid), first: sum(own), firstWaiting: waiting(own), second: sum(through), secondWaiting: waiting(through),
    orders: valid.length, clients: customers.filter(customer => customer.since >= since).length, invited: invited.filter(agent => agent.since >= since).length,
  }
}

/**
 * Nothing is sorted here: 'asc' just turns the list round, so callers must pass it newest first.
 * The copy is needed because reverse works in place and would turn the caller's array too.
 */
const inOrder = <T>(list: T[], timeSort: string) => timeSort === 'asc' ? [...list].reverse() : list

const dayOf = (time: number) => moment(time).slice(0, 10)

const PROFIT_STATES = { 1: '即将到账', 2: '已结算', 4: '无效订单' }
/**
 * The position is the tab number less one, so tab 3 reads index 2 and finds status 4.
 */
const TABS: Sale['status'][] = [1, 2, 4]

/** Every kind of sale, for whom a filter says nothing. */
const KINDS = ['1', '2']

/**
 * A missing filterList means both kinds, while an empty one matches nothing. Tab 0 or no tab skips
 * the test of status; a tab beyond the third finds undefined in TABS and leaves the list empty.
 */
export function salesPage(call: Call) {
  const { beginDate, endDate, timeSort, filterList = KINDS } = call.data
  const { tab, ...page } = call.params
  const sales = agencyOf(call).sales.filter(({ stage, status, times }) => {
    const day = dayOf(times.createTime!)
    // Days are compared as text and both ends are included, so the same day as beginDate and
    // endDate keeps that day's sales. This holds as long as the dates sent have the form that
    // dayOf cuts from moment.
    return filterList.includes(String(stage)) && (!Number(tab) || TABS[Number(tab) - 1] === status) && (!beginDate || day >= beginDate) && (!endDate || day <= endDate)
  })
  // Taken from the filtered sales before pageOf cuts them, so the totals stay the same from page
  // to page.
  const stat = { totalOrderAmt: sales.reduce((total, sale) => total + dueOf(sale), 0), totalProfitAmt: sum(sales), totalOrderNumber: sales.length }
  return { ...pageOf(inOrder(sales, timeSort).map(saleRecord), page), stat }
}

/** Agents, their customers and commissions. */
export default {
  'POST /merchant/app/getMerchantRelationCountInf': call => {
    const { customers, invited } = agencyOf(call)
    return { customerCount: customers.length, recommendCount: invited.length }
  },
  'POST /merchant/app/getMerchantRecommendList': call => pageOf(agencyOf(call).invited.map(person => customerRecord(person, [])), { ...call.data, page: call.data.pageNum }),

  'GET /api/distributionStatistics/getStatistics/{kind}': call => {
    const today = earned(call, midnight())
    // Starting at 0 makes this the whole history, today included.
    const all = earned(call, 0)
    if (call.params.kind === '2') return { data: {
      earnTodaySum: today.all, earningTodaySum: today.waiting, firstEarnTodaySum: today.first, firstEarningToday: today.firstWaiting,
      secondEarnTodaySum: today.second, secondEarningToday: today.secondWaiting, clientToday: today.clients, inviteToday: today.invited,
    } }
    if (call.params.kind === '3') return { data: {
      earnAllSum: all.all, earningAllSum: all.waiting, firstEarnAllSum: all.first, firstEarningAll: all.firstWaiting,
      secondEarnAllSum: all.second, secondEarningAll: all.secondWaiting, clientAll: all.clients, inviteAll: all.invited,
    } }
    // Any kind but '2' and '3' gets this mixture of both periods. The balance comes from the
    // member's own earnings, not from the sums of sales.
    return { data: {
      earnTodaySum: today.all, earnAllSum: all.all, earningAllSum: all.waiting, firstOrderToday: today.orders, firstOrderAll: all.orders,
      clientToday: today.clients, clientAll: all.clients, availableBalance: caller(call).earnings, goodsNum: 36,
    } }
  },

  'POST /api/distributionOrder/list/{page}/{pageSize}/{tab}': salesPage,
  'GET /api/distributionOrder/myDistributionOrderDetail/{type}/{id}': call => {
    const sale = call.shop.agency.saleBy(call.params.id!)
    if (!sale) throw new Refusal('200404', '订单不存在')
    // The profit of a line depends on the stage of the sale as well as on the line. It is held in
    // hundredths, so 1234 shows as 12.34元.
    return { list: sale.lines.map(line => ({
      id: line.id, logo: picture(line.item), name: line.item.name, skuName: line.sku.skuName, isGive: 0, actualAmt: line.price, num: line.num,
      profitAmt: `${(profitOf(line, sale.stage) / 100).toFixed(2)}元`, profitStatus: PROFIT_STATES[sale.status], remark: sale.status === 4 ? '订单已取消' : '确认收货7天后结算',
    })) }
  },

  'POST /api/distributionUser/myConsumerListV2/{page}/{pageSize}': call => {
    // Unlike in salesPage, a missing filterList stands for an empty one, which finds nobody.
    const { timeSort, filterList = [] } = call.data
    const { customers, sales } = agencyOf(call)
    // The filters add up: '2' takes customers whose record has validityFlag, '1' those without,
    // and '3' brings in whoever came since midnight, whatever the flag. The record is built
    // without sales here because only its flag is read.
    const found = customers.filter(customer => {
      const { validityFlag } = customerRecord(customer, [])
      return filterList.includes(validityFlag ? '2' : '1') || filterList.includes('3') && customer.since >= midnight()
    })
    return pageOf(inOrder(found, timeSort).map(customer => customerRecord(customer, sales)), call.params)
  },
  'GET /api/distributionUser/userSearchV2/{mobile}': call => {
    const { customers, sales } = agencyOf(call)
    const customer = customers.find(({ mobile }) => mobile === call.params.mobile)
    return customer && customerRecord(customer, sales)
  },
  'GET /api/distributionUser/myDistributionUserList': call => ({
    list: agencyOf(call).invited.map(({ head, nickname, mobile }) => ({ merchantHead: head, userNickname: nickname, userMobile: mobile })),
  }),
  'GET /userCenter/getUserInf/{id}': ({ params, shop }) => ({ userNickname: shop.members.byId(plain(params.id))?.nickname ?? '' }),
  'GET /api/distributionUser/bindDistributionUser/{id}': call => {
    const member = caller(call)
    // The flag is tested before it is set, so a second call is refused and changes nothing.
    if (member.agent) throw new Refusal('900002', '您已经是推广师啦')
    member.agent = 1
  },
  'POST /oem/getDistributionProtocol': () => ({ data: `<h3>推广服务协议</h3>
    <p>欢迎加入山野集。成为推广师后，您可以把喜欢的商品分享给朋友，并从他们的订单中获得佣金。</p>
    <h4>一、佣金如何计算</h4><p>好友通过您的分享下单，您获得订单实付金额的一部分；您邀请的推广师成交时，您另得邀请奖励。具体比例以商品页展示为准。</p>
    <h4>二、何时到账</h4><p>好友确认收货满7天且未退货，佣金自动转入您的收益账户，可随时提现。</p>
    <h4>三、请如实推广</h4><p>请勿夸大功效、刷单或代客下单。一经发现，相关佣金作废，并可能终止合作。</p>` }),
} satisfies Endpoints
