import { groupInfo, groupRow } from '../groupOrders'
import { caller } from '../members'
import { pageOf, Refusal, type Endpoints } from '../protocol'

export default {
  'GET /api/groupShop/groupShopOrderList/{page}/{pageSize}': call =>
    pageOf(caller(call).orders.filter(({ group, times }) => group && times.payTime).map(groupRow), call.params),
  'GET /api/groupShop/groupOrderInfo/{orderId}': call => {
    const member = caller(call)
    const found = call.shop.members.ownerOf(call.params.orderId!)
    if (!found?.order.group) throw new Refusal('200404', '拼团不存在')
    return groupInfo(found.order, { head: found.member.head, isMember: found.member === member })
  },
} satisfies Endpoints
