/*
 * Answers pages of notices and news with the entries under trendList, and remembers in a member's
 * readNotices which news were opened, from which noveltyPage sets isRead.
 */
import { caller, type Endpoints } from '../call'
import { pageOf } from '../protocol'
import { news, notices } from '../seed/notices'

function answer(items: object[], paging: object) {
  const { list, ...rest } = pageOf(items, paging)
  return { trendList: list, ...rest }
}

export default {
  'POST /api/content/noticePage': call => {
    caller(call)
    return answer(notices, call.data)
  },
  'POST /api/content/noveltyPage': call => {
    const { readNotices } = caller(call)
    return answer(news.map(item => ({ ...item, isRead: readNotices.has(item.docId) ? 1 : 0 })), call.data)
  },
  'GET /api/content/isRead': call => { caller(call).readNotices.add(call.query.id!) },
} satisfies Endpoints
