import { fetchOrder, hasNoService, postageBack } from '@/features/orders'
import type { ReturnGoods } from '@/store/returnGoods'
import { fetchService } from './api'

/** The postage that a request for these lines may ask for as things stand with the gateway now, in cents. */
export async function postageFor(orderId: string, asked: ReturnGoods[]) {
  const order = await fetchOrder(orderId)
  const isAsked = ({ id }: ReturnGoods) => asked.some(line => line.id === id)
  // What was sent before without an answer is this very request.
  const goods = order.goods.map(line => isAsked(line) ? { ...line, serviceStatus: 0 } : line)
  const postage = postageBack({ ...order, goods }, asked)
  if (!postage) return 0
  // The last request may have asked for it already, before an earlier one was withdrawn.
  const others = goods.filter(line => !hasNoService(line))
  const requests = await Promise.all(others.map(({ id }) => fetchService({ id })))
  return requests.some(({ serInfo }, index) => serInfo.serviceAmt > others[index]!.actualAmt) ? 0 : postage
}
