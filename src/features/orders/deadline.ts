import { computed, watch } from 'vue'
import { usePage } from '@/navigation'
import { listStoreOrderAction, reloadOrders } from '@/store/orders'
import { STORE_ORDER_STATUS } from './codes'
import type { OrderDetail } from './detail'
import { ORDER_LISTS } from './lists'

/**
 * When an order is cancelled, or counts as received, by itself. Only the lists of orders know:
 * who comes from one brings the time along, for everybody else it is looked up there.
 */
export function useDeadline(order: () => OrderDetail['order'] | undefined) {
  const { query } = usePage()

  const wait = computed(() => {
    const { status, receiveTime } = order() ?? {}
    if (status === STORE_ORDER_STATUS.toPay) return { brought: Number(query.payTime), list: ORDER_LISTS.toPay.filter, field: 'unpayCloseTime' } as const
    if (status === STORE_ORDER_STATUS.toGet && !receiveTime) return { brought: Number(query.receiveTime), list: ORDER_LISTS.toGet.filter, field: 'getTime' } as const
  })

  // The orders of a promoter's customers are in none of their own lists.
  const unread = computed(() => !wait.value?.brought && query.readonly !== '1' && wait.value?.list)
  watch(unread, list => { if (list) void reloadOrders(list) }, { immediate: true })

  return computed(() => {
    if (!wait.value) return
    const { brought, list, field } = wait.value
    return brought || listStoreOrderAction.entry(list).data?.list.find(({ orderId }) => String(orderId) === query.id)?.[field]
  })
}
