import { computed, shallowRef, watch } from 'vue'
import { usePage } from '@/navigation'
import { listStoreOrderAction, type OrderRecord } from './api'
import { STORE_ORDER_STATUS } from './codes'
import type { OrderDetail } from './detail'
import { ORDER_LISTS } from './lists'

const { toPay, toGet } = STORE_ORDER_STATUS

/**
 * When an order is cancelled, or counts as received, by itself. Only the lists of orders know:
 * who comes from one brings the time along, for everybody else it is looked up there.
 */
export function useDeadline(order: () => OrderDetail['order'] | undefined) {
  const { query } = usePage()
  const isUnpaid = computed(() => order()?.status === toPay)
  const isOnItsWay = computed(() => order()?.status === toGet && !order()!.receiveTime)
  const brought = computed(() => Number(isUnpaid.value ? query.payTime : query.receiveTime))

  const list = computed(() => ORDER_LISTS[isUnpaid.value ? 'toPay' : 'toGet'].filter)
  const listed = shallowRef<OrderRecord>()

  // The orders of a promoter's customers are in none of their own lists.
  const isUnknown = computed(() => (isUnpaid.value || isOnItsWay.value) && !brought.value && query.readonly !== '1')
  watch(isUnknown, async unknown => {
    if (!unknown) return
    const { list: orders } = await listStoreOrderAction(list.value)
    listed.value = orders.find(({ orderId }) => String(orderId) === query.id)
  }, { immediate: true })

  return computed(() => brought.value || listed.value?.[isUnpaid.value ? 'unpayCloseTime' : 'getTime'])
}
