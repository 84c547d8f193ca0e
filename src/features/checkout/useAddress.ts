import { computed, reactive, ref, watch, type Ref } from 'vue'
import type { Id } from '@/lib/id'
import { useLoaded } from '@/lib/loaded'
import { onReturn } from '@/navigation'
import { toast } from '@/platform/toast'
import { ASKER, fetchAddresses, pickedAddress, type Address } from './addresses'

/** Where goods go: to the address picked from the list, else to the default one, the one before, or the only one. */
export function useAddress(asker: 'order' | 'prize', picked: Ref<Id | undefined> = ref()) {
  const list = useLoaded(fetchAddresses)
  const handed = pickedAddress(ASKER[asker])
  const take = () => { picked.value = handed.take()?.id ?? picked.value }
  take()
  // The list's own page may have changed it.
  onReturn(() => {
    take()
    void list.load()
  })

  const address = computed<Address | undefined>(before => {
    const all = list.data ?? []
    // One that was picked and is gone now is asked for again: the order must not go elsewhere unnoticed.
    if (picked.value) return all.find(({ id }) => id === picked.value)
    return all.findLast(({ isDefault }) => isDefault) ?? all.find(({ id }) => id === before?.id) ?? (all.length === 1 ? all[0] : undefined)
  })
  // One that nobody has picked gives way to another when it is deleted, or isn't the default one any more.
  watch(() => address.value?.id, (now, before) => { if (now && before && !picked.value) toast('收货地址已变更，请确认') })
  // What was picked for an earlier order may be long gone.
  watch(() => list.data, all => { if (!all?.some(({ id }) => id === picked.value)) picked.value = undefined }, { once: true, flush: 'sync' })

  return reactive({
    address,
    /** `undefined` until the gateway has told them. */
    addresses: computed(() => list.data),
    /** What depends on the address goes on without one where the gateway can't tell them. */
    isAnswered: computed(() => !!(list.data || list.problem)),
    /** What stands where the address should. */
    noAddress: computed(() => list.data ? '点击设置地址' : list.problem ? '地址没有加载成功，点此选择' : ''),
  })
}
