import { computed, shallowRef, watch } from 'vue'
import { findItem } from '@/lib/paging'
import { usePage } from '@/navigation'
import { fetchOrders } from './api'
import { STORE_ORDER_STATUS } from './codes'
import { isWaitingForReceipt } from './detail'
import { ORDER_LISTS } from './lists'
import type { OrderDetail, OrderRecord } from './records'

/**
 * When an order is cancelled, or counts as received, by itself. Only the lists of orders know:
 * who comes from one brings the time along, for everybody else it is looked up there.
 */
export function useDeadline(order: () => OrderDetail['order'] | undefined) {
  const { query } = usePage()
  const isUnpaid = computed(() => order()?.status === STORE_ORDER_STATUS.toPay)
  const isOnItsWay = computed(() => !!order() && isWaitingForReceipt(order()!))
  const brought = computed(() => Number(isUnpaid.value ? query.payTime : query.receiveTime))

  const list = computed(() => ORDER_LISTS[isUnpaid.value ? 'toPay' : 'toGet'].filter)
  const listed = shallowRef<OrderRecord>()

  // The orders of a promoter's customers are in none of their own lists.
  const isUnknown = computed(() => (isUnpaid.value || isOnItsWay.value) && !brought.value && query.readonly !== '1')
  watch(isUnknown, async unknown => {
    if (!unknown) return
    listed.value = await findItem((page, pageSize) => fetchOrders(list.value, page, pageSize), ({ orderId }) => orderId === query.id)
  }, { immediate: true })

  return computed(() => brought.value || listed.value?.[isUnpaid.value ? 'unpayCloseTime' : 'getTime'])
}
