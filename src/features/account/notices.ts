/*
 * Fetches notices and news page by page. Both calls describe their reply through `pageOf` and
 * rename `trendList`, so callers get `{ list, totalSize }` from either.
 */
import { article } from '@/features/articles'
import { request } from '@/gateway'
import { Link } from '@/lib/link'
import type { Held } from '@/lib/shape'

const notice = { docId: '', templateName: '', sendTime: '', content: '', skipUrl: Link }

/** An article that the shop points to; `docId` is the notice that does. */
const news = { ...article, docId: '' }
export interface News extends Held<typeof news> {}

/**
 * Wraps the shape of one row in that of a whole reply, which both endpoints share.
 */
const pageOf = <Row>(row: Row) => ({ trendList: [row], totalSize: Number })

export async function fetchNotices(page: number, pageSize: number) {
  const { trendList: list, totalSize } = await request('POST /api/content/noticePage', { data: { page, pageSize }, holds: pageOf(notice) })
  return { list, totalSize }
}

export async function fetchNews(page: number, pageSize: number) {
  const { trendList: list, totalSize } = await request('POST /api/content/noveltyPage', { data: { page, pageSize }, holds: pageOf(news) })
  return { list, totalSize }
}
