/*
 * Lists an agent's customers and sales and looks up members by mobile. Customers come from the
 * caller's agency and are reshaped by customerRecord, while both order routes hand over to the
 * shared salesPage.
 */
import { customerRecord, midnight } from '../agency'
import { agencyOf, type Endpoints } from '../call'
import { pageOf } from '../protocol'
import { salesPage } from './distribution'

/** What apps of templates before 1.4.4 ask of an agent's orders and customers. */
export default {
  'GET /api/distributionOrder/myDistributionOrderList/{page}/{pageSize}/{tab}': salesPage,
  'POST /api/distributionOrder/myDistributionOrderList/{page}/{pageSize}/{tab}': salesPage,

  'GET /api/distributionUser/myConsumerList/{page}/{pageSize}/{expireType}/{dateType}': call => {
    const { expireType, dateType, ...page } = call.params
    const found = agencyOf(call).customers.filter(customer => {
      // A customer without a validityFlag counts as valid. expireType '0' keeps everybody, '1' the
      // valid and other values the expired; a dateType other than '0' further limits the list to
      // customers gained since midnight().
      const isValid = !customerRecord(customer, []).validityFlag
      return (expireType === '0' || isValid === (expireType === '1')) && (dateType === '0' || customer.since >= midnight())
    })
    return pageOf(found.map(customer => customerRecord(customer, [])), page)
  },

  /** Finds everybody; members who are no customers of the caller's are somebody else's. */
  'GET /api/distributionUser/userSearch/{mobile}': call => {
    const { mobile } = call.params
    const customer = agencyOf(call).customers.find(customer => customer.mobile === mobile)
    const member = customer ?? call.shop.members.byMobile(mobile!)
    // Status '0' is nobody, '1' a customer of the caller and '2' another member.
    if (!member) return { status: '0' }
    const { userId, nickname, head } = member
    return { status: customer ? '1' : '2', merchantId: userId, userNickname: nickname, userMobile: mobile, merchantLogo: head, refUserMobile: customer ? '' : '137****7001' }
  },
} satisfies Endpoints
