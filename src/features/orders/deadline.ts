import { computed, onScopeDispose, shallowRef, watch, type Ref } from 'vue'
import type { CountDown } from '@/lib/countDown'
import { findItem } from '@/lib/paging'
import { lookAgain, topPage, usePage } from '@/navigation'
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

/**
 * Looks how an unpaid order stands once its time is up. The gateway needs a moment to cancel it, and phones' clocks are
 * some seconds off: as long as it still waits, the page looks again, less and less often.
 */
export function lookWhenUp(left: Readonly<Ref<CountDown>>, isUnpaid = () => true) {
  const page = usePage()
  let wait: ReturnType<typeof setTimeout> | undefined
  const lookIn = (patience: number) => {
    wait = setTimeout(() => {
      if (!isUnpaid()) return
      if (topPage.value === page) lookAgain()
      lookIn(patience * 2)
    }, patience)
  }
  watch(() => left.value.isDone, isDone => {
    clearTimeout(wait)
    if (isDone) lookIn(1000)
  })
  onScopeDispose(() => clearTimeout(wait))
}
