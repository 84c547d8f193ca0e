/*
 * Connects shoppers with exclusive guides: finding and binding a guide, the guide's customers and
 * orders, and the scores given. Scores for single orders lie in agency.scores by orderId, monthly
 * ones in agency.months, and the guides' cards in agency.cards by userId. The saving handlers
 * write there and the pages read from the same places. Ids that come from the app mostly pass
 * through plain before they are compared.
 */
import { customerRecord, guides, plain, type Person } from '../agency'
import { agencyOf, caller, type Call, type Endpoints } from '../call'
import { dueOf, goodsOf } from '../orders'
import { pageOf, Refusal } from '../protocol'
import { moment } from '../time'

/**
 * Looks among the fixed guides first and then at member 86001, who can be a guide as well. When
 * nobody fits, the answer is an empty object, not a refusal. The info stays undefined until there
 * is a card under that userId.
 */
function guideBy({ shop }: Call, isIt: (person: Person) => boolean) {
  const member = shop.members.byId('86001')!
  const guide = [...guides, member].find(isIt)
  if (!guide) return {}
  const { userId, nickname, mobile, head } = guide
  return {
    data: { userId, userNickname: nickname, userMobile: mobile, merchantHead: head, merchantLogo: head },
    info: shop.agency.cards.get(userId),
  }
}

/** The shopper's orders that count for a guide: those that arrived. */
const guidedOrders = (call: Call) => {
  const { merchantId, exclusiveUserId } = call.data
  const { agency, members } = call.shop
  // Member 86001 has customers in agency.sales, so the orders come from there, without those of
  // status 4. For other guides they come from the member's own orders that were received or
  // commented, and an unknown member gives an empty list.
  const orders = plain(exclusiveUserId) === '86001'
    ? agency.sales.filter(({ customer, status }) => customer.userId === merchantId && status !== 4)
    : members.byId(plain(merchantId))?.orders.filter(({ step }) => step === 'received' || step === 'commented') ?? []
  // An order nobody has scored shows 0.
  return orders.map(order => ({ orderId: order.orderId, orderAmt: dueOf(order), score: agency.scores.get(order.orderId) ?? 0, goods: goodsOf(order) }))
}

/** Exclusive guides, their customers and what these think of them. */
export default {
  'GET /api/distributionUser/getDistributionUserInfoByUserId/{id}': call => guideBy(call, ({ userId }) => userId === plain(call.params.id)),
  'GET /api/distributionUser/getDistributionUserInfoByMobile/{mobile}': call => guideBy(call, ({ mobile }) => mobile === call.params.mobile),
  'GET /api/distributionUser/bindExclusiveRight/{id}': call => { caller(call).guide = call.params.id },
  'GET /api/distributionUser/unbindExclusiveRight': call => { caller(call).guide = undefined },

  'POST /api/exclusiveUser/getUserPage': call => {
    const { agency } = call.shop
    const mobile = call.data.userMobile
    // The cut to eight comes before the search, so a mobile is looked for among these eight only.
    const customers = agencyOf(call).customers.slice(0, 8).filter(customer => !mobile || customer.mobile === mobile)
    // Takes the first entry for the customer, which is the latest one saved, because
    // saveScoreMonth puts new entries in front.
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
    const createTime = moment(Date.now()).slice(0, 10)
    // The first seven characters are the year and month. A customer can score one guide once a
    // month, but may score another guide in the same month.
    if (months.some(({ customer, guide, createTime: time }) => customer === own.customer && guide === own.guide && time.slice(0, 7) === createTime.slice(0, 7)))
      throw new Refusal('200501', '本月已经打过分啦')
    // The customer comes from the caller, not from the data sent, so a score counts for whoever is
    // signed in.
    months.unshift({ ...own, score: Number(call.data.score), remark: call.data.remark, createTime })
  },
  'POST /api/exclusiveUser/saveExclusiveInfo': call => { call.shop.agency.cards.set(caller(call).userId, call.data as never) },
} satisfies Endpoints
