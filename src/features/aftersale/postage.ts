import { fetchOrder, hasNoService, postageBack } from '@/features/orders'
import type { ReturnGoods } from '@/store/returnGoods'
import { fetchService, fetchServices } from './api'
import { REFUND_ORDER_STATUS } from './codes'

/** The postage that a request for these lines may ask for as things stand with the gateway now, in cents. */
export async function postageFor(orderId: string, asked: ReturnGoods[]) {
  const order = await fetchOrder(orderId)
  const isAsked = ({ id }: ReturnGoods) => asked.some(line => line.id === id)
  // What was sent before without an answer is this very request.
  const goods = order.goods.map(line => isAsked(line) ? { ...line, serviceStatus: 0 } : line)
  const postage = postageBack({ ...order, goods }, asked)
  const others = goods.filter(line => !hasNoService(line))
  if (!postage || !others.length) return postage
  // The last request may have asked for it already, before an earlier one was withdrawn.
  const { list } = await fetchServices(1, 20)
  const amounts = await Promise.all(others.map(async ({ id }) => {
    const [request, another] = list.filter(row => row.id === id && row.status !== REFUND_ORDER_STATUS.close)
    // Where the list leaves a doubt, the line's own request is asked for.
    return !another && request?.serviceAmt || (await fetchService({ id })).serInfo.serviceAmt
  }))
  return amounts.some((amount, index) => amount > others[index]!.actualAmt) ? 0 : postage
}
