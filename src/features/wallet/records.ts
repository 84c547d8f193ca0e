import { computed, watchEffect } from 'vue'
import type { PagedList } from '@/lib/paging'

export const RECHARGE_STATES: Record<string, string> = { '00': '未支付', '01': '充值成功', '02': '充值失败' }

/** Finds one record in a list that is loaded page by page, as far as it takes. */
export function useRecord<Item>(list: PagedList<Item>, isIt: (item: Item) => boolean) {
  const record = computed(() => list.list.find(isIt))
  watchEffect(() => { if (!record.value && !list.isLoading && !list.hasFailed) void list.load() })
  return record
}
