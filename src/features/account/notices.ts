import type { Article } from '@/features/articles'
import { oldRequest } from '@/gateway'
import type { Id } from '@/lib/id'
import type { PageAnswer } from '@/lib/paging'

interface Notice {
  docId: Id
  templateName: string
  sendTime: string
  content: string
  skipUrl?: string
}

/** An article that the shop points to; `docId` is the notice that does. */
export type News = Article & { docId: Id }

type Answer<Item> = { totalSize: number, trendList: Item[] }

const pageOf = <Item>({ totalSize, trendList }: Answer<Item>): PageAnswer<Item> => ({ totalSize, list: trendList })

export const systemNoticePage = (page: number, pageSize: number) =>
  oldRequest<Answer<Notice>>('POST /api/content/noticePage', { data: { page, pageSize } }).then(pageOf)

export const articleNoticePage = (page: number, pageSize: number) =>
  oldRequest<Answer<News>>('POST /api/content/noveltyPage', { data: { page, pageSize } }).then(pageOf)

export const noticeIsRead = (id: Notice['docId']) => oldRequest('GET /api/content/isRead', { query: { id } })
