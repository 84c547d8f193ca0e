import { useHere } from '@/kit/here'
import { useLoaded } from '@/lib/loaded'
import { findItem, type PageAnswer } from '@/lib/paging'
import { onReturn } from '@/navigation'

export const RECHARGE_STATES: Record<string, string> = { '00': '未支付', '01': '充值成功', '02': '充值失败' }

/** One record of a list, which is looked for page by page while the shopper waits for it. */
export function useRecord<Row>(fetchPage: (pageNum: number, pageSize: number) => Promise<PageAnswer<Row>>, isIt: (row: Row) => boolean) {
  const here = useHere()
  const record = useLoaded(() => findItem(async (page, pageSize) => {
    if (!here.isHere()) throw { ok: false, message: '' }
    return fetchPage(page, pageSize)
  }, isIt))
  onReturn(() => { if (!record.data) void record.load() })
  return record
}
