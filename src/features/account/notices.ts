import { request } from '@/gateway'
import type { Id } from '@/lib/id'
import type { Held } from '@/lib/shape'

const notice = { docId: '', templateName: '', sendTime: '', content: '', skipUrl: '' }

/** An article that the shop points to; `docId` is the notice that does. */
const article = {
  id: 0,
  docId: '',
  title: '',
  contentDesc: String,
  source: String,
  issueDate: String,
  /** Addresses of pictures, joined by ",". */
  contentImage: (value: unknown) => String(value ?? ''),
  /** 0 until somebody opens it. */
  isRead: Number,
}
export interface News extends Held<typeof article> {}

const pageOf = <Row>(row: Row) => ({ trendList: [row], totalSize: Number })

export async function fetchNotices(page: number, pageSize: number) {
  const { trendList: list, totalSize } = await request('POST /api/content/noticePage', { data: { page, pageSize }, holds: pageOf(notice) })
  return { list, totalSize }
}

export async function fetchNews(page: number, pageSize: number) {
  const { trendList: list, totalSize } = await request('POST /api/content/noveltyPage', { data: { page, pageSize }, holds: pageOf(article) })
  return { list, totalSize }
}

/** The shopper has seen a notice. */
export const noticeIsRead = (id: Id) => request('GET /api/content/isRead', { query: { id } })
