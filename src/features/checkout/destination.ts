import { computed, reactive, watch } from 'vue'
import type { Id } from '@/lib/id'
import { useLoaded, type Loaded } from '@/lib/loaded'
import { DELIVERY_TYPE } from '@/store/delivery'
import { fetchStores, type OrderPreview } from './api'
import { rangeProblem, slotChoices } from './delivery'
import type { useAddress } from './useAddress'

const { selfPick, intraCity, express } = DELIVERY_TYPE

/** How, where and when the goods reach the shopper. */
export function useDestination(preview: Loaded<OrderPreview | undefined>, home: ReturnType<typeof useAddress>) {
  const picked = reactive<{ way?: number, store?: Id, slot?: Id }>({})

  const ways = computed(() => preview.data?.deliveryType ?? [])
  // Where nothing suits all the goods, the range of the couriers says why.
  const way = computed(() => ways.value.find(way => way === picked.way) ?? ways.value[0] ?? intraCity)
  const isFetched = computed(() => way.value === selfPick)

  const hasStores = computed(() => ways.value.includes(selfPick) || ways.value.includes(intraCity))
  const stores = useLoaded(async () => hasStores.value ? fetchStores() : undefined)
  watch(hasStores, stores.load, { flush: 'sync' })
  const store = computed(() => stores.data?.find(({ storeId }) => storeId === picked.store) ?? stores.data?.[0])

  const needsSlot = computed(() => isFetched.value || way.value === intraCity)
  const slots = computed(() => slotChoices(preview.data?.orders[0]?.list ?? []))

  return reactive({
    ways,
    way,
    isFetched,
    stores,
    store,
    /** It is known where the goods can go. */
    isKnown: computed(() => isFetched.value ? !!(stores.data || stores.problem) : home.isAnswered),
    needsAddress: computed(() => way.value === intraCity || way.value === express),
    /** Where the goods go, as the gateway wants it named. */
    id: computed(() => (isFetched.value ? store.value?.storeId : home.address?.id) ?? ''),
    outOfRange: computed(() => preview.data && way.value === intraCity ? rangeProblem(preview.data.orders, home.address) : undefined),
    needsSlot,
    slots,
    /** The chosen hours, while there is room in them. */
    slot: computed(() => needsSlot.value ? slots.value.find(({ id, isFull }) => id === picked.slot && !isFull) : undefined),
    pick: (choice: typeof picked) => { Object.assign(picked, choice) },
  })
}
