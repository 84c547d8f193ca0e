import { watch } from 'vue'
import { MEMBERS, request } from '@/gateway'
import { shared } from '@/lib/shared'
import { setTabBadge } from '@/navigation'
import { tenant } from '@/tenant/profile'
import { ofMember, sharedAnswer } from './sharedAnswer'

const counts = {
  /** To pay. */
  initNum: 0,
  /** To ship. */
  waitPostNum: 0,
  /** To receive. */
  waitGetNum: 0,
  /** To review. */
  waitCommentNum: 0,
  /** After-sale requests. */
  serviceNum: 0,
}

const useCounts = sharedAnswer(ofMember(() => request('GET /api/shop/orderStatusNum', { ...MEMBERS, holds: counts })))

/** Counts the shopper's orders. Unpaid ones put a dot on the last tab. */
export const useOrderCounts = shared(() => {
  const answer = useCounts()
  watch(() => answer.data?.initNum, unpaid => setTabBadge(tenant.tabBar.at(-1)!.path, unpaid ? '' : undefined), { immediate: true })
  return answer
})
