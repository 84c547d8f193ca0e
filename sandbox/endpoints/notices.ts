import { caller } from '../members'
import type { Endpoints } from '../protocol'
import { news, notices } from '../seed/notices'

const pageOf = <Item>(list: Item[], { page, pageSize }: Record<string, number>) =>
  ({ totalSize: list.length, trendList: list.slice((page! - 1) * pageSize!, page! * pageSize!) })

export default {
  'POST /api/content/noticePage': call => {
    caller(call)
    return pageOf(notices, call.data)
  },
  'POST /api/content/noveltyPage': call => {
    const { readNotices } = caller(call)
    return pageOf(news.map(item => ({ ...item, isRead: readNotices.has(item.docId) ? 1 : 0 })), call.data)
  },
  'GET /api/content/isRead': call => { caller(call).readNotices.add(call.query.id!) },
} satisfies Endpoints
