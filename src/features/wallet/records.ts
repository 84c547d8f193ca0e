import { useLoaded } from '@/lib/loaded'
import type { PageAnswer } from '@/lib/paging'

export const RECHARGE_STATES: Record<string, string> = { '00': '未支付', '01': '充值成功', '02': '充值失败' }

const PAGE = 20

/** Finds one record in a list, page by page, as far as it takes. */
export const useRecord = <Item>(fetchPage: (paging: { page: number, pageSize: number }) => Promise<PageAnswer<Item>>, isIt: (item: Item) => boolean) =>
  useLoaded(async () => {
    for (let page = 1, total = 1; (page - 1) * PAGE < total; page++) {
      const { list, totalSize } = await fetchPage({ page, pageSize: PAGE })
      const record = list.find(isIt)
      if (record) return record
      total = Number(totalSize) || 0
    }
  })
